// Heads, busts and whole figures. One look is drawn by one set of rules, whatever its size.
#include "Canvas.h"
#include "Order.h"
#include "Signs.h"

#include <algorithm>
#include <cmath>
#include <map>
#include <numbers>

using std::numbers::pi;

namespace {
struct Look {
    std::string kind;  // man, woman, monk, elder, demon, beast
    Colour robe, trim, hair, skin;
    int style = 0;
    std::string weapon;
    bool back = false;
    double head = 0.135;  // radius, as a part of the height
};

// How a figure holds itself; angles in radians, 0 hangs down, positive swings forward.
struct Pose {
    double lean = 0, bob = 0, step = 0, front = 0.25, behind = -0.15, weapon = 0.4, sway = 0, kneel = 0;
};
}  // namespace

// The order of the throws decides the look, so a throw added in the middle changes what existing
// names look like. The robe and skin options replace a value after its throw and leave the rest
// unmoved. Hair throws nothing for elders, demons and beasts, so a change of kind can shift style
// and weapon.
static Look lookOf(const Order& order) {
    Dice dice(order.seed * 31 + 7);
    // Man and woman stand in the list twice and so come twice as often as monk or elder. Demons
    // and beasts are not in it and appear just when the kind option asks for them.
    static const std::vector<std::string> kinds{"man", "woman", "man", "woman", "monk", "elder"};
    static const std::vector<Colour> robes{rgb(0x2f7a6b), rgb(0x3b5f94), rgb(0x8d3b35), rgb(0xe8e2d2),
                                           rgb(0x6a4a86), rgb(0x35404a), rgb(0xb98a3c), rgb(0x57875a)};
    Look look;
    look.kind = order.option("kind", kinds[size_t(dice.below(int(kinds.size())))]);
    look.robe = robes[size_t(dice.below(int(robes.size())))];
    if (order.options.count("robe")) look.robe = tone::named(order.option("robe"));
    look.trim = look.robe.r + look.robe.g + look.robe.b > 2.2 ? tone::jade : rgb(0xf2e3bd);
    bool fiend = look.kind == "demon" || look.kind == "beast";
    static const std::vector<Colour> skins{rgb(0xf6dac0), rgb(0xf0cdae), rgb(0xfae4d2)},
        pelts{rgb(0xb8624c), rgb(0x6f9a86), rgb(0x8b79a8), rgb(0xa8895c)};
    look.skin = fiend ? pelts[size_t(dice.below(4))] : skins[size_t(dice.below(3))];
    if (order.options.count("skin")) look.skin = tone::named(order.option("skin"));
    look.hair = look.kind == "elder" ? rgb(0xe6e6e0)
                : fiend              ? rgb(0x3a1f24)
                        : std::vector<Colour>{rgb(0x1c2226), rgb(0x2b2320), rgb(0x33302f)}[size_t(dice.below(3))];
    look.style = dice.below(3);
    static const std::vector<std::string> weapons{"sword", "staff", "fan"};
    // A name that drawWeapon has no branch for is not an error: the hand stays empty, which the
    // rider uses with "none".
    look.weapon = order.option("weapon", fiend ? "club" : weapons[size_t(dice.below(3))]);
    look.back = order.option("back") == "1";
    look.head = order.number("head", 0.135);
    return look;
}

// The hair that falls behind the face and the shoulders, or over them when the figure is seen from behind.
static void drawHairBehind(Canvas& c, const Look& look, bool large) {
    if (look.kind == "monk" || look.kind == "beast") return;
    Colour line = mix(look.hair, tone::ink, 0.5), dark = mix(look.hair, tone::ink, 0.2);
    // Widths here are parts of the head's radius, so a line shrinks with its head. Small heads get
    // the thicker one to make up for it.
    double edge = large ? 0.045 : 0.07;
    if (look.kind == "woman") {
        c.push();
        if (look.back) c.scale(0.86, 0.95);
        c.move(-0.95, -0.3).curve(-1.35, 0.7, -1.3, 1.7, -1.0, 2.6).curve(-0.7, 2.2, -0.4, 2.5, -0.1, 2.3);
        c.curve(0.3, 2.5, 0.7, 2.2, 0.85, 2.5).curve(1.15, 1.6, 1.2, 0.6, 0.98, -0.3).close().both(dark, line, edge);
        if (look.back) {
            for (double x : {-0.55, 0.0, 0.5})
                c.move(x, 0.4)
                    .curve(x * 1.1, 1.0, x * 1.2, 1.6, x * 1.1, 2.1)
                    .stroke(mix(look.hair, tone::white, 0.22), edge);
            c.round(-0.8, 1.25, 1.55, 0.2, 0.08).both(look.trim, line, edge);
        }
        c.pop();
        return;
    }
    double low = look.style == 2 ? 1.9 : 1.15, wide = look.back ? 0.85 : 0.95;
    c.move(-wide, -0.3).curve(-1.1, 0.4, -1.0, low * 0.8, -0.75, low).line(-0.45, low * 0.8).line(0.35, low * 0.8);
    c.line(0.65, low).curve(0.95, low * 0.7, 1.0, 0.4, wide, -0.3).close().both(dark, line, edge);
}

// A head around (0, 0) with the radius 1, looking a little to the right.
static void drawHead(Canvas& c, const Look& look, bool large) {
    Colour line = mix(look.hair, tone::ink, 0.5), shadow = mix(look.skin, rgb(0x9c5a44), 0.35);
    double edge = large ? 0.045 : 0.07;
    bool woman = look.kind == "woman", bald = look.kind == "monk" || look.kind == "beast";

    // Ears and horns are painted before the face, so that it covers their roots. The front hair
    // and the knot come after it, because they lie over the forehead.
    if (look.kind == "beast") {
        for (double side : {-1.0, 1.0})
            c.move(side * 0.3, -0.75)
                .line(side * 0.95, -1.35)
                .line(side * 0.95, -0.35)
                .close()
                .both(look.skin, line, edge);
    }
    if (look.kind == "demon") {
        for (double side : {-1.0, 1.0})
            c.move(side * 0.35, -0.7)
                .curve(side * 0.6, -1.0, side * 0.75, -1.3, side * 0.55, -1.65)
                .curve(side * 1.1, -1.35, side * 1.05, -0.8, side * 0.75, -0.5)
                .close()
                .both(rgb(0xe9dcbc), line, edge);
    }
    c.move(-0.86, -0.25)
        .curve(-0.9, 0.55, -0.45, 0.98, 0.06, 1.0)
        .curve(0.55, 0.98, 0.92, 0.55, 0.88, -0.25)
        .curve(0.85, -1.1, -0.85, -1.1, -0.86, -0.25)
        .close();
    c.both(Paint::glow({0.25, -0.1}, 1.5, {mix(look.skin, tone::white, 0.35), look.skin, shadow}), line, edge);

    if (look.back) {
        // Seen from behind, monks and beasts have neither hair nor knot to add, so the head is
        // finished here.
        if (bald) return;
        c.circle(0, -0.1, 0.98)
            .both(Paint({0, -1}, {0, 1}, {mix(look.hair, tone::white, 0.18), look.hair}), line, edge);
    } else {
        // Moving the features 0.12 to the right is what makes the head look that way. The eyes
        // land at -0.26 and 0.5, and the farther one is a little narrower.
        double x = 0.12;
        for (double side : {-1.0, 1.0}) {
            double ex = x + side * 0.38, wide = side > 0 ? 0.13 : 0.145;
            if (large) {
                c.move(ex - wide * 1.5, 0.12)
                    .curve(ex - wide, -0.14, ex + wide, -0.14, ex + wide * 1.5, 0.08)
                    .curve(ex + wide * 0.6, 0.26, ex - wide * 0.6, 0.26, ex - wide * 1.5, 0.12)
                    .fill(tone::white);
                c.ellipse(ex + 0.02, 0.07, wide * 0.8, 0.145)
                    .fill(look.kind == "demon" ? rgb(0xb03020) : rgb(0x2a2220));
                c.circle(ex + 0.06, 0.01, 0.045).fill(tone::white);
                c.move(ex - wide * 1.6, 0.1)
                    .curve(ex - wide, -0.18, ex + wide, -0.18, ex + wide * 1.7, 0.03)
                    .stroke(line, woman ? 0.075 : 0.06);
            } else
                c.ellipse(ex, 0.08, 0.1, 0.17).fill(look.kind == "demon" ? rgb(0xa02a1c) : tone::ink);
            // The brows slant against each other, and one of them is raised.
            double tilt = look.kind == "demon" || look.kind == "beast" ? 0.12 : woman ? -0.02 : 0.04;
            // rise takes the sign of its side. For a demon, with tilt 0.12, the left brow runs
            // from y = -0.12 down to 0 and the right one from -0.36 up to -0.48: both are low at
            // the inner end, and the right one sits higher.
            double rise = side * tilt;
            c.move(ex - 0.19, -0.24 - rise)
                .line(ex + 0.19, -0.24 - rise - rise)
                .stroke(look.kind == "elder" ? look.hair : line, woman ? 0.05 : 0.085);
        }
        if (large) c.move(x + 0.03, 0.15).line(x + 0.1, 0.38).line(x, 0.4).stroke(shadow, 0.045);
        c.move(x - 0.14, 0.62)
            .curve(x - 0.05, 0.69, x + 0.08, 0.69, x + 0.16, 0.6)
            .stroke(woman ? rgb(0xb8423c) : rgb(0x8c4a3c), woman ? 0.1 : 0.065);
        if (woman) {
            for (double side : {-0.48, 0.66}) c.ellipse(side, 0.42, 0.17, 0.1).fill(rgb(0xf08a7a, 0.4));
            c.star(x, -0.42, 0.11, 0.05, 4).fill(tone::red);
        }
        if (look.kind == "beast") {
            for (double side : {-0.16, 0.3})
                c.poly({{side, 0.62}, {side + 0.13, 0.62}, {side + 0.06, 0.86}}).fill(tone::white);
        }
        if (look.kind == "elder")
            c.move(-0.25, 0.66)
                .curve(-0.4, 1.2, -0.1, 1.7, 0.15, 2.0)
                .curve(0.35, 1.6, 0.6, 1.2, 0.48, 0.64)
                .curve(0.3, 0.8, 0, 0.8, -0.25, 0.66)
                .close()
                .both(look.hair, mix(look.hair, tone::grey, 0.6), edge);
        if (look.kind == "monk") {
            for (double dx : {-0.2, 0.0, 0.2}) c.circle(x + dx, -0.68, 0.05).fill(shadow);
            // A monk leaves here and a beast a few lines on, so neither reaches the hair, the knot
            // or the pin.
            return;
        }
        if (look.kind == "beast") {
            c.move(-0.5, -0.85).line(0, -0.45).line(0.55, -0.85).stroke(line, 0.14);
            return;
        }
        if (!woman) {  // combed up to the knot, with a strand at each temple
            c.move(-0.93, 0.28).curve(-1.1, -0.6, -0.7, -1.12, 0, -1.1).curve(0.7, -1.12, 1.1, -0.6, 0.96, 0.28);
            c.curve(0.9, 0, 0.86, -0.2, 0.78, -0.34).curve(0.6, -0.62, 0.4, -0.74, 0.1, -0.72);
            c.curve(-0.3, -0.72, -0.62, -0.56, -0.74, -0.3).curve(-0.82, -0.15, -0.86, 0, -0.93, 0.28).close();
            c.both(Paint({0, -1.1}, {0, 0.2}, {mix(look.hair, tone::white, 0.25), look.hair}), line, edge);
            for (double x : {-0.45, -0.1, 0.3})
                c.move(x * 1.2, -0.72)
                    .curve(x, -0.9, x * 0.6, -1.0, x * 0.3, -1.08)
                    .stroke(line.alpha(0.5), edge * 0.8);
            if (look.style == 1)  // a loose strand
                c.move(-0.1, -0.74).curve(-0.35, -0.5, -0.45, -0.3, -0.42, -0.05).stroke(look.hair, 0.09);
        } else {  // parted in three ways
            // The hairline rises to its parting at part + 0.1, so styles 0, 1 and 2 put it at
            // 0.25, -0.25 and 0.6.
            double part = look.style == 0 ? 0.15 : look.style == 1 ? -0.35 : 0.5;
            c.move(-0.95, 0.3).curve(-1.15, -0.6, -0.7, -1.12, 0, -1.1).curve(0.7, -1.12, 1.15, -0.6, 0.97, 0.3);
            c.curve(0.9, -0.1, 0.8, -0.35, part + 0.1, -0.62).curve(-0.2 + part, -0.4, -0.75, -0.3, -0.95, 0.3).close();
            c.both(Paint({0, -1.1}, {0, 0.2}, {mix(look.hair, tone::white, 0.22), look.hair}), line, edge);
        }
    }
    // This part also runs for the back view, which is why buns, knot and band stand outside the
    // branch for the face.
    if (woman) {
        for (double side : {-0.55, 0.55}) c.circle(side, -1.0, 0.34).both(look.hair, line, edge);
        c.move(-0.95, -1.05).line(-0.3, -0.8).stroke(tone::gold, 0.09);
        c.star(-0.98, -1.06, 0.2, 0.1, 5).both(tone::rose, line, edge * 0.7);
    } else if (!bald) {
        c.ellipse(0, -1.22, 0.3, 0.33).both(look.hair, line, edge);
        c.round(-0.33, -1.1, 0.66, 0.17, 0.07)
            .both(look.style == 1 ? tone::gold : mix(look.robe, tone::mint, 0.4), line, edge * 0.8);
        if (look.kind != "demon") c.move(-0.55, -1.2).line(0.55, -1.26).stroke(tone::gold, 0.07);
    }
}

static void drawWeapon(Canvas& c, const Look& look) {  // the hand is at (0, 0), the weapon points up
    if (look.weapon == "staff") {
        c.move(0, 0.28).line(0, -0.42).stroke(tone::ink, 0.04);
        c.move(0, 0.28).line(0, -0.42).stroke(tone::bronze, 0.024);
        c.circle(0, -0.45, 0.055)
            .both(Paint::glow({0, -0.46}, 0.07, {tone::white, tone::mint, tone::jade}), tone::ink, 0.01);
    } else if (look.weapon == "fan") {
        c.arc(0, 0, 0.2, -pi * 0.82, -pi * 0.18).line(0, 0).close().both(tone::paper, tone::ink, 0.012);
        c.arc(0, 0, 0.15, -pi * 0.8, -pi * 0.2).stroke(look.robe, 0.03);
    } else if (look.weapon == "club") {
        c.poly({{-0.02, 0.1}, {0.02, 0.1}, {0.065, -0.4}, {-0.065, -0.4}}).both(rgb(0x6b4a2c), tone::ink, 0.012);
        for (double y : {-0.18, -0.28, -0.37}) c.circle(-0.035, y, 0.014).circle(0.035, y, 0.014).fill(tone::grey);
    } else if (look.weapon == "sword") {
        c.poly({{-0.022, -0.05}, {-0.02, -0.5}, {0, -0.56}, {0.02, -0.5}, {0.022, -0.05}})
            .both(Paint({-0.02, 0}, {0.02, 0}, {tone::white, rgb(0xa8c8c8)}), tone::ink, 0.012);
        c.move(-0.06, -0.05).line(0.06, -0.05).stroke(tone::gold, 0.03);
        c.move(0, -0.03).line(0, 0.08).stroke(tone::red, 0.026);
    }
}

// The arm starts at the shoulder, which is the origin; its hand holds the weapon when there is one.
static void drawArm(Canvas& c, const Look& look, double angle, bool behind, double weapon, bool armed) {
    Colour cloth = behind ? mix(look.robe, tone::ink, 0.35) : mix(look.robe, tone::white, 0.06),
           line = mix(look.robe, tone::ink, 0.75);
    c.push();
    // The arm is drawn hanging down. The minus sign makes a positive angle swing the hand to the
    // right, which is forward for a figure.
    c.turn(-angle);
    c.push();
    c.shift(0, 0.245);
    if (armed) {
        c.push();
        // Adding angle undoes the turn of the arm, so the weapon is measured from the upright of
        // the body: with angle 0.9 and weapon 0.2 the blade leans 0.2 to the right, wherever the
        // arm is.
        c.turn(angle + weapon);
        drawWeapon(c, look);
        c.pop();
    }
    // The hand is painted over the grip, and the sleeve after it over the wrist.
    c.circle(0, 0, 0.03).both(look.skin, line, 0.01);
    c.pop();
    c.move(-0.045, -0.02)
        .curve(-0.075, 0.1, -0.085, 0.16, -0.1, 0.235)
        .curve(-0.04, 0.26, 0.03, 0.25, 0.065, 0.215)
        .curve(0.06, 0.12, 0.055, 0.04, 0.04, -0.02)
        .close();
    c.both(cloth, line, 0.011);
    c.move(-0.097, 0.222).curve(-0.04, 0.245, 0.03, 0.235, 0.064, 0.203).stroke(look.trim, 0.02);
    c.pop();
}

// A figure of height 1 with its feet at (0, 0).
static void drawFigure(Canvas& c, const Look& look, const Pose& pose, bool large) {
    // y is negative above the feet. A head of 0.135 puts the neck at about -0.68 and the waist at
    // -0.42. A larger head pushes both down, so the whole height stays near 1; kneeling by 0.35
    // lowers the neck by 0.07.
    double hr = look.head, neck = -1 + 2.15 * hr + 0.03 + pose.kneel * 0.2, hem = -0.055, waist = neck * 0.62;
    Colour line = mix(look.robe, tone::ink, 0.75), dark = mix(look.robe, tone::ink, 0.3);
    bool broad = look.kind == "demon" || look.kind == "beast";
    double wide = broad ? 1.3 : 1;

    c.push();
    c.shift(0, 0.012);
    c.scale(0.24, 0.04);
    for (double radius : {0.95, 0.75, 0.5})
        c.circle(0, 0, radius).fill(tone::black.alpha(0.16));  // packs better than a gradient
    c.pop();

    c.push();
    // The shadow is drawn before this shift, so it stays on the ground while the figure bobs.
    c.shift(0, -pose.bob);
    for (double side : {-1.0, 1.0}) {  // boots
        // At step 1 the boots stand at -0.175 and 0.175 with the right one raised by 0.03. At step
        // -1 they have crossed, to 0.045 and -0.045, and the left one is raised.
        double x = side * 0.065 + side * pose.step * 0.11, lift = std::max(0.0, side * pose.step) * 0.03;
        c.move(x - 0.035, -0.12 - lift)
            .line(x + 0.03, -0.12 - lift)
            .line(x + 0.035, -0.035 - lift)
            .curve(x + 0.085, -0.03 - lift, x + 0.085, 0.0 - lift, x + 0.07, -lift)
            .line(x - 0.04, -lift)
            .close();
        c.both(rgb(0x2a2f33), tone::ink, 0.01);
    }
    // The lean turns what follows around the feet; the boots are already drawn and stay flat.
    c.turn(pose.lean);
    // Runs a painter in units of the head's radius, with the middle of the head as the origin.
    // Half the lean is taken back, so the head stays more upright than the body. drawHairBehind
    // and drawHead both fit because they take the same arguments.
    auto atHead = [&](auto paint) {
        c.push();
        c.shift(0.01 - pose.lean * 0.02, neck - hr * 0.93);
        c.scale(hr, hr);
        c.turn(-pose.lean * 0.5);
        paint(c, look, large);
        c.pop();
    };
    // One of two places for this call, before the robe here and after it below; look.back decides
    // which of them runs.
    if (!look.back) atHead(drawHairBehind);
    c.push();
    c.shift(-0.085 * wide, neck + 0.045);
    drawArm(c, look, pose.behind, true, 0, false);
    c.pop();

    double s = pose.sway;
    // The outline is traced twice, once to be painted and once as the clip for the trim, so both
    // must come from the same path.
    auto robe = [&] {
        c.move(-0.095 * wide, neck + 0.01)
            .curve(-0.13 * wide, neck + 0.12, -0.07 * wide, waist - 0.04, -0.075 * wide, waist);
        c.curve(-0.12 * wide, waist * 0.6, -0.17 + s * 0.5, -0.2, -0.2 + s - pose.step * 0.03, hem)
            .curve(-0.08 + s, hem + 0.03, 0.08 + s, hem + 0.03, 0.19 + s + std::abs(pose.step) * 0.04, hem);
        c.curve(0.16 + s * 0.5, -0.2, 0.11 * wide, waist * 0.6, 0.075 * wide, waist)
            .curve(0.07 * wide, waist - 0.04, 0.13 * wide, neck + 0.12, 0.095 * wide, neck + 0.01)
            .close();
    };
    robe();
    c.both(Paint({-0.15, 0}, {0.2, 0}, {dark, look.robe, mix(look.robe, tone::white, 0.16)}), line, 0.013);
    c.push();
    robe();
    c.clip();
    c.move(0.0, neck + 0.08).curve(0.01, waist, 0.03 + s, -0.2, 0.05 + s, 0).stroke(look.trim.alpha(0.9), 0.022);
    // The hem band is a plain bar 0.8 wide, much wider than the robe. The clip cuts it to shape;
    // without it the bar would stick out on both sides.
    c.rect(-0.4, hem - 0.028, 0.8, 0.02).fill(look.trim.alpha(0.85));
    if (large) {
        for (double x : {-0.12, -0.06, 0.11, 0.16})
            c.move(x * 0.4, waist + 0.03)
                .curve(x * 0.7, waist * 0.6, x + s * 0.7, -0.2, x * 1.15 + s, hem)
                .stroke(tone::ink.alpha(0.22), 0.008);
        for (double x : {-0.13, 0.14})
            drawSign(c, "cloud", x + s * 0.8, hem - 0.07, 0.035, {look.trim.alpha(0.7), look.trim, look.robe});
    }
    c.pop();
    if (!look.back) {  // collar
        c.move(-0.05, neck - 0.005).line(0.015, neck + 0.09).line(0.07, neck - 0.005).stroke(look.trim, 0.028);
        c.poly({{-0.028, neck - 0.01}, {0.012, neck + 0.05}, {0.05, neck - 0.01}}).fill(look.skin);
    }
    c.round(-0.085 * wide, waist - 0.025, 0.17 * wide, 0.048, 0.01).both(look.trim, line, 0.01);
    c.move(-0.01, waist + 0.02)
        .curve(0.0, waist + 0.1, -0.03 + s, waist + 0.14, -0.02 + s * 1.4, waist + 0.22)
        .stroke(look.trim, 0.024);
    c.circle(-0.01, waist, 0.022).both(tone::mint, line, 0.008);

    if (look.back) atHead(drawHairBehind);
    atHead(drawHead);

    // The near arm comes last, so that its sleeve and weapon lie over the robe and the head.
    c.push();
    c.shift(0.085 * wide, neck + 0.045);
    drawArm(c, look, pose.front, false, pose.weapon, true);
    c.pop();
    c.pop();
}

// The five kinds of animation, in the game's numbers.
enum { Struck = 1, Cast = 2, Strike = 3, Run = 4, Stand = 5 };

// t serves the moves that happen once, phase those that go round. The braces fill Pose by
// position, so a new field in its middle would shift their meaning. Fields left out keep the
// defaults of Pose, such as kneel = 0.
static Pose poseOf(int kind, double t, double phase) {
    Pose pose;
    double wave = std::sin(phase * 2 * pi);
    switch (kind) {
        case Struck:  // thrown back, then down on one knee
            // The body is thrown back to -0.36 at half time and returns to -0.14, while kneel
            // grows evenly to 0.35.
            pose = {-0.14 - 0.22 * std::sin(t * pi), 0, -0.35, 1.2 - 0.5 * t, 0.9, -0.2, -0.05, 0.35 * t};
            break;
        case Cast:
            pose = {-0.05 + 0.1 * t, 0.03 * std::sin(t * pi), 0.1, 0.9 + 1.3 * t, 0.5 + 1.3 * t, 0.2, 0.03 * t};
            break;
        case Strike:  // back, then down and through
            // The arm is held at 2.4 until t = 0.3 and then comes down to 0.5; the weapon flips
            // from -0.9 to 0.59 at that moment. The trail in the figure motif starts at the same
            // 0.3, so change them together.
            pose = {-0.16 + 0.46 * std::min(1.0, t * 1.6),
                    0,
                    0.25 + 0.4 * t,
                    t < 0.3 ? 2.4 : 2.4 - 1.9 * (t - 0.3) / 0.7,
                    -0.5,
                    t < 0.3 ? -0.9 : 0.2 + 1.3 * t,
                    -0.04};
            break;
        case Run:
            // The bob takes the wave without its sign, so the body rises twice in a round, once
            // for each foot. The arms swing against each other.
            pose = {0.17, 0.015 * std::abs(wave), wave, 0.5 * wave + 0.2, -0.5 * wave, 0.7, -0.05 - 0.02 * wave};
            break;
        default:
            pose = {0, 0.006 * wave, 0, 0.28 + 0.05 * wave, -0.18 - 0.05 * wave, 0.35, 0.012 * wave};
    }
    return pose;
}

// figure KIND: one frame of a model. Feet stand 11 % above the lower edge, in the middle.
static Motif figure("figure", [](Canvas& c, const Order& order) {
    Look look = lookOf(order);
    int kind = std::stoi(order.word(0, "5"));
    double t = order.progress(), size = c.height * order.number("tall", 0.75);
    Pose pose = poseOf(kind, t, order.phase());
    c.push();
    c.shift(c.width / 2, c.height * order.number("feet", 0.89));
    // Figures are drawn looking right. The mirror comes after the shift, so it turns about the
    // figure's own middle and the feet stay in place.
    if ((order.option("face") == "left")) c.scale(-1, 1);
    c.scale(size, size);
    if (kind == Cast)
        for (double radius : {0.4, 0.32, 0.22}) c.circle(0.05, -0.55, radius).fill(tone::mint.alpha(0.18 * t));
    drawFigure(c, look, pose, order.option("large") == "1");
    if (kind == Strike && t > 0.3) {
        for (int i = 0; i < 4; ++i)
            c.arc(0.1, -0.52, 0.56 - i * 0.03, -1.7 + (t - 0.3) * 0.8, -1.5 + t * 2.3)
                .stroke(mix(tone::mint, tone::white, 1 - i * 0.25).alpha(0.85 - i * 0.2), 0.035);
    }
    if (kind == Cast)
        for (int i = 0; i < 5; ++i)
            c.star(0.26 + 0.09 * std::cos(i * 1.26 + t * 3), -0.8 + 0.12 * std::sin(i * 1.26 + t * 3), 0.05 * t + 0.015,
                   0.01, 4)
                .fill(tone::white);
    if (kind == Struck) c.star(0.17, -0.55, 0.16 * (1 - t * 0.6), 0.05, 8, t).fill(tone::bright.alpha(0.85 - 0.6 * t));
    c.pop();
});

// rider ROW: the figure on its flying sword; row 1 flies towards us, row 2 away
static Motif rider("rider", [](Canvas& c, const Order& order) {
    Look look = lookOf(order);
    // The row overrules the "back" option that lookOf has read.
    look.back = order.word(0) == "2";
    double wave = std::sin(order.phase() * 2 * pi);
    c.push();
    c.shift(c.width / 2, c.height * 0.86 - wave * 2);
    // The figure itself looks right, so x gets a negative scale, which mirrors the sword and its
    // trail along with it.
    c.scale(-c.height * 0.72, c.height * 0.72);  // flies to the left
    double tilt = look.back ? -0.16 : 0.16;
    c.push();
    // The tilt holds for the sword alone. The pop ends it before the figure, which is painted
    // later so that its boots stand on the blade.
    c.turn(tilt);
    for (int i = 0; i < 4; ++i)
        c.move(-0.2, 0.02 + i * 0.015)
            .line(-0.62 - 0.05 * wave + i * 0.08, 0.02 + i * 0.02)
            .stroke(tone::mint.alpha(0.5 - i * 0.1), 0.03);
    c.poly({{-0.36, -0.015}, {0.42, -0.03}, {0.56, 0.01}, {0.42, 0.045}, {-0.36, 0.035}})
        .both(Paint({0, -0.03}, {0, 0.05}, {tone::white, rgb(0x9fd0c8), rgb(0x4f8a88)}), tone::ink, 0.012);
    c.move(-0.34, -0.07).line(-0.34, 0.09).stroke(tone::gold, 0.035);
    c.move(-0.36, 0.01).line(-0.5, 0.01).stroke(tone::red, 0.03);
    c.pop();
    look.weapon = "none";
    drawFigure(c, look, {0.06, 0.0, 0.15, -0.35 + 0.05 * wave, -0.5, 0, -0.07 - 0.02 * wave}, false);
    c.pop();
});

static void ground(Canvas& c, const Order& order) {
    // These dice are separate from the ones in lookOf, so choosing a background does not use up a
    // throw of the look.
    Dice dice(order.seed + 3);
    static const std::vector<Colour> tones{rgb(0x2c5f58), rgb(0x3a5470), rgb(0x6a4038), rgb(0x544a70), rgb(0x5c5a38)};
    Colour base = tones[size_t(dice.below(5))];
    c.rect(0, 0, c.width, c.height)
        .fill(Paint::glow({c.width * 0.55, c.height * 0.35}, c.width * 0.85,
                          {mix(base, tone::paper, 0.55), base, mix(base, tone::ink, 0.6)}));
}

// head [name=TEXT]: a portrait that fills its picture, with a name along its foot. "bust" shows more of the robe and
// has no ground.
static void portrait(Canvas& c, const Order& order, double radius, double y) {
    Look look = lookOf(order);
    Colour line = mix(look.robe, tone::ink, 0.75);
    c.push();
    c.shift(c.width * 0.49, c.height * y);
    // One unit is now the radius of the head, and y has placed the head's middle.
    c.scale(radius, radius);
    bool broad = look.kind == "demon" || look.kind == "beast";
    double wide = broad ? 2.3 : 1.85;
    drawHairBehind(c, look, true);
    // The shoulders run down to 6 radii so that the picture's edge cuts them off. In a bust with y
    // 0.32 and size 0.19 that edge is at about 3.6 radii; a size under about 0.113 would show
    // where the robe ends.
    c.move(-0.35, 0.75)
        .curve(-0.4, 1.25, -wide, 1.15, -wide - 0.1, 2.4)
        .line(-wide, 6)
        .line(wide, 6)
        .line(wide + 0.1, 2.4)
        .curve(wide, 1.15, 0.5, 1.25, 0.4, 0.75)
        .close();
    c.both(Paint({0, 1}, {0, 4}, {mix(look.robe, tone::white, 0.1), look.robe, mix(look.robe, tone::ink, 0.5)}), line,
           0.06);
    // Painted from the robe up: neck, collar, then the head, which hides the top of the neck.
    c.poly({{-0.4, 0.6}, {0.45, 0.6}, {0.5, 1.2}, {0.05, 1.9}, {-0.42, 1.2}})
        .both(mix(look.skin, rgb(0x9c5a44), 0.22), line, 0.04);
    c.move(-0.62, 1.1).line(0.1, 2.4).line(0.72, 1.1).stroke(look.trim, 0.24);
    c.move(0.1, 2.4).line(0.1, 6).stroke(look.trim, 0.2);
    drawHead(c, look, true);
    c.pop();
}

static Motif head("head", [](Canvas& c, const Order& order) {
    ground(c, order);
    portrait(c, order, c.height * 0.285, 0.49);
    drawFootName(c, order.option("name"));
    if (order.option("plain") != "1") c.rect(1, 1, c.width - 2, c.height - 2).stroke(tone::ink.alpha(0.65), 2);
});

static Motif bust("bust", [](Canvas& c, const Order& order) {
    portrait(c, order, c.height * order.number("size", 0.19), order.number("y", 0.32));
});

// host: a panel with somebody on its left who says what the screen writes beside
static Motif host("host", [](Canvas& c, const Order& order) {
    // The panel is looked up when the motif is drawn. A lookup during registration would depend on
    // the order in which static objects of different files are built.
    Motif::find("panel")(c, order);
    c.push();
    // The clip is set before the shift, so the strip stays at the left while the portrait moves.
    // On a panel 400 wide the strip spans 14 to 114, and the middle of the head goes from 196 to
    // 52.
    c.rect(14, 14, c.width * 0.25, c.height - 28).clip();
    c.shift(c.width * -0.36, 0);
    portrait(c, order, c.height * 0.12, 0.42);
    c.pop();
});

// medallion: a head in a round frame
static Motif medallion("medallion", [](Canvas& c, const Order& order) {
    double r = std::min(c.width, c.height) / 2, x = c.width / 2, y = c.height / 2;
    c.push();
    c.circle(x, y, r - 3).clip();
    ground(c, order);
    portrait(c, order, r * 0.54, 0.5);
    c.pop();
    // The frame follows the edge of the clip and covers it. Ink 5 wide under gold 3 wide leaves a
    // dark line of 1 on either side, and the outer rim ends half a unit inside the picture.
    c.circle(x, y, r - 3).stroke(tone::ink, 5);
    c.circle(x, y, r - 3).stroke(Paint({0, 0}, {0, c.height}, {tone::bright, tone::gold, tone::bronze}), 3);
});
