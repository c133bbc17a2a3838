// Landscapes behind the screens: ridges in the mist, halls on floating rocks, terraces, maps from above.
#include "Canvas.h"
#include "Order.h"
#include "Signs.h"

#include <algorithm>
#include <array>
#include <cmath>
#include <cstdio>
#include <map>
#include <numbers>
#include <sstream>

using std::numbers::pi;

namespace {
// The sky runs from top to low, ridges blend from far to near, and light colours sun, glow and
// clouds. Buildings, rocks and plants mix "near" into their own colours, so that one mood tints
// the whole picture.
struct Mood {
    Colour top, low, far, near, light;
};
}  // namespace

static Mood moodOf(const std::string& name) {
    // The table is built once, at the first call. A name that is not in it gets the colours of
    // "day" instead of an error.
    static const std::map<std::string, Mood> moods{
        {"day", {rgb(0x7fb9b6), rgb(0xe9efdc), rgb(0x8fb9ae), rgb(0x2c5d55), rgb(0xfdf6dc)}},
        {"dawn", {rgb(0x6f9fae), rgb(0xf6e2c0), rgb(0xa9b9ac), rgb(0x39605a), rgb(0xfff0c8)}},
        {"dusk", {rgb(0x4a5a78), rgb(0xeebb86), rgb(0x9a8a88), rgb(0x2f4148), rgb(0xffe0a0)}},
        {"night", {rgb(0x0a1d2d), rgb(0x2d5f76), rgb(0x264c62), rgb(0x0b2030), rgb(0xe6f1ec)}},
        {"fire", {rgb(0x2a1418), rgb(0xb0552e), rgb(0x6a3230), rgb(0x221316), rgb(0xffc070)}},
        {"snow", {rgb(0x8fa9ba), rgb(0xf2f5f4), rgb(0xbccbd0), rgb(0x5a7680), rgb(0xffffff)}},
        {"dim", {rgb(0x0d2331), rgb(0x27495c), rgb(0x203f52), rgb(0x0c202e), rgb(0xb4d6dc)}},
    };
    auto found = moods.find(name);
    return found == moods.end() ? moods.at("day") : found->second;
}

static void ridge(Canvas& c, Dice& dice, double base, double height, Colour colour, Colour mist) {
    // Four throws of the dice shape each ridge: three phases and a width between 378 and 630. The
    // dice are shared with the caller, so one throw more or less here changes everything drawn
    // after it.
    double a = dice.real(0, 7), b = dice.real(0, 7), d = dice.real(0, 7), wide = dice.real(0.9, 1.5) * 420;
    c.move(0, c.height);
    for (double x = 0; x <= c.width + 6; x += 6) {
        // Absolute sines give humps with narrow valleys, and the two fast, small waves roughen
        // them. The parts add up to 0.95 at most, so with base 400 and height 200 no peak rises
        // above 210.
        double peaks = std::pow(std::abs(std::sin(x / wide + a)), 1.6) * 0.62 +
                       std::abs(std::sin(x / wide * 2.7 + b)) * 0.26 + std::sin(x / wide * 9 + d) * 0.05 +
                       std::sin(x / wide * 23 + a) * 0.02;
        c.line(x, base - peaks * height);
    }
    // The outline started in the lower left corner and now goes down past the right edge, so the
    // ridge fills everything below its line. The paint ends in mist a little below the base, where
    // the next layer begins.
    c.line(c.width + 6, c.height)
        .close()
        .fill(Paint({0, base - height}, {0, base + height * 0.25}, {colour, mix(colour, mist, 0.45), mist}));
}

static void cloudBand(Canvas& c, double x, double y, double size, Colour colour) {
    c.push();
    c.shift(x, y);
    // The shape is drawn in units of its size, with y pointing down: it reaches 1.5 units to each
    // side, 0.4 up and 0.26 down.
    c.scale(size, size);
    // The four bars overlap and share one fill, so a transparent colour does not grow denser where
    // they meet.
    c.round(-1.5, -0.08, 3.0, 0.2, 0.1)
        .round(-0.9, -0.24, 2.0, 0.2, 0.1)
        .round(-0.4, -0.4, 1.0, 0.2, 0.1)
        .round(-1.1, 0.08, 1.7, 0.18, 0.09)
        .fill(colour);
    c.pop();
}

// A hall of one or more floors; its foot is at (x, y).
static void hall(Canvas& c, double x, double y, double size, int floors, const Mood& mood, bool lit) {
    // Works in units of size with the foot at y = 0 and upwards negative. The widest part is the
    // lowest roof, about 0.9 units to each side, so a hall takes about 1.8 times its size in
    // width.
    Colour roof = mix(tone::deep, mood.near, 0.35), wall = mix(rgb(0x8a4634), mood.near, 0.25),
           ridgeLine = mix(tone::gold, mood.near, 0.1);
    c.push();
    c.shift(x, y);
    c.scale(size, size);
    c.round(-0.78, -0.08, 1.56, 0.1, 0.02).fill(mix(tone::grey, mood.low, 0.3));
    // The top of the plinth. The loop moves this upwards, and each floor is built on the value
    // that the floor below has left.
    double foot = -0.08;
    for (int floor = 0; floor < floors; ++floor) {
        // Each floor has 0.78 of the width and 0.9 of the height of the one below: the second is
        // 0.515 wide to each side and 0.306 tall.
        double wide = 0.66 * std::pow(0.78, floor), tall = 0.34 * std::pow(0.9, floor);
        c.rect(-wide, foot - tall, wide * 2, tall).fill(wall);
        int columns = floor ? 4 : 6;
        for (int i = 0; i < columns; ++i) {
            // Middles of equal strips: with six openings the first is at -0.66 + 1.32 / 12 =
            // -0.55. When lit, they take the colour of the mood's light instead of a dark wall.
            double at = -wide + wide * 2 * (i + 0.5) / columns;
            c.rect(at - wide * 0.09, foot - tall * 0.78, wide * 0.18, tall * 0.78)
                .fill(lit ? mix(mood.light, tone::gold, 0.45) : mix(wall, tone::ink, 0.5));
        }
        // The roof reaches 1.36 times as far as the wall and rises 0.25 above the eave, with its
        // tips curved up.
        double eave = foot - tall, reach = wide * 1.36;
        c.move(-reach, eave - 0.03)
            .curve(-wide * 0.9, eave + 0.01, -wide * 0.7, eave - 0.22, -wide * 0.35, eave - 0.25)
            .line(wide * 0.35, eave - 0.25)
            .curve(wide * 0.7, eave - 0.22, wide * 0.9, eave + 0.01, reach, eave - 0.03);
        c.line(reach * 0.96, eave + 0.05)
            .line(-reach * 0.96, eave + 0.05)
            .close()
            .fill(Paint({0, eave - 0.25}, {0, eave + 0.05},
                        {mix(roof, tone::mint, 0.3), roof, mix(roof, tone::ink, 0.4)}));
        c.move(-reach, eave - 0.03)
            .curve(-wide * 0.9, eave + 0.02, -wide * 0.7, eave - 0.02, 0, eave - 0.01)
            .curve(wide * 0.7, eave - 0.02, wide * 0.9, eave + 0.02, reach, eave - 0.03)
            .stroke(ridgeLine, 0.022);
        c.move(-wide * 0.38, eave - 0.25).line(wide * 0.38, eave - 0.25).stroke(ridgeLine, 0.035);
        // The next floor starts 0.2 above the eave, a little below the ridge at 0.25, so its wall
        // covers the ridge line and no gap shows. For one floor the foot ends at -0.62.
        foot = eave - 0.2;
    }
    // The spike starts at the ridge of the last roof, which lies 0.05 above the foot left by the
    // loop.
    c.move(0, foot - 0.05).line(0, foot - 0.2).stroke(ridgeLine, 0.03);
    c.pop();
}

static void pine(Canvas& c, double x, double y, double size, Colour colour) {
    c.push();
    c.shift(x, y);
    c.scale(size, size);
    // A bent trunk 0.9 units tall, drawn first so that the crowns hide most of it.
    c.move(0, 0).curve(0.06, -0.3, -0.08, -0.5, 0.03, -0.9).stroke(mix(colour, rgb(0x4a3020), 0.5), 0.07);
    // Each entry is the middle of a flat crown and its half width. The crowns go from low to high,
    // and each gets a smaller, lighter patch up and to the left, as if lit from there.
    for (auto [px, py, wide] :
         {std::array{-0.22, -0.5, 0.3}, {0.24, -0.62, 0.32}, {-0.1, -0.8, 0.3}, {0.08, -0.98, 0.26}}) {
        c.ellipse(px, py, wide, 0.09).fill(colour);
        c.ellipse(px - 0.03, py - 0.03, wide * 0.75, 0.05).fill(mix(colour, tone::mint, 0.35));
    }
    c.pop();
}

static void island(Canvas& c, Dice& dice, double x, double y, double size, const Mood& mood, bool lit) {
    // (x, y) is the middle of the upper face and size is half its width. The rock hangs 1.1 units
    // below that.
    Colour rock = mix(mood.near, rgb(0x6b6a5a), 0.35);
    c.push();
    c.shift(x, y);
    c.scale(size, size);
    c.move(-1, 0)
        .curve(-0.8, 0.35, -0.5, 0.3, -0.42, 0.62)
        .curve(-0.3, 0.5, -0.2, 0.95, 0.02, 1.1)
        .curve(0.1, 0.7, 0.3, 0.8, 0.38, 0.45)
        .curve(0.6, 0.4, 0.85, 0.25, 1, 0)
        .close();
    c.fill(Paint({0, 0}, {0, 1.1}, {rock, mix(rock, tone::ink, 0.35), mix(rock, mood.low, 0.4)}));
    for (double line : {-0.45, -0.1, 0.3})
        c.move(line, 0.1).line(line * 0.6 + 0.05, 0.5).stroke(tone::ink.alpha(0.2), 0.03);
    // The grass is a little wider than the rock and hides its straight upper edge; the lighter
    // ellipse above it leaves a darker rim.
    c.ellipse(0, 0, 1.02, 0.17).fill(mix(rgb(0x5f9a6c), mood.near, 0.3));
    c.ellipse(0, -0.025, 0.95, 0.13).fill(mix(rgb(0x86bd84), mood.near, 0.2));
    // The scale is taken back before trees and hall are drawn, since they scale themselves. Their
    // places are therefore given as parts of size from here on.
    c.pop();
    Colour leaf = mix(rgb(0x2d6b50), mood.near, 0.3);
    pine(c, x - size * 0.78, y + size * 0.03, size * 0.6, leaf);
    hall(c, x + size * dice.real(-0.08, 0.12), y + size * 0.05, size * 0.62, 1 + dice.below(3), mood, lit);
    pine(c, x + size * 0.76, y + size * 0.05, size * 0.48, leaf);
    // Last, so that the cloud drifts in front of the lower rock.
    cloudBand(c, x - size * 0.3, y + size * 0.62, size * 0.42, mood.light.alpha(0.4));
}

static void sky(Canvas& c, Dice& dice, const Mood& mood, const Order& order) {
    // The gradient ends at 0.8 of the height; below that the sky keeps the colour of the horizon,
    // which ridges or floor mostly cover.
    c.rect(0, 0, c.width, c.height)
        .fill(Paint({0, 0}, {0, c.height * 0.8}, {mood.top, mix(mood.top, mood.low, 0.6), mood.low}));
    // "sunx" is a part of the width, "suny" and "sun" are parts of the height. On a canvas 600
    // high the sun has a radius of 51 by default, and its glow one of 163.
    double x = c.width * order.number("sunx", 0.72), y = c.height * order.number("suny", 0.24),
           r = c.height * order.number("sun", 0.085);
    c.circle(x, y, r * 3.2)
        .fill(Paint::glow({x, y}, r * 3.2, {mood.light.alpha(0.55), mood.light.alpha(0.15), mood.light.alpha(0)}));
    c.circle(x, y, r).fill(mood.light);
    for (int i = 0; i < 5; ++i)
        cloudBand(c, c.width * dice.real(0, 1), c.height * dice.real(0.08, 0.42), c.height * dice.real(0.06, 0.12),
                  mood.light.alpha(0.3));
}

// An inscribed stone on its pedestal.
static void tablet(Canvas& c, Point corner, Point size) {
    const double x = corner.x, y = corner.y, w = size.x, h = size.y;
    const Paint stone({x, y}, {x + w, y + h}, {mix(tone::grey, tone::mint, 0.4), tone::deep});
    // The stone takes the middle 72 percent of the width and runs down to 0.95 of the height. The
    // pedestal starts at 0.86 and is drawn afterwards, so it hides the stone's lower end.
    c.round(x + w * 0.14, y, w * 0.72, h * 0.95, w * 0.2).both(stone, tone::ink, 3);
    c.round(x, y + h * 0.86, w, h * 0.14, 6).both(stone, tone::ink, 3);
    c.text("龙", x + w / 2, y + h * 0.24, w * 0.3, tone::bright, tone::ink, 2);
    c.text("魂", x + w / 2, y + h * 0.54, w * 0.3, tone::bright, tone::ink, 2);
}

// scene MOOD [islands=N] [halls=N] [veil=PART] [foot=PART] [on=X,Y;…] [tablets=X,Y,W,H,…]: the view from far, with
// islands at random or at these points, and inscribed stones; "foot" darkens the lower end, where texts stand; "sunx",
// "suny" and "sun" place the sun and size it
static Motif scene("scene", [](Canvas& c, const Order& order) {
    std::string name = order.word(0, "day");
    Mood mood = moodOf(name);
    // Goes by the name and not by the colours, so an unknown mood looks like "day" and has dark
    // windows.
    bool lit = name == "night" || name == "dusk" || name == "fire" || name == "dim";
    Dice dice(order.seed);
    sky(c, dice, mood, order);
    double h = c.height;
    // Four ridges from far to near. The base sinks from 0.62 to 0.77 of the height while the
    // ridges get lower and darker. Each is followed by two clouds, which the next ridge may partly
    // cover, and this gives the depth.
    for (int i = 0; i < 4; ++i) {
        double part = i / 3.0;
        ridge(c, dice, h * (0.62 + 0.15 * part), h * (0.4 - 0.1 * part), mix(mood.far, mood.near, part * 0.7),
              mix(mood.low, mood.far, 0.25 * part));
        for (int k = 0; k < 2; ++k)
            cloudBand(c, c.width * dice.real(0, 1), h * (0.6 + 0.14 * part), h * dice.real(0.08, 0.15),
                      mood.light.alpha(0.32));
    }
    int halls = int(order.number("halls", 0));
    // Each hall wanders only within its own strip of the width: with three halls the first stands
    // between 0.1 and 0.233. With none the loop does not run, so nothing is divided by zero.
    for (int i = 0; i < halls; ++i)
        hall(c, c.width * (i + 0.5 + dice.real(-0.2, 0.2)) / halls, h * dice.real(0.78, 0.86), h * dice.real(0.12, 0.2),
             1 + dice.below(4), mood, lit);
    int islands = int(order.number("islands", 0));
    std::vector<Point> places;
    for (int i = 0; i < islands; ++i) {  // two rows, so that no rock hides another
        int row = i % 2;
        // Even numbers go to the upper row and odd ones to the lower, half a column further on.
        // Four islands make two columns and stand at 0.15, 0.375, 0.65 and 0.875 of the width,
        // before the dice move them by up to 30.
        places.push_back({c.width * ((i / 2 + (row ? 0.75 : 0.3)) / ((islands + 1) / 2)) + dice.real(-30, 30),
                          h * (row ? 0.68 : 0.36) + dice.real(-35, 35)});
    }
    // Higher on the picture means further away, so those islands come first and nearer ones are
    // painted over them. The size below grows with y for the same reason.
    std::sort(places.begin(), places.end(), [](Point a, Point b) { return a.y < b.y; });
    for (Point place : places)
        island(c, dice, place.x, place.y, h * (0.09 + 0.07 * place.y / h) * dice.real(0.8, 1.25), mood, lit);
    std::istringstream points(order.option("on"));
    char comma = 0;
    // Reads X,Y pairs in canvas units. The step reads the character between two pairs; after the
    // last pair this read fails, and the failed stream ends the loop. Text that is no number ends
    // it too.
    for (Point place; points >> place.x >> comma >> place.y; points >> comma)
        island(c, dice, place.x, place.y, h * 0.085, mood, lit);
    // Without islands the scene stands on ground: one more dark ridge along the lower edge, with
    // pines. With islands a bank of clouds closes the picture instead. The option "on" counts as
    // soon as it is given, even when empty.
    if (islands == 0 && !order.options.count("on")) {
        ridge(c, dice, h * 1.02, h * 0.16, mood.near, mix(mood.near, tone::ink, 0.4));
        for (int i = 0; i < 9; ++i)
            pine(c, c.width * dice.real(0, 1), h * dice.real(0.93, 1.02), h * dice.real(0.1, 0.2),
                 mix(mood.near, tone::ink, 0.25));
    } else
        for (int i = 0; i < 7; ++i)
            cloudBand(c, c.width * (i + 0.5) / 7, h * dice.real(0.93, 1.0), h * 0.16, mood.light.alpha(0.45));
    // The same way of reading as above, with four numbers for each stone: its corner, then its
    // size. The stones come after the landscape and before the veil, so the veil dims them as
    // well.
    std::istringstream tablets(order.option("tablets"));
    for (Point corner, size; tablets >> corner.x >> comma >> corner.y >> comma >> size.x >> comma >> size.y;
         tablets >> comma)
        tablet(c, corner, size);
    double veil = order.number("veil", 0);
    // The veil lies over everything drawn so far. Frame and text come later and keep their full
    // strength.
    if (veil > 0) c.rect(0, 0, c.width, h).fill(tone::ink.alpha(veil));
    // Nothing is drawn for zero. The shade begins at 0.68 of the height, reaches its full strength
    // at 0.9 and stays so down to the edge.
    if (const double foot = order.number("foot", 0))
        c.rect(0, h * 0.68, c.width, h)
            .fill(Paint({0, h * 0.68}, {0, h * 0.9}, {tone::ink.alpha(0), tone::ink.alpha(foot)}));
    if (order.option("rim") == "1") {
        c.rect(2, 2, c.width - 4, h - 4).stroke(tone::ink, 4);
        c.rect(4, 4, c.width - 8, h - 8).stroke(tone::gold, 2);
    }
    if (std::string text = order.option("text"); !text.empty()) {
        // "size" is in canvas units but "at" is a part of the height. The gradient is as tall as
        // the letters, so they run from bright to gold. The outline is a twentieth of the size,
        // but at least 2 wide.
        const double size = order.number("size", h * 0.2), y = h * order.number("at", 0.5);
        c.text(text, c.width / 2, y, size, Paint({0, y - size / 2}, {0, y + size / 2}, {tone::bright, tone::gold}),
               tone::ink, std::max(2.0, size * 0.05));
    }
});

// terrace MOOD: a stone floor seen from above at a slant, where figures stand and fight
static Motif terrace("terrace", [](Canvas& c, const Order& order) {
    Mood mood = moodOf(order.word(0, "day"));
    Dice dice(order.seed);
    sky(c, dice, mood, order);
    // "edge" is the line where the floor begins, as a part of the height. The ridge and the halls
    // behind the floor are measured from it and move with it.
    double w = c.width, h = c.height, edge = h * order.number("edge", 0.2);
    ridge(c, dice, edge * 1.1, edge * 0.95, mix(mood.far, mood.near, 0.35), mood.low);
    // Five halls around the middle, with 1, 2, 1, 2 and 1 floors. They are lit in any mood.
    for (int i = -2; i <= 2; ++i) hall(c, w / 2 + h * 0.5 * i, edge * 1.05, h * 0.085, 1 + std::abs(i) % 2, mood, true);
    Colour stone = mix(mix(rgb(0x7f9a8e), mood.far, 0.55), mood.near, 0.18), joint = mix(stone, tone::ink, 0.32);
    c.rect(0, edge, w, h - edge)
        .fill(Paint({0, edge}, {0, h}, {mix(stone, mood.low, 0.4), stone, mix(stone, tone::ink, 0.35)}));
    c.push();
    // The slanting joints start and end far outside the floor; the clip keeps them off the sky and
    // lasts until the outer pop.
    c.rect(0, edge, w, h - edge).clip();
    double step = h * 0.13;  // the grid of the battle runs along the same two ways
    // Starts two heights left of the picture, because a joint leaning right begins there and still
    // crosses the visible floor. The factors 1.23 and 1.78 give the two directions their different
    // slants.
    for (double x = -h * 2; x < w + h * 2; x += step * 2)
        c.move(x, edge).line(x + (h - edge) * 1.23, h).move(x, edge).line(x - (h - edge) * 1.78, h);
    // One stroke for all joints, so the transparent lines do not darken where they cross.
    c.stroke(joint.alpha(0.55), 1.6);
    c.shift(w / 2, edge + (h - edge) * 0.42);
    // Half as much in height as in width, so that circles and the sign look as if they lay on the
    // floor.
    c.scale((h - edge) * 0.6, (h - edge) * 0.3);
    for (double r : {1.0, 0.9, 0.45}) c.circle(0, 0, r).stroke(mix(stone, tone::bright, 0.35).alpha(0.55), 0.018);
    c.push();
    c.scale(0.42, 0.42);
    drawSign(c, "trigram", 0, 0, 1,
             {mix(stone, tone::bright, 0.3).alpha(0.5), stone, mix(stone, tone::ink, 0.25).alpha(0.5)});
    c.pop();
    c.pop();
    // The railing is drawn after the pops, because its posts rise above the edge, where the clip
    // would have cut them off.
    c.rect(0, edge - 5, w, 6).fill(mix(stone, tone::white, 0.25));
    for (double x = 20; x < w; x += 74) {
        c.round(x - 5, edge - 26, 10, 26, 2).fill(mix(stone, tone::white, 0.15));
        c.circle(x, edge - 28, 6).fill(mix(stone, tone::white, 0.3));
    }
    c.rect(0, edge - 20, w, 5).fill(mix(stone, tone::white, 0.2));
    // A dark glow around each lower corner draws the eye to the middle of the floor.
    for (double side : {0.0, 1.0})
        c.circle(w * side, h, h * 0.55)
            .fill(
                Paint::glow({w * side, h}, h * 0.55, {tone::ink.alpha(0.5), tone::ink.alpha(0.2), tone::ink.alpha(0)}));
});

// One tongue of fire on its foot at (x, y).
static void tongue(Canvas& c, double x, double y, double size, Colour colour) {
    // Drawn in units of size: the foot is 0.6 wide and the tip stands 1.15 above it, a little to
    // the right.
    c.push();
    c.shift(x, y);
    c.scale(size, size);
    c.move(-0.3, 0)
        .curve(-0.55, -0.45, -0.1, -0.6, 0.05, -1.15)
        .curve(0.2, -0.7, 0.55, -0.5, 0.3, 0)
        .close()
        .fill(colour);
    c.pop();
}

// cave MOOD: the floor of a cavern, with a sealed gate in its far wall between two fires
static Motif cave("cave", [](Canvas& c, const Order& order) {
    const Mood mood = moodOf(order.word(0, "dim"));
    Dice dice(order.seed);
    const double w = c.width, h = c.height, x = w / 2, floor = h * 0.37;
    const Colour rock = mix(mood.far, mood.near, 0.55), shade = mix(mood.near, tone::ink, 0.55);
    // The light on the far wall is centred behind the gate and fades to the dark shade at the
    // sides. The ground below has its brightest point in the same middle.
    c.rect(0, 0, w, h).fill(Paint::glow({x, floor * 0.75}, w * 0.55, {mix(rock, mood.low, 0.6), rock, shade}));
    for (int i = 0; i < 40; ++i) {  // clefts in the rock
        const double at = w * dice.real(0, 1), y = floor * dice.real(0.1, 0.8), size = dice.real(30, 80);
        c.move(at, y).line(at + size * 0.3, y + size * 0.5).line(at + size * 0.1, y + size);
        c.stroke(tone::ink.alpha(0.3), 3);
    }
    c.rect(0, floor, w, h - floor)
        .fill(Paint::glow({x, floor}, w * 0.62, {mix(rock, mood.low, 0.85), mix(rock, mood.low, 0.25), shade}));
    c.rect(0, floor, w, 22).fill(Paint({0, floor}, {0, floor + 22}, {tone::ink.alpha(0.5), tone::ink.alpha(0)}));
    for (int i = 0; i < 60; ++i) {  // hollows in the ground, wider towards the front
        const double depth = dice.real(0.05, 1), y = floor + (h - floor) * depth, size = 20 + 80 * depth;
        c.ellipse(w * dice.real(0, 1), y, size, size * 0.14).fill(tone::ink.alpha(0.13));
    }

    // The gate has a fixed size in canvas units, while the floor line and the middle follow the
    // canvas. A larger canvas therefore shows more cave, not a larger gate.
    const double wide = 118, top = floor - 205;
    // Only lays the path; the caller paints it. "more" pushes the outline outwards, so arch(30)
    // makes the stone frame and arch(0) the opening painted over it.
    const auto arch = [&](double more) {
        c.move(x - wide - more, floor)
            .line(x - wide - more, top + 90)
            .curve(x - wide - more, top - 20 - more, x + wide + more, top - 20 - more, x + wide + more, top + 90)
            .line(x + wide + more, floor)
            .close();
    };
    arch(30);
    c.both(Paint({0, top}, {0, floor}, {mix(rock, mood.light, 0.3), rock}), tone::ink, 3);
    arch(0);
    c.both(Paint::glow({x, floor}, 230, {mix(mood.light, mood.low, 0.4), mix(mood.near, mood.low, 0.35), tone::ink}),
           tone::ink, 4);
    for (int i = -3; i <= 3; ++i) {
        // The bars follow the arch: the middle one begins 34 below top, the outermost at 34 + 4.5
        // * 9 = 74.5. Each is a broad dark line with a thin light one slightly to its left.
        const double up = top + 34 + 4.5 * i * i;
        c.move(x + i * 32, up).line(x + i * 32, floor).stroke(tone::ink, 11);
        c.move(x + i * 32 - 2, up).line(x + i * 32 - 2, floor).stroke(mix(tone::grey, mood.near, 0.4), 3);
    }
    for (double side : {-1., 1.})  // two chains, held by a paper with the seal
        for (int i = 0; i <= 11; ++i)
            c.ellipse(x + side * (i * 21.5 - 118), top + 62 + i * 11.5, 12, i % 2 ? 8 : 5).stroke(tone::bronze, 4.5);
    // The paper comes after the chains and covers the place where they cross.
    c.rect(x - 33, top + 70, 66, 108).both(rgb(0xe8c860), tone::ink, 3);
    c.text("封", x, top + 124, 52, tone::red);

    for (double side : {-1., 1.})
        for (double away : {440., 700.}) {
            // Fires further from the gate stand lower on the picture and so look nearer: at 440
            // the foot is moved down by 35, at 700 by 56.
            const double at = x + side * away, foot = floor + 26 + away * 0.08;
            c.circle(at, foot - 92, 150)
                .fill(Paint::glow({at, foot - 92}, 150, {rgb(0xffb45c, 0.5), rgb(0xff9a3c, 0.14), rgb(0xff9a3c, 0)}));
            c.poly({{at - 24, foot}, {at + 24, foot}, {at + 9, foot - 58}, {at - 9, foot - 58}})
                .both(mix(rock, tone::ink, 0.5), tone::ink, 2);
            c.poly({{at - 34, foot - 78}, {at + 34, foot - 78}, {at + 20, foot - 54}, {at - 20, foot - 54}})
                .both(tone::bronze, tone::ink, 3);
            // Three dark tongues with the tallest in the middle, then a small bright one on top as
            // the core. They start inside the rim of the bowl.
            for (int i = -1; i <= 1; ++i) tongue(c, at + i * 15, foot - 76, i ? 32 : 50, rgb(0xe0662c));
            tongue(c, at, foot - 76, 28, rgb(0xffc65c));
        }

    for (int i = 0; i < 40; ++i) {  // what hangs from the roof, short above the gate
        // One point in each fortieth of the width, so the roof has no large gaps. "far" is 0 above
        // the gate and reaches 1 at 0.4 of the width from it; the length goes from 30 up to at
        // most 220.
        const double at = w * (i + dice.real(0, 1)) / 40, far = std::min(1.0, std::abs(at - x) / (w * 0.4));
        const double size = dice.real(16, 40), long_ = 30 + dice.real(30, 190) * far;
        c.move(at - size, -2)
            .curve(at - size * 0.3, long_ * 0.3, at - size * 0.1, long_ * 0.7, at, long_)
            .curve(at + size * 0.1, long_ * 0.7, at + size * 0.3, long_ * 0.3, at + size, -2)
            .close()
            .fill(Paint({at - size, 0}, {at + size, 0}, {mix(rock, shade, 0.4), shade, tone::ink}));
    }
    for (double side : {-1., 1.})  // rocks at the edges, in front
        for (int i = 0; i < 6; ++i) {
            // The outermost rock stands on the edge itself and each further one 0.035 of the width
            // inwards. The factor falls from 1.1 to 0.45, so they shrink towards the middle and
            // leave the view open.
            const double at = x + side * w * (0.5 - 0.035 * i), size = dice.real(60, 150) * (1.1 - i * 0.13);
            c.move(at - size * 0.7, h)
                .line(at - size * 0.35, h - size * 0.8)
                .line(at + size * 0.1, h - size * 1.1)
                .line(at + size * 0.6, h - size * 0.4)
                .line(at + size * 0.8, h)
                .close()
                .fill(Paint({0, h - size}, {0, h}, {mix(shade, rock, 0.35), tone::ink}));
        }
});

// A hill of black rock with fire in its mouth; its foot is at (x, y).
static void volcano(Canvas& c, double x, double y, double size, Colour rock) {
    c.push();
    c.shift(x, y);
    c.scale(size, size);
    // The glow lies behind the hill, so only the part around the mouth can be seen.
    c.circle(0, -0.95, 0.7)
        .fill(Paint::glow({0, -0.95}, 0.7, {rgb(0xff9a3c, 0.55), rgb(0xff7a2c, 0.15), rgb(0xff7a2c, 0)}));
    c.move(-1.05, 0.02)
        .curve(-0.6, -0.2, -0.42, -0.6, -0.25, -0.95)
        .line(0.22, -0.95)
        .curve(0.4, -0.6, 0.65, -0.15, 1.1, 0.02)
        .close()
        .both(Paint({-0.8, 0}, {0.8, 0}, {mix(rock, rgb(0xb0552e), 0.45), rock, mix(rock, tone::ink, 0.6)}), tone::ink,
              0.025);
    // The ellipse hides the straight cut at the top of the hill and turns it into a crater.
    c.ellipse(-0.015, -0.95, 0.235, 0.07)
        .both(Paint({0, -1}, {0, -0.9}, {rgb(0xffd880), rgb(0xe0662c)}), tone::ink, 0.02);
    // Lava in two strokes along nearly the same line; the bright one is thinner and stops earlier,
    // which leaves a dark red border.
    c.move(-0.05, -0.9).curve(0.08, -0.6, -0.14, -0.45, -0.02, -0.18).stroke(rgb(0xe0662c), 0.07);
    c.move(-0.05, -0.9).curve(0.08, -0.6, -0.14, -0.45, -0.02, -0.25).stroke(rgb(0xffc65c), 0.03);
    c.pop();
}

// firesea X,Y [road=X,Y;…]: black rock from above, and in a lake of fire the terrace of its lord, with its middle at
// the point. The road goes round the lake and then over a bridge to him.
static Motif fireSea("firesea", [](Canvas& c, const Order& order) {
    const Colour rock = rgb(0x4a3236), dark = rgb(0x24161b), ember = rgb(0xe0662c), bright = rgb(0xffc65c);
    const double w = c.width, h = c.height;
    Dice dice(order.seed);
    Point lord;
    // The point is in canvas units, and everything that belongs to the lake and the terrace is
    // placed relative to it.
    std::sscanf(order.word(0).c_str(), "%lf,%lf", &lord.x, &lord.y);
    c.rect(0, 0, w, h).fill(Paint::glow({lord.x, lord.y}, w * 0.7, {mix(rock, ember, 0.35), rock, dark}));
    // The number of patches follows the area, so a larger map is as densely covered: 2200 by 1000
    // gives 100.
    for (int i = 0; i < int(w * h / 22000); ++i)
        c.ellipse(w * dice.real(0, 1), h * dice.real(0, 1), dice.real(60, 200), dice.real(20, 60))
            .fill((dice.below(2) ? mix(rock, tone::grey, 0.3) : dark).alpha(0.28));

    // Streams of fire run from the lake to the edges.
    const std::array<std::array<double, 6>, 5> streams{{{-0.2, 0.25, -0.3, 0.6, -0.46, 1.1},
                                                        {0.25, 0.2, 0.3, 0.45, 0.2, 0.9},
                                                        {0.3, -0.05, 0.55, 0.1, 0.75, -0.08},
                                                        {-0.2, -0.1, -0.28, -0.3, -0.22, -0.6},
                                                        {0.15, -0.15, 0.22, -0.3, 0.34, -0.6}}};
    // The colours form the outer loop: first all dark beds, then all embers, then all bright
    // cores. Stream by stream, the bed of a later one would cut across the fire of an earlier one
    // near the lake.
    for (auto [wide, colour] : {std::pair(54., mix(dark, tone::ink, 0.5)), {40., ember}, {18., bright}})
        for (const auto& s : streams)
            c.move(lord.x, lord.y)
                .curve(lord.x + s[0] * w, lord.y + s[1] * h, lord.x + s[2] * w, lord.y + s[3] * h, lord.x + s[4] * w,
                       lord.y + s[5] * h)
                .stroke(colour, wide);

    // Rounded at its corners, a point every few steps.
    std::vector<Point> corners, road;
    std::istringstream list(order.option("road"));
    char comma = 0;
    // Takes the points in the order given. Without the option the list stays empty, and so does
    // the road.
    for (Point at; list >> at.x >> comma >> at.y; list >> comma) corners.push_back(at);
    const auto between = [](Point a, Point b, double part) {
        return Point{a.x + (b.x - a.x) * part, a.y + (b.y - a.y) * part};
    };
    for (std::size_t i = 0; i < corners.size(); ++i) {
        // Each corner is rounded by a curve from the middle of the line before it to the middle of
        // the line after it. The first and the last corner have no such neighbour and serve as
        // their own end.
        const Point in = i ? between(corners[i - 1], corners[i], 0.5) : corners[i];
        const Point out = i + 1 < corners.size() ? between(corners[i], corners[i + 1], 0.5) : corners[i];
        // Stops at 15/16, since the next corner begins where this one would end. For corners (0,
        // 0), (100, 0), (100, 100) the middle one runs from (50, 0) to (100, 50) and passes (87.5,
        // 12.5) at step 8.
        for (int step = 0; step < 16; ++step)
            road.push_back(
                between(between(in, corners[i], step / 16.), between(corners[i], out, step / 16.), step / 16.));
    }
    const Colour stone = rgb(0x9a8474);
    // Needs at least one point, because it starts at the front of the road; the calls below check
    // for that.
    const auto along = [&](double thick, Colour colour) {
        c.move(road.front().x, road.front().y);
        for (Point at : road) c.line(at.x, at.y);
        c.stroke(colour, thick);
    };

    const double wide = 410, high = 215;
    // The order matters from here: glow, dark shore, lake, waves, road, terrace. The road covers
    // the lake and so becomes a bridge, and the terrace covers the end of the road.
    c.ellipse(lord.x, lord.y, wide * 1.5, high * 1.6)
        .fill(Paint::glow({lord.x, lord.y}, wide * 1.5, {rgb(0xff9a3c, 0.6), rgb(0xff7a2c, 0.2), rgb(0xff7a2c, 0)}));
    c.ellipse(lord.x, lord.y, wide + 14, high + 12).fill(mix(dark, tone::ink, 0.5));
    c.ellipse(lord.x, lord.y, wide, high).fill(Paint::glow({lord.x, lord.y}, wide, {bright, rgb(0xf08a3c), ember}));
    for (int i = 0; i < 70; ++i) {  // waves and crusts
        // A ring between 0.62 and 0.95 of the lake, because the terrace hides the inner 0.58.
        const double turn = dice.real(0, 2 * pi), far = dice.real(0.62, 0.95), size = dice.real(14, 40);
        c.ellipse(lord.x + std::cos(turn) * wide * far, lord.y + std::sin(turn) * high * far, size, size * 0.2)
            .fill(i % 3 ? rgb(0xffe0a0, 0.6) : mix(ember, dark, 0.6).alpha(0.7));
    }
    if (!road.empty()) {
        along(66, tone::ink.alpha(0.6));
        along(56, mix(stone, dark, 0.55));
    }
    for (Point at : road)  // flagstones
        for (double side : {-15., 0., 15.})
            c.ellipse(at.x + dice.real(-9, 9), at.y + side + dice.real(-3, 3), dice.real(9, 17), dice.real(5, 8))
                .fill(mix(stone, dark, dice.real(0, 0.35)));

    // The terrace, with pillars of fire around it. None stands before its lord.
    c.ellipse(lord.x, lord.y + 26, 236, 122).fill(mix(dark, tone::ink, 0.3));
    c.ellipse(lord.x, lord.y, 236, 122)
        .both(Paint::glow({lord.x, lord.y}, 236, {stone, mix(stone, dark, 0.35), mix(stone, dark, 0.6)}), tone::ink, 4);
    c.push();
    c.shift(lord.x, lord.y);
    // Nearly the proportion of the terrace, 122 to 236, so the circles below run parallel to its
    // edge.
    c.scale(1, 0.515);
    for (double r : {212., 200., 120.}) c.circle(0, 0, r).stroke(ember.alpha(0.85), r == 200 ? 3 : 6);
    for (int i = 0; i < 8; ++i) {  // the eight trigrams
        c.push();
        c.turn(i * pi / 4 + pi / 8);
        for (int k = 0; k < 3; ++k) {
            const double y = -180 + 19 * k;
            // Bit k of i decides whether a line is whole or broken. For i = 5, binary 101, the
            // first and third lines are whole and the second has a gap of 14. The first lies
            // outermost.
            if (i >> k & 1)
                c.move(-32, y).line(32, y);
            else
                c.move(-32, y).line(-7, y).move(7, y).line(32, y);
        }
        c.stroke(ember, 8);
        c.pop();
    }
    c.pop();
    // Eighths of a turn, with y pointing down, so 2 would be the one in front and is left out. The
    // sequence goes from back to front, so that nearer pillars cover further ones.
    for (int i : {6, 5, 7, 4, 0, 3, 1}) {
        const double x = lord.x + std::cos(i * pi / 4) * 224, y = lord.y + std::sin(i * pi / 4) * 116;
        c.rect(x - 11, y - 62, 22, 66)
            .both(Paint({x - 11, 0}, {x + 11, 0}, {stone, mix(stone, dark, 0.7)}), tone::ink, 2);
        c.rect(x - 17, y - 70, 34, 10).both(tone::bronze, tone::ink, 2);
        tongue(c, x, y - 68, 34, ember);
        tongue(c, x, y - 68, 19, bright);
    }

    // Hills where neither lake nor road is.
    std::vector<Point> hills;
    // The count is the number of attempts, not of hills: a point that is too near to something is
    // dropped and not thrown again.
    for (int i = 0; i < int(w * h / 16000); ++i) {
        const Point at{w * dice.real(0, 1), h * dice.real(0.05, 1.04)};
        const auto isNear = [&](Point other, double room) {
            // Measures from 30 above the foot, nearer to the body of the hill, and counts height
            // 1.3 times, so hills may stand closer one above the other in the view than side by
            // side.
            return std::hypot(at.x - other.x, (at.y - 30 - other.y) * 1.3) < room;
        };
        bool isFree = !isNear(lord, 560);
        for (Point step : road) isFree &= !isNear(step, 125);
        // The other foot is raised by 30 as well, so that between two hills the shift cancels out
        // and foot is compared with foot.
        for (Point other : hills) isFree &= !isNear({other.x, other.y - 30}, 90);
        if (isFree) hills.push_back(at);
    }
    // From the top of the picture down, so that hills in front cover those behind.
    std::ranges::sort(hills, {}, &Point::y);
    for (std::size_t i = 0; i < hills.size(); ++i) {
        const auto [x, y] = hills[i];
        const double size = dice.real(45, 80);
        if (i % 3 == 0) {
            volcano(c, x, y, size * 1.5, rock);
            continue;
        }
        // The tallest needle comes last and stands in front of the other two. The heights are
        // 0.65, 0.75 and 1.2 times the size.
        for (double side : {-0.6, 0.5, -0.05})  // needles of rock
            c.poly({{x + (side - 0.34) * size, y},
                    {x + (side - 0.02) * size, y - size * (1.25 - std::abs(side))},
                    {x + (side + 0.3) * size, y}})
                .both(Paint({x + (side - 0.3) * size, 0}, {x + (side + 0.3) * size, 0},
                            {mix(rock, ember, 0.35), rock, dark}),
                      tone::ink, 2);
    }
    // Smoke drifts over everything, including the terrace and the road.
    for (int i = 0; i < int(w * h / 260000); ++i)
        cloudBand(c, w * dice.real(0, 1), h * dice.real(0, 1), dice.real(50, 90), rgb(0x2a1a1e, 0.3));
});

// towns=NAME,X,Y;… has a tower in the middle of each town, where the game takes taps and puts its sign.
static void towns(Canvas& c, const Order& order, const Mood& mood) {
    std::istringstream list(order.option("towns"));
    std::string name;
    char comma = 0;
    // The name is read up to its comma and may hold spaces. Then come x, a comma and y; the step
    // takes the character before the next name and ends the loop when there is none.
    for (double x = 0, y = 0; std::getline(list, name, ',') && list >> x >> comma >> y; list >> comma) {
        // The small halls stand 92 to each side and a little higher, so the tower drawn after them
        // is in front. The name is written last, below its foot.
        for (double side : {-1., 1.}) hall(c, x + side * 92, y + 54, 56, 1, mood, false);
        hall(c, x, y + 66, 70, 3, mood, false);
        c.text(name, x, y + 98, 30, tone::white, tone::ink, 3);
    }
}

// land MOOD [towns=…] [clear=X,Y]: a country from above, with rivers, woods and hills; none of them right of X and
// above Y, where texts stand
static Motif land("land", [](Canvas& c, const Order& order) {
    Mood mood = moodOf(order.word(0, "day"));
    Dice dice(order.seed);
    double w = c.width, h = c.height;
    Colour grass = mix(rgb(0x7fae86), mood.near, 0.18);
    c.rect(0, 0, w, h).fill(Paint({0, 0}, {0, h}, {mix(grass, mood.low, 0.35), grass, mix(grass, mood.near, 0.3)}));
    for (int i = 0; i < int(w * h / 90000); ++i)
        c.ellipse(w * dice.real(0, 1), h * dice.real(0, 1), dice.real(90, 240), dice.real(30, 80))
            .fill(mix(grass, dice.below(2) ? tone::bright : mood.near, 0.3).alpha(0.28));
    // The river bends at each quarter of the width.
    Dice bends(order.seed + 11);
    // Five heights, one for each border between the quarters of the width, both ends included.
    // River and isInRiver share them.
    std::vector<double> bed{h * bends.real(0.3, 0.6)};
    while (bed.size() < 5) bed.push_back(h * bends.real(0.2, 0.8));
    // Each quarter is one curve that leaves and arrives level, so the pieces join without a kink.
    // The path begins and ends outside the picture, where the ends of the stroke cannot be seen.
    auto river = [&](double wide, Colour colour) {
        c.move(-20, bed[0]);
        for (int i = 0; i < 4; ++i) {
            const double x = i * w / 4;
            c.curve(x + w / 12, bed[i], x + w / 8, bed[i + 1], x + w / 4 + 10, bed[i + 1]);
        }
        c.stroke(colour, wide);
    };
    // Of a thing with its foot there.
    auto isInRiver = [&](Point at) {
        // Half of the widest stroke, 0.0425 of the height, and 30 more for the thing's own width.
        // On a map 1000 high that makes 72.5.
        const double bank = h * 0.0425 + 30, tall = 70;
        for (int i = 0; i < 4; ++i)
            for (double t = 0; t <= 1; t += 0.05) {
                // The same curve as in river, without its small overhang, tested in steps of a
                // twentieth. Whoever changes the control points there must change these formulas
                // too.
                const double s = 1 - t, x = i * w / 4 + w * (s * s * t / 4 + s * t * t * 3 / 8 + t * t * t / 4);
                const double y = bed[i] * s * s * (s + 3 * t) + bed[i + 1] * t * t * (t + 3 * s);
                if (std::hypot(at.x - x, std::max({y - at.y, at.y - tall - y, 0.})) < bank) return true;
            }
        return false;
    };
    // Three strokes on one course: a pale bank, the water, and a narrow shine in the middle.
    river(h * 0.085, mix(grass, tone::bright, 0.45));
    river(h * 0.07, mix(rgb(0x5fa3ac), mood.near, 0.15));
    river(h * 0.03, mix(rgb(0x9cd0d0), mood.near, 0.1));
    // Stays at the upper right corner when the option is missing, and then no thing is left out on
    // its account.
    Point clear{w, 0};
    std::sscanf(order.option("clear").c_str(), "%lf,%lf", &clear.x, &clear.y);
    std::vector<std::pair<Point, int>> things;
    for (int i = 0; i < int(w * h / 26000); ++i)
        things.push_back({{w * dice.real(0, 1), h * dice.real(0.06, 1.02)}, dice.below(12)});
    // Removed before anything is drawn, but after all were thrown, so "clear" does not change
    // where the remaining ones stand.
    std::erase_if(things, [&](auto& thing) {
        return (thing.first.x > clear.x && thing.first.y < clear.y) || isInRiver(thing.first);
    });
    std::sort(things.begin(), things.end(), [](auto& a, auto& b) { return a.first.y < b.first.y; });
    Colour leaf = mix(rgb(0x2f6e52), mood.near, 0.3);
    // From the top down, so nearer things cover further ones. Kind 0 is a hall, 1 to 3 are hills
    // and the rest pines, so pines have by far the most numbers.
    for (auto& [at, kind] : things) {
        if (kind == 0) {
            hall(c, at.x, at.y, 52, 1 + dice.below(2), mood, false);
        } else if (kind < 4) {
            double s = dice.real(45, 95);
            c.move(at.x - s, at.y)
                .curve(at.x - s * 0.4, at.y - s * 0.3, at.x - s * 0.3, at.y - s * 1.2, at.x, at.y - s * 1.2)
                .curve(at.x + s * 0.35, at.y - s * 1.1, at.x + s * 0.4, at.y - s * 0.2, at.x + s, at.y)
                .close();
            // The foot fades to nothing, and the hill grows out of the ground without a lower
            // edge.
            c.fill(Paint({0, at.y - s * 1.2}, {0, at.y},
                         {mix(mood.near, tone::mint, 0.3), mix(mood.near, grass, 0.5), grass.alpha(0)}));
        } else
            pine(c, at.x, at.y, dice.real(26, 52), leaf);
    }
    for (int i = 0; i < int(w * h / 160000); ++i) {
        const Point at{w * dice.real(0, 1), h * dice.real(0, 1)};
        const double size = dice.real(50, 100);
        // A cloud reaches 1.5 sizes to the right; the factor 2 leaves some room before the texts.
        if (at.x + size * 2 < clear.x || at.y > clear.y) cloudBand(c, at.x, at.y, size, mood.light.alpha(0.45));
    }
    // Last of all, so that neither hills nor clouds hide a town or its name.
    towns(c, order, mood);
});

// maze MOOD: the eight trigrams laid out in stone over a country, behind a wall with one gate
static Motif maze("maze", [](Canvas& c, const Order& order) {
    // Draws the whole country first with the same order, so "towns" and "clear" work here as well.
    // The maze is then painted over it.
    Motif::find("land")(c, order);
    const Mood mood = moodOf(order.word(0, "dusk"));
    const double w = c.width, h = c.height, x = w / 2;
    const Colour stone = mix(rgb(0xd8cfae), mood.near, 0.15), joint = mix(stone, tone::ink, 0.55);

    c.push();
    c.shift(x, h * 0.37);
    // Circles become flat ellipses: the outer ring of 600 is 534 wide and 198 high to each side of
    // its middle.
    c.scale(0.89, 0.33);  // lies on the ground
    c.circle(0, 0, 600).fill(mix(mix(stone, rgb(0x7fae86), 0.55), mood.near, 0.25));
    // Each ring is a broad dark line under a narrower light one, which leaves a dark joint 4.5
    // wide on both sides.
    for (double r : {600., 470., 190.}) {
        c.circle(0, 0, r).stroke(joint.alpha(0.5), 26);
        c.circle(0, 0, r).stroke(stone, 17);
    }
    for (int i = 0; i < 8; ++i) {
        c.push();
        c.turn(i * pi / 4);
        for (int k = 0; k < 3; ++k) {
            // The lines lie between the rings of 190 and 470, the first one outermost. Whole and
            // broken lines follow the bits of i, as on the terrace of fire.
            const double y = -375 + 46 * k;
            if (i >> k & 1)
                c.move(-95, y).line(95, y);
            else
                c.move(-95, y).line(-22, y).move(22, y).line(95, y);
        }
        c.stroke(stone, 20);
        c.pop();
    }
    drawSign(c, "trigram", 0, 0, 150, {stone, mix(mood.near, tone::ink, 0.3), joint});
    c.pop();

    const double top = h * 0.72;
    const Colour wall = mix(tone::grey, mood.near, 0.35);
    // Battlements 38 wide with gaps of 24. They reach 4 below the top of the wall, which is drawn
    // afterwards and covers their lower edges.
    for (double at = 8; at < w; at += 62) c.rect(at, top - 26, 38, 30).both(wall, tone::ink, 2);
    c.rect(-4, top, w + 8, h - top + 4)
        .both(Paint({0, top}, {0, h}, {mix(wall, tone::white, 0.12), mix(wall, tone::ink, 0.45)}), tone::ink, 3);
    for (int row = 1; row * 36 < h - top; ++row) {
        const double y = top + row * 36;
        c.move(0, y).line(w, y);
        // Joints of one course of stones. Every other row starts at 50 instead of 0, so that the
        // joints do not stand above each other.
        for (double at = row % 2 * 50; at < w; at += 100) c.move(at, y - 36).line(at, y);
    }
    c.stroke(tone::ink.alpha(0.16), 2);
    hall(c, x, top + 12, 150, 2, mood, true);
    // The gateway comes after the hall and the joints and cuts through both. Its sides run down to
    // the edge of the picture.
    c.move(x - 120, h)
        .line(x - 120, top + 78)
        .curve(x - 120, top + 8, x + 120, top + 8, x + 120, top + 78)
        .line(x + 120, h)
        .close();
    c.both(Paint({0, top}, {0, h}, {tone::ink, mix(mood.near, tone::ink, 0.2)}), mix(wall, tone::white, 0.3), 9);
});

// house FLOORS [MOOD]: one building on clear ground
static Motif house("house", [](Canvas& c, const Order& order) {
    Mood mood = moodOf(order.word(1, "day"));
    // A word that is not a number makes std::stoi throw, and no picture is drawn.
    int floors = std::stoi(order.word(0, "1"));
    // The largest size that fits both ways. The lowest roof is about 1.8 units wide; one floor
    // with its spike is 0.82 high and gets 0.85, two are 1.33 and get 1.35.
    double size = std::min(c.width / 1.85, c.height / (0.35 + 0.5 * floors));
    hall(c, c.width / 2, c.height - 3, size, floors, mood, true);
});

// rock [MOOD]: one floating island
static Motif rock("rock", [](Canvas& c, const Order& order) {
    Dice dice(order.seed);
    // The rock is two sizes wide and hangs 1.1 below its middle, so these divisors leave room at
    // the sides and for the hall above.
    island(c, dice, c.width / 2, c.height * 0.52, std::min(c.width / 2.5, c.height / 2.3), moodOf(order.word(0, "day")),
           false);
});

// clouds: a bank of clouds that drifts past
static Motif clouds("clouds", [](Canvas& c, const Order& order) {
    Dice dice(order.seed);
    Colour colour = tone::named(order.word(0, "white"));
    for (int i = 0; i < 7; ++i)
        cloudBand(c, c.width * dice.real(0.25, 0.75), c.height * dice.real(0.35, 0.7), c.height * dice.real(0.22, 0.34),
                  colour.alpha(0.35));
});

// vignette MOOD [SIGN] [halls=N] [name=TEXT]: a small scene in a thin frame, with the sign in front and the name along
// its foot
static Motif vignette("vignette", [](Canvas& c, const Order& order) {
    // The copy keeps the seed and the size, but its words and options are replaced, so "name" and
    // the sign do not reach the scene. Only "halls" is handed on, and it is 1 when missing.
    Order view = order;
    view.words = {order.word(0, "day")};
    view.options = {{"halls", order.option("halls", "1")}};
    Motif::find("scene")(c, view);
    if (!order.word(1).empty()) {
        double r = std::min(c.width, c.height) * 0.27;
        // A dark glow, wider than the sign, so that it stands out from any landscape.
        c.circle(c.width / 2, c.height / 2, r * 1.35)
            .fill(Paint::glow({c.width / 2, c.height / 2}, r * 1.35,
                              {tone::ink.alpha(0.65), tone::ink.alpha(0.4), tone::ink.alpha(0)}));
        drawSign(c, order.word(1), c.width / 2, c.height / 2, r);
    }
    drawFootName(c, order.option("name"));
    c.rect(1.5, 1.5, c.width - 3, c.height - 3).stroke(tone::ink, 3);
    c.rect(3, 3, c.width - 6, c.height - 6).stroke(tone::gold.alpha(0.9), 1.5);
});

// item SIGN COLOUR [accent=COLOUR]: the picture of an item, on a ground of its quality
static Motif item("item", [](Canvas& c, const Order& order) {
    double w = c.width, h = c.height;
    Colour base = tone::named(order.word(1, "jade"));
    c.rect(0, 0, w, h)
        .fill(Paint::glow({w / 2, h * 0.45}, w * 0.75,
                          {mix(base, tone::paper, 0.4), mix(base, tone::ink, 0.35), mix(base, tone::ink, 0.78)}));
    for (double r : {0.44, 0.36}) c.circle(w / 2, h / 2, w * r).stroke(tone::white.alpha(0.09), 1.5);
    // Without "accent" the sign takes the colour of its ground, which is also what the second word
    // names.
    SignColours colours{tone::named(order.option("main", "bright")),
                        tone::named(order.option("accent", order.word(1, "jade"))), tone::ink};
    // A speck that nobody sees. It stays, so that the pictures do not change.
    c.push();
    c.shift(w / 2, h / 2 + 2.5);
    c.circle(0, h * 0.3, 1).fill(tone::black.alpha(0.01));
    c.pop();
    drawSign(c, order.word(0, "question"), w / 2, h / 2, w * order.number("size", 0.36), colours);
    c.rect(1, 1, w - 2, h - 2).stroke(tone::ink.alpha(0.7), 2);
});

// platform: a round stone to stand on
static Motif platform("platform", [](Canvas& c, const Order&) {
    c.push();
    c.shift(c.width / 2, c.height * 0.45);
    // From here the stone is a circle of radius 1, flattened to the canvas; the 2 keeps its
    // outline inside the picture.
    c.scale(c.width / 2 - 2, c.height * 0.36);
    // The lower circle and the band above it form the side of the stone. The upper face comes
    // after them and covers the top of the band.
    c.circle(0, 0.32, 0.98).fill(mix(tone::grey, tone::ink, 0.65));
    c.rect(-0.98, 0, 1.96, 0.32).fill(mix(tone::grey, tone::ink, 0.6));
    c.circle(0, 0, 0.98).both(Paint({0, -1}, {0, 1}, {rgb(0xb8c8ba), rgb(0x71897f)}), tone::ink, 0.02);
    for (double r : {0.8, 0.72}) c.circle(0, 0, r).stroke(tone::gold.alpha(0.8), 0.022);
    c.pop();
});

// tower: one storey of the great tower, made to be stacked: a roof, lit lattices below its eaves, and the rail of a
// gallery
static Motif tower("tower", [](Canvas& c, const Order&) {
    double w = c.width, h = c.height;
    const Colour roof = tone::deep, wall = rgb(0x24384a), wood = rgb(0x6e3a30);
    // Built from the back to the front: wall, lattices, columns, gallery, roof. The wall goes down
    // to the lower edge without a border, so that a storey can stand on the next.
    c.rect(w * 0.16, h * 0.3, w * 0.68, h * 0.7)
        .fill(Paint({w * 0.16, 0}, {w * 0.84, 0}, {mix(wall, tone::ink, 0.6), wall, mix(wall, tone::ink, 0.6)}));
    for (int i = 0; i < 4; ++i) {  // lattices
        // The windows take 0.215 to 0.335 of the width and then every 0.15 further. The five
        // columns stand in the gaps, the first from 0.19 to 0.21.
        const double x = w * (0.215 + 0.15 * i), y = h * 0.46, wide = w * 0.12, high = h * 0.23;
        c.rect(x, y, wide, high).both(Paint({0, y}, {0, y + high}, {rgb(0xe8c078), rgb(0xa8703c)}), tone::ink, 3);
        for (int k = 1; k < 4; ++k)
            c.move(x + wide * k / 4, y)
                .line(x + wide * k / 4, y + high)
                .move(x, y + high * k / 4)
                .line(x + wide, y + high * k / 4);
        c.stroke(mix(wood, tone::ink, 0.4), 2);
    }
    for (int i = 0; i < 5; ++i)  // columns
        c.rect(w * (0.19 + 0.15 * i), h * 0.4, w * 0.02, h * 0.6).both(wood, tone::ink, 1.5);
    const double top = h * 0.79, foot = h * 0.97;
    c.rect(w * 0.1, top, w * 0.8, foot - top).fill(tone::ink.alpha(0.55));
    for (int i = 0; i <= 24; ++i) c.move(w * (0.1 + 0.8 * i / 24), top).line(w * (0.1 + 0.8 * i / 24), foot);
    c.stroke(mix(tone::bronze, tone::ink, 0.25), 4);
    for (double y : {top, top + h * 0.05, foot})
        c.rect(w * 0.09, y - 3, w * 0.82, 6).both(tone::bronze, tone::ink, 1.5);
    // The roof comes last, and its eaves at 0.42 of the height hide the upper ends of wall and
    // columns.
    c.move(2, h * 0.34)
        .curve(w * 0.14, h * 0.36, w * 0.2, h * 0.06, w * 0.26, 2)
        .line(w * 0.74, 2)
        .curve(w * 0.8, h * 0.06, w * 0.86, h * 0.36, w - 2, h * 0.34)
        .line(w * 0.96, h * 0.42)
        .line(w * 0.04, h * 0.42)
        .close();
    c.both(Paint({0, 0}, {0, h * 0.42}, {mix(roof, tone::mint, 0.3), roof, mix(roof, tone::ink, 0.5)}), tone::ink, 2);
    for (int i = 1; i < 14; ++i)
        c.move(w * (0.26 + 0.48 * i / 14), 4)
            .line(w * (0.04 + 0.92 * i / 14), h * 0.4)
            .stroke(tone::ink.alpha(0.3), 1.5);
    c.move(4, h * 0.35).line(w - 4, h * 0.35).stroke(tone::gold.alpha(0.8), 2.5);
});

// cauldron: a panel on which the great bronze vessel stands over its fire, with a free place on its belly
static Motif cauldron("cauldron", [](Canvas& c, const Order& order) {
    Motif::find("panel")(c, order);
    const Colour dark = rgb(0x3a2a1c), bronze = rgb(0x8c6a38), light = rgb(0xd2a95e);
    // One gradient for legs and belly, in coordinates around the middle of the vessel, so the
    // light falls on both as on one piece of metal.
    const Paint metal({-240, 0}, {240, 0}, {dark, bronze, light, bronze, mix(bronze, dark, 0.5), dark});
    c.push();
    // The middle follows the width of the canvas, but all sizes and heights below are fixed, so
    // the panel needs more than 580 in height to show the whole fire.
    c.shift(0.515 * c.width, 0);
    c.circle(0, 500, 300).fill(Paint::glow({0, 500}, 300, {rgb(0xff9a3c, 0.4), rgb(0xd8602c, 0.16), rgb(0xd8602c, 0)}));
    c.ellipse(0, 562, 285, 16).fill(tone::ink.alpha(0.6));
    for (double side : {-1., 1.}) {  // steam
        for (double x : {30., 90., 150.})
            c.move(side * x, 170)
                .curve(side * (x + 45), 130, side * (x - 35), 95, side * (x + 10), 45)
                .stroke(tone::white.alpha(0.07), 16);
        // Drawn twice, 26 and 20 wide, which leaves a dark outline of 3 on each side. The belly
        // covers the lower parts later.
        c.round(side * 175 - 38, 92, 76, 130, 30).stroke(tone::ink, 26);  // handles
        c.round(side * 175 - 38, 92, 76, 130, 30).stroke(Paint({0, 90}, {0, 210}, {light, bronze, dark}), 20);
    }
    // The sine makes the flames uneven without dice, so they look the same for every seed. The
    // heights lie between 62 and 96, and the brighter row in front is lower.
    for (int i = 0; i < 15; ++i)
        tongue(c, -168 + 24 * i, 560, 62 + 34 * std::abs(std::sin(i * 2.1)), rgb(i % 2 ? 0xe0662c : 0xc8452a));
    for (int i = 0; i < 12; ++i) tongue(c, -165 + 30 * i, 560, 34 + 16 * std::abs(std::sin(i * 1.7)), rgb(0xffc65c));
    for (double side : {-1., 1.}) {  // legs
        c.move(side * 205, 385)
            .curve(side * 240, 450, side * 205, 500, side * 232, 566)
            .line(side * 180, 566)
            .curve(side * 172, 500, side * 165, 460, side * 120, 430)
            .close()
            .both(metal, tone::ink, 4);
    }
    // The belly comes after flames, handles and legs and hides where they meet it.
    c.move(-232, 205)
        .curve(-262, 330, -215, 468, 0, 468)
        .curve(215, 468, 262, 330, 232, 205)
        .close()
        .both(metal, tone::ink, 5);
    for (double y : {252., 300.}) {  // a band of meanders between two rules
        const double wide = y < 280 ? 236 : 234;
        c.move(-wide, y).curve(-120, y + 22, 120, y + 22, wide, y).stroke(mix(dark, tone::ink, 0.3), 4);
        c.move(-wide, y + 3).curve(-120, y + 25, 120, y + 25, wide, y + 3).stroke(light.alpha(0.7), 1.5);
    }
    for (int i = -5; i <= 5; ++i) {
        // The pattern sinks towards the middle like the rules around it: y is 293 at x = 0 and
        // about 281 at x = 200.
        const double x = i * 40, y = 276 + 17 * (1 - x * x / 56000);
        c.move(x - 15, y + 12)
            .line(x - 15, y - 12)
            .line(x + 13, y - 12)
            .line(x + 13, y + 7)
            .line(x - 5, y + 7)
            .line(x - 5, y - 3);
        c.line(x + 4, y - 3).stroke(mix(dark, tone::ink, 0.2), 3.5);
    }
    c.ellipse(0, 205, 240, 30)
        .both(Paint({-240, 0}, {240, 0}, {bronze, light, tone::bright, light, bronze}), tone::ink, 5);
    c.ellipse(0, 203, 212, 19).both(Paint::glow({0, 205}, 210, {rgb(0xffb050), rgb(0x8a3a1c), dark}), tone::ink, 3);
    c.circle(0, 362, 92).both(Paint::glow({0, 362}, 92, {mix(bronze, dark, 0.4), dark}), light, 3);
    c.pop();
});

// marker SIGN COLOUR: something that stands on a map
static Motif marker("marker", [](Canvas& c, const Order& order) {
    c.push();
    c.shift(c.width / 2, c.height * 0.9);
    // A circle pressed flat makes the shadow at the foot. It is drawn first, so the sign stands on
    // it.
    c.scale(c.width * 0.42, c.height * 0.07);
    c.circle(0, 0, 1).fill(
        Paint::glow({0, 0}, 1, {tone::black.alpha(0.5), tone::black.alpha(0.3), tone::black.alpha(0)}));
    c.pop();
    drawSign(c, order.word(0), c.width / 2, c.height * 0.48, std::min(c.width, c.height) * 0.45,
             {tone::bright, tone::named(order.word(1, "red")), tone::ink});
});

// floor: the squares of a line-up, seen at the slant of the battle
static Motif floorGrid("floor", [](Canvas& c, const Order& order) {
    // The terrace gets a copy with its own mood and edge, because the words of this order are
    // cells and no mood.
    Order view = order;
    view.words = {"dusk"};
    view.options = {{"edge", "0.12"}};
    Motif::find("terrace")(c, view);
    c.rect(0, 0, c.width, c.height).fill(tone::ink.alpha(0.35));
    // Its words are the cells that the formation opens, marked where the editor has them.
    for (const std::string& word : order.words) {
        // Five columns to a row: cell 7 is row 1, column 2 and lies at (218, 154). Columns run up
        // to the right and rows down to the right. The numbers are fixed and must match the
        // editor.
        const int row = std::stoi(word) / 5, column = std::stoi(word) % 5;
        const double x = 126 * row + 130 * column - 168, y = 232 + 70 * row - 74 * column;
        c.ellipse(x, y, 52, 26).fill(tone::gold.alpha(0.25));
        c.ellipse(x, y, 52, 26).stroke(tone::gold, 2);
    }
    c.rect(2, 2, c.width - 4, c.height - 4).stroke(tone::gold, 2);
});

// starry COLOUR: a deep sky with lines between its stars
static Motif starry("starry", [](Canvas& c, const Order& order) {
    Colour colour = tone::named(order.word(0));
    Dice dice(order.seed);
    c.round(0, 0, c.width, c.height, 8)
        .fill(Paint::glow({c.width / 2, c.height / 2}, c.width * 0.62,
                          {mix(colour, tone::ink, 0.45), mix(colour, tone::ink, 0.75), rgb(0x06121a)}));
    // The lines form one chain: each starts where the one before ended, and the first at the left
    // edge, halfway down.
    Point last{c.width * 0.1, c.height * 0.5};
    for (int i = 0; i < 90; ++i)
        c.circle(c.width * dice.real(0.02, 0.98), c.height * dice.real(0.02, 0.98), dice.real(0.5, 1.8))
            .fill(tone::white.alpha(dice.real(0.3, 0.9)));
    for (int i = 0; i < 12; ++i) {
        Point next{c.width * dice.real(0.08, 0.92), c.height * dice.real(0.08, 0.92)};
        c.move(last.x, last.y).line(next.x, next.y).stroke(mix(colour, tone::white, 0.5).alpha(0.18), 1.2);
        last = next;
    }
    c.round(2, 2, c.width - 4, c.height - 4, 8).stroke(tone::gold.alpha(0.8), 2);
});

// array COLOUR: the magic circle of a forge, ground of the pages that change equipment
static Motif array("array", [](Canvas& c, const Order& order) {
    Colour colour = tone::named(order.word(0));
    // Measured by the shorter side, so the circle fits on any canvas; 0.44 leaves a margin.
    double w = c.width, h = c.height, r = std::min(w, h) * 0.44;
    c.rect(0, 0, w, h)
        .fill(Paint::glow({w / 2, h / 2}, w * 0.6, {mix(colour, tone::night, 0.6), tone::night, tone::ink}));
    for (double part : {1.0, 0.93, 0.62, 0.36})
        c.circle(w / 2, h / 2, r * part).stroke(mix(colour, tone::bright, 0.5).alpha(0.5), part == 1.0 ? 3 : 1.5);
    c.star(w / 2, h / 2, r * 0.92, r * 0.53, 6).stroke(mix(colour, tone::bright, 0.4).alpha(0.35), 1.5);
    for (int i = 0; i < 8; ++i) {  // the eight trigrams
        c.push();
        c.shift(w / 2, h / 2);
        c.turn(i * pi / 4);
        for (int k = 0; k < 3; ++k) {
            // The lines lie between the rings at 0.62 and 0.93 of the radius. Here the first one
            // is the innermost, as the distance grows with k.
            double y = -r * (0.69 + 0.07 * k);
            if (i >> k & 1)
                c.move(-r * 0.09, y).line(r * 0.09, y);
            else
                c.move(-r * 0.09, y).line(-r * 0.02, y).move(r * 0.02, y).line(r * 0.09, y);
        }
        c.stroke(tone::gold.alpha(0.6), 3);
        c.pop();
    }
    c.rect(1.5, 1.5, w - 3, h - 3).stroke(tone::gold.alpha(0.7), 2);
});

// spirit NAME COLOUR SIGN: one of the beasts of the four directions
static Motif spirit("spirit", [](Canvas& c, const Order& order) {
    Colour colour = tone::named(order.word(1));
    double w = c.width, h = c.height;
    c.rect(0, 0, w, h)
        .fill(Paint::glow({w / 2, h * 0.42}, h * 0.62,
                          {mix(colour, tone::paper, 0.5), mix(colour, tone::ink, 0.3), mix(colour, tone::ink, 0.8)}));
    // The two rings have 0.43 and 0.36 of the width as radius and so enclose the sign, which has
    // 0.26.
    for (double part : {0.36, 0.3}) c.circle(w / 2, h * 0.42, w * part * 1.2).stroke(tone::bright.alpha(0.5), 2);
    drawSign(c, order.word(2), w / 2, h * 0.42, w * 0.26, {tone::bright, mix(colour, tone::white, 0.2), tone::ink});
    c.text(order.word(0), w / 2, h * 0.84, w * 0.22, Paint({0, h * 0.76}, {0, h * 0.92}, {tone::bright, tone::gold}),
           tone::ink, 3);
    c.rect(2, 2, w - 4, h - 4).stroke(tone::gold, 3);
});

// peakname NAME: a mountain of the clan war with its name, and room below for a count
static Motif peakName("peakname", [](Canvas& c, const Order& order) {
    // No ground is painted, so whatever lies below the picture shows around the mountain and the
    // name.
    drawSign(c, "mountain", c.width / 2, c.height * 0.3, c.height * 0.3, {tone::white, tone::jade, tone::ink});
    double size = c.height * 0.28;
    c.text(order.word(0), c.width / 2, c.height * 0.58, size, tone::bright, tone::ink, 2.5);
});

// crane: a bird that crosses the sky, once
static Motif crane("crane", [](Canvas& c, const Order& order) {
    // Progress moves the bird and the frame's index moves its wings. At 0.9 for each frame a beat
    // takes about seven frames, however many the flight has.
    double t = order.progress(), flap = std::sin(order.index * 0.9);
    c.push();
    // Flies from 0.11 to 0.89 of the width and rises from 0.65 to 0.3 of the height. The bird
    // itself has a fixed scale of 22.
    c.shift(c.width * (0.11 + 0.78 * t), c.height * (0.65 - 0.35 * t));
    c.scale(22, 22);
    for (double side : {-1.0, 1.0})
        c.move(0, 0)
            .curve(side * 0.5, -0.9 * flap - 0.2, side * 1.1, -1.1 * flap, side * 1.6, -0.7 * flap + 0.1)
            .curve(side * 1.0, -0.3 * flap, side * 0.5, 0.1, 0, 0.25)
            .both(tone::white, tone::ink, 0.06);
    c.move(-0.9, 0.25)
        .curve(-0.3, -0.1, 0.4, -0.1, 1.3, -0.25)
        .curve(0.6, 0.3, -0.2, 0.4, -0.9, 0.25)
        .both(tone::white, tone::ink, 0.06);
    c.circle(1.3, -0.28, 0.11).fill(tone::red);
    c.pop();
});
