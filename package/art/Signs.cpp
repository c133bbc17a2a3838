/*
 * Draws small pictograms chosen by name. drawSign moves and scales the canvas so that shapes
 * written in unit coordinates land at the wanted place and size, looks the name up in a table
 * built on first use and runs the drawing stored there; a name missing from the table is drawn as
 * text. Larger or shared shapes are static functions, the rest are lambdas in the table itself.
 * Shapes are painted back to front, so the order of statements decides what covers what.
 * drawFootName is separate: it letters a strip along the canvas's bottom edge in plain canvas
 * units.
 */
#include "Signs.h"

#include <cmath>
#include <functional>
#include <map>
#include <numbers>

using std::numbers::pi;
using Sign = std::function<void(Canvas&, const SignColours&)>;

// Every sign fills the square from -1 to 1.
constexpr double thin = 0.07;

// Stands upright with the tip at y = -1 and the pommel ending at 0.9 + 0.1 = 1, since y grows
// downwards. Callers turn the canvas to lean or flip it. The parts overlap slightly, the blade
// ending at 0.42 under a guard that starts at 0.4, so no gap shows between them.
static void blade(Canvas& c, const SignColours& k) {
    c.poly({{0, -1}, {0.14, -0.82}, {0.12, 0.42}, {-0.12, 0.42}, {-0.14, -0.82}}).both(k.main, k.edge, thin);
    c.move(0, -0.8).line(0, 0.35).stroke(mix(k.main, k.edge, 0.4), 0.05);
    c.round(-0.36, 0.4, 0.72, 0.14, 0.07).both(k.accent, k.edge, thin);
    c.round(-0.08, 0.52, 0.16, 0.36, 0.05).both(mix(k.accent, k.edge, 0.5), k.edge, thin);
    c.circle(0, 0.9, 0.1).both(k.accent, k.edge, thin);
}

// Draws a head and shoulders centred on x. The scaling shrinks the outlines along with the body,
// so a smaller figure also looks finer.
static void person(Canvas& c, const SignColours& k, double x, double size) {
    c.push();
    // The shift comes before the scaling, so x is measured in the sign's own units whatever the
    // size. For the left figure of "people", x = -0.4 and size = 0.75 put the shoulder at -0.4 -
    // 0.68 * 0.75 = -0.91, still inside the square.
    c.shift(x, 0);
    c.scale(size, size);
    c.move(-0.68, 0.85).curve(-0.66, 0.1, -0.3, 0.02, 0, 0.02).curve(0.3, 0.02, 0.66, 0.1, 0.68, 0.85).close();
    c.both(k.accent, k.edge, thin);
    c.move(-0.2, 0.06).line(0, 0.4).line(0.2, 0.06).stroke(k.main, 0.1);
    c.circle(0, -0.32, 0.34).both(k.main, k.edge, thin);
    // The hair is painted after the head to cover its top. The first curve goes over the crown and
    // the second comes back along the hairline to the starting point. With both control points at
    // -0.85 the crown peaks three quarters of the way there, at about -0.71, just above the head's
    // top at -0.66.
    c.move(-0.35, -0.3)
        .curve(-0.35, -0.85, 0.35, -0.85, 0.35, -0.3)
        .curve(0.1, -0.55, -0.1, -0.55, -0.35, -0.3)
        .fill(k.edge);
    c.circle(0, -0.78, 0.13).fill(k.edge);
    c.pop();
}

// Shared by "gift" and "chest". Body and lid are the same for both, and the flag picks what goes
// on top: a ribbon with a bow, or a clasp.
static void box(Canvas& c, const SignColours& k, bool ribbon) {
    c.round(-0.75, -0.2, 1.5, 0.95, 0.08).both(k.accent, k.edge, thin);
    c.round(-0.85, -0.45, 1.7, 0.34, 0.08).both(mix(k.accent, k.main, 0.35), k.edge, thin);
    if (!ribbon) {
        // The clasp runs from -0.2 to 0.14 and so straddles the lid's lower edge at -0.45 + 0.34 =
        // -0.11. It has to come after the lid to lie over that seam.
        c.round(-0.16, -0.2, 0.32, 0.34, 0.06).both(k.main, k.edge, thin);
        return;
    }
    // The band starts at the lid's top, -0.45, and ends at the body's bottom, -0.2 + 0.95 = 0.75.
    // Changing the height of either means changing the 1.2 here.
    c.rect(-0.13, -0.45, 0.26, 1.2).fill(k.main);
    c.move(0, -0.48)
        .curve(-0.75, -1.15, -0.7, -0.4, 0, -0.48)
        .curve(0.7, -0.4, 0.75, -1.15, 0, -0.48)
        .stroke(k.main, 0.14);
}

// Divides a height of 1.5 among the floors, so more floors make each one lower. The number of
// floors must be at least 1, as it is a divisor. With 3 floors a step is 0.5; with 1 it is 1.5,
// which gives the single tall storey of "house".
static void pagoda(Canvas& c, const SignColours& k, int floors) {
    double step = 1.5 / floors;
    // Goes from the ground floor up, so that each upper floor is painted over the peak of the roof
    // beneath it. A wall ends at y + 1.05 * step, slightly past the next floor's y, which closes
    // the joint.
    for (int i = floors - 1; i >= 0; --i) {
        // The product with 0.42 is taken first, so the division is not an integer one. For 3
        // floors the half-widths from top to bottom are 0.42, 0.56 and 0.70, and the tops lie at
        // -0.75, -0.25 and 0.25.
        double wide = 0.42 + 0.42 * i / floors, y = -0.75 + step * i;
        c.rect(-wide * 0.62, y + step * 0.3, wide * 1.24, step * 0.75).both(k.accent, k.edge, thin);
        // Left half of the roof, from eave to peak. The path stays open across the two statements:
        // the next one continues from the peak with the same numbers mirrored in x, and then
        // closes and paints the whole roof.
        c.move(-wide - 0.1, y + step * 0.34).curve(-wide * 0.6, y + step * 0.3, -wide * 0.4, y, 0, y - step * 0.05);
        c.curve(wide * 0.4, y, wide * 0.6, y + step * 0.3, wide + 0.1, y + step * 0.34)
            .close()
            .both(k.main, k.edge, thin);
    }
    c.move(0, -0.76).line(0, -1).stroke(k.main, 0.09);
    // The door can have a fixed place because the lowest wall ends at 0.75 + 0.05 * step for any
    // number of floors: 0.775 for three, 0.825 for one. Both lie below the door's end at 0.76.
    c.rect(-0.12, 0.5, 0.24, 0.26).fill(k.edge);
}

// The flat base lies at y and the puffs rise from it. The size is multiplied into the coordinates
// instead of scaling the canvas, so the outline keeps its full weight at any size.
static void cloud(Canvas& c, const SignColours& k, double y, double size) {
    c.move(-0.8 * size, y).curve(-1.1 * size, y - 0.5 * size, -0.5 * size, y - 0.6 * size, -0.4 * size, y - 0.4 * size);
    c.curve(-0.3 * size, y - 1.0 * size, 0.45 * size, y - 0.9 * size, 0.4 * size, y - 0.4 * size);
    c.curve(0.8 * size, y - 0.6 * size, 1.1 * size, y - 0.2 * size, 0.8 * size, y).close().both(k.main, k.edge, thin);
}

// Eight teeth, one every 45 degrees, each turned inside its own push and pop so that the angles do
// not add up.
static void gear(Canvas& c, const SignColours& k) {
    for (int i = 0; i < 8; ++i) {
        c.push();
        c.turn(pi * i / 4);
        c.round(-0.16, -0.95, 0.32, 0.5, 0.06).both(k.main, k.edge, thin);
        c.pop();
    }
    // The disc must follow the teeth. They reach inwards to 0.45 and the disc's radius is 0.68, so
    // it hides their inner ends and leaves about 0.27 of each standing out.
    c.circle(0, 0, 0.68).both(k.main, k.edge, thin);
    c.circle(0, 0, 0.3).both(k.accent, k.edge, thin);
}

// The polygon points along +x, and the angle turns it from there. Since y grows downwards,
// positive angles turn clockwise on screen: pi / 2 points down and -pi / 2 up.
static void arrow(Canvas& c, const SignColours& k, double angle) {
    c.push();
    c.turn(angle);
    c.poly({{0.75, 0}, {-0.05, -0.75}, {-0.05, -0.3}, {-0.75, -0.3}, {-0.75, 0.3}, {-0.05, 0.3}, {-0.05, 0.75}});
    c.both(k.main, k.edge, thin);
    c.pop();
}

// Like arrow, this points along +x before turning. The optional x slides it along its own pointing
// direction, because the shift is made after the turn; "fast" uses this to set two in a row.
static void chevron(Canvas& c, const SignColours& k, double angle, double x = 0) {
    c.push();
    c.turn(angle);
    c.shift(x, 0);
    // The same line is stroked twice, wide in the edge colour and then narrower in the main one.
    // What stays visible of the first is a rim of (0.42 - 0.26) / 2 = 0.08 on either side. Several
    // signs below make their rims this way, so the two paths must be kept identical.
    c.move(-0.25, -0.6).line(0.35, 0).line(-0.25, 0.6).stroke(k.edge, 0.42);
    c.move(-0.25, -0.6).line(0.35, 0).line(-0.25, 0.6).stroke(k.main, 0.26);
    c.pop();
}

static void gourd(Canvas& c, const SignColours& k) {
    // Both circles go into one path and get a heavier outline than usual, because the next
    // statement paints over part of it.
    c.circle(0, 0.42, 0.5).circle(0, -0.28, 0.32).both(k.accent, k.edge, thin * 1.5);
    // Fills the circles again, slightly smaller, to hide the outlines that cross inside the body
    // where the two overlap, between y = -0.08 and 0.04. What remains is one outline round the
    // whole gourd. The radii must stay a little below those above, or the outer outline would
    // vanish too.
    c.circle(0, 0.42, 0.46).circle(0, -0.28, 0.28).fill(k.accent);
    c.ellipse(-0.16, 0.26, 0.12, 0.2).fill(k.main.alpha(0.6));
    c.move(-0.28, 0.02).line(0.28, 0.02).stroke(k.main, 0.12);
    c.round(-0.09, -0.85, 0.18, 0.3, 0.06).both(k.main, k.edge, thin);
}

static void lotus(Canvas& c, const SignColours& k) {
    // The order is from the outermost petals to the upright one, so the middle petal ends up in
    // front. The angles are in radians, about 66 and 34 degrees to either side.
    for (double angle : {-1.15, 1.15, -0.6, 0.6, 0.0}) {
        c.push();
        // Moving first and turning second makes the petals swing about the point (0, 0.5), where
        // they share their base, and not about the middle of the sign.
        c.shift(0, 0.5);
        c.turn(angle);
        c.move(0, 0.1).curve(-0.5, -0.4, -0.2, -0.95, 0, -1.2).curve(0.2, -0.95, 0.5, -0.4, 0, 0.1).close();
        // The mixing fraction follows the distance from upright: 0.575 for the outer pair, 0.3 for
        // the next and 0 for the middle one. Taking the absolute value gives both petals of a pair
        // the same shade.
        c.both(mix(k.main, k.accent, std::abs(angle) * 0.5), k.edge, thin);
        c.pop();
    }
}

static void flame(Canvas& c, const SignColours& k) {
    // The outline is one path spread over three statements, starting and ending at (0, 0.9).
    // Nothing may be painted between them, or the shape would be cut in pieces. The smaller inner
    // flame is built the same way afterwards.
    c.move(0, 0.9).curve(-0.8, 0.85, -0.75, 0.1, -0.35, -0.2).curve(-0.35, 0.05, -0.2, 0.1, -0.15, 0.05);
    c.curve(-0.3, -0.5, 0.05, -0.75, 0.1, -0.98)
        .curve(0.15, -0.5, 0.75, -0.2, 0.65, 0.35)
        .curve(0.6, 0.75, 0.3, 0.9, 0, 0.9);
    c.close().both(k.accent, k.edge, thin);
    c.move(0, 0.8)
        .curve(-0.4, 0.75, -0.3, 0.35, 0.02, 0.05)
        .curve(0.1, 0.35, 0.4, 0.4, 0.3, 0.65)
        .curve(0.2, 0.8, 0.1, 0.8, 0, 0.8);
    c.close().fill(k.main);
}

static void face(Canvas& c, const SignColours& k) {
    c.circle(0, 0, 0.88).both(k.main, k.edge, thin);
    c.ellipse(-0.32, -0.18, 0.1, 0.15).ellipse(0.32, -0.18, 0.1, 0.15).fill(k.edge);
    // With y growing downwards, the angles from a quarter to three quarters of pi run through the
    // bottom of the circle. That makes a smile, lowest at 0.05 + 0.48 = 0.53.
    c.arc(0, 0.05, 0.48, 0.25 * pi, 0.75 * pi).stroke(k.edge, 0.11);
}

// Paints a disc divided by an S-curve into a light and a dark half, with a dot of the opposite
// colour in each, and not a set of lines.
static void trigram(Canvas& c, const SignColours& k) {
    c.circle(0, 0, 0.9).both(k.main, k.edge, thin);
    c.arc(0, 0, 0.9, pi / 2, pi * 1.5).arc(0, -0.45, 0.45, -pi / 2, pi / 2).fill(k.edge);
    c.arc(0, 0, 0.9, pi / 2, pi * 1.5).line(0, 0).close().fill(k.edge);
    c.circle(0, -0.45, 0.45).fill(k.edge);
    // Has to come after the dark left half. This circle cuts the lower part of that half back to
    // the main colour, while the one before it bulges into the right side above. Their rims meet
    // at the centre and form the S. The two dots then go on top.
    c.circle(0, 0.45, 0.45).fill(k.main);
    c.circle(0, -0.45, 0.14).fill(k.main);
    c.circle(0, 0.45, 0.14).fill(k.edge);
}

static void scroll(Canvas& c, const SignColours& k) {
    c.rect(-0.55, -0.65, 1.1, 1.3).both(k.main, k.edge, thin);
    // Three lines of writing, of which the last stops short: for y = 0.3 the line ends at 0.1 and
    // not 0.32. Comparing with 0.1 avoids testing a floating-point value for equality.
    for (double y : {-0.3, 0.0, 0.3})
        c.move(-0.32, y).line(y > 0.1 ? 0.1 : 0.32, y).stroke(mix(k.main, k.edge, 0.6), 0.09);
    // The rollers are painted last, to cover the sheet's ends. They are centred at -0.75 and 0.75
    // and are 0.3 thick, so they reach 0.9 at top and bottom.
    for (double y : {-0.75, 0.75}) {
        c.round(-0.78, y - 0.15, 1.56, 0.3, 0.15).both(k.accent, k.edge, thin);
    }
}

static void heartShape(Canvas& c, const SignColours& k) {
    c.move(0, 0.85)
        .curve(-1.3, 0, -0.8, -0.95, 0, -0.4)
        .curve(0.8, -0.95, 1.3, 0, 0, 0.85)
        .close()
        .both(k.accent, k.edge, thin);
    c.ellipse(-0.4, -0.3, 0.14, 0.2).fill(k.main.alpha(0.7));
}

// The table is a local static: it is built once, on the first call, and later calls return the
// same map by reference. Keys must differ, since a map keeps one entry per key and drops any other
// without complaint. The functions hold no state, so the table can be shared by all callers.
static const std::map<std::string, Sign>& signs() {
    static const std::map<std::string, Sign> all{
        {"none", [](Canvas&, const SignColours&) {}},
        {"sword",
         [](Canvas& c, const SignColours& k) {
             c.push();
             // About 43 degrees clockwise, which takes the tip from straight up to the upper
             // right, near (0.68, -0.73).
             c.turn(0.75);
             blade(c, k);
             c.pop();
         }},
        {"swords",
         [](Canvas& c, const SignColours& k) {
             // The second blade is painted over the first where they cross, and the pop between
             // them brings the canvas back upright before the opposite angle is applied.
             for (double angle : {0.75, -0.75}) {
                 c.push();
                 c.turn(angle);
                 blade(c, k);
                 c.pop();
             }
         }},
        {"peak",
         [](Canvas& c, const SignColours& k) {
             c.poly({{-0.95, 0.8}, {-0.3, -0.1}, {0, 0.25}, {0.35, -0.2}, {0.95, 0.8}}).both(k.accent, k.edge, thin);
             c.push();
             // Turns the blade point down, to stand in the mountain. The shift comes last and so
             // is both scaled and turned: the tip goes from -1 to -1.15, then to -0.92 by scaling,
             // and ends at 0.92 after the half turn. The pommel's end lands at -0.68.
             c.turn(pi);
             c.scale(0.8, 0.8);
             c.shift(0, -0.15);
             blade(c, k);
             c.pop();
         }},
        {"person", [](Canvas& c, const SignColours& k) { person(c, k, 0, 1); }},
        {"people",
         [](Canvas& c, const SignColours& k) {
             // The left figure is smaller and painted first, so the larger one stands in front of
             // it.
             person(c, k, -0.4, 0.75);
             person(c, k, 0.35, 0.9);
         }},
        {"bag",
         [](Canvas& c, const SignColours& k) {
             c.move(-0.3, -0.4)
                 .curve(-1.15, 0.1, -0.9, 0.85, 0, 0.85)
                 .curve(0.9, 0.85, 1.15, 0.1, 0.3, -0.4)
                 .close()
                 .both(k.accent, k.edge, thin);
             c.move(-0.3, -0.45)
                 .line(-0.5, -0.85)
                 .line(-0.12, -0.72)
                 .line(0.1, -0.9)
                 .line(0.5, -0.8)
                 .line(0.3, -0.45)
                 .close()
                 .both(k.accent, k.edge, thin);
             // The band covers the seam between the body, which starts at -0.4, and the neck,
             // which ends at -0.45. It must stay after both.
             c.round(-0.38, -0.52, 0.76, 0.17, 0.08).both(k.main, k.edge, thin);
             c.circle(0, 0.25, 0.28).stroke(k.main, 0.1);
             c.rect(-0.08, 0.17, 0.16, 0.16).fill(k.main);
         }},
        {"hammer",
         [](Canvas& c, const SignColours& k) {
             c.push();
             c.turn(0.6);
             // The handle goes first, because the head overlaps its top end by 0.05 and should
             // hide it.
             c.round(-0.09, -0.4, 0.18, 1.3, 0.06).both(k.accent, k.edge, thin);
             c.round(-0.6, -0.85, 1.2, 0.5, 0.1).both(k.main, k.edge, thin);
             c.pop();
         }},
        {"cauldron",
         [](Canvas& c, const SignColours& k) {
             // Legs and handles are painted before the bowl and rim, which then cover their inner
             // ends. Multiplying by 1.3 spreads the feet outwards, from 0.5 at the top to 0.65 at
             // the bottom.
             for (double x : {-0.5, 0.5}) c.move(x, 0.4).line(x * 1.3, 0.9).stroke(k.edge, 0.22);
             for (double x : {-0.62, 0.62}) c.round(x - 0.12, -0.75, 0.24, 0.5, 0.1).stroke(k.main, 0.1);
             c.move(-0.85, -0.3).curve(-0.9, 0.75, 0.9, 0.75, 0.85, -0.3).close().both(k.accent, k.edge, thin);
             c.round(-0.95, -0.45, 1.9, 0.24, 0.1).both(k.main, k.edge, thin);
             c.circle(0, 0.12, 0.18).fill(k.main);
         }},
        {"bell",
         [](Canvas& c, const SignColours& k) {
             c.arc(0, -0.78, 0.17, 0, 2 * pi).stroke(k.main, 0.1);
             c.move(-0.75, 0.6)
                 .curve(-0.5, 0.2, -0.6, -0.65, 0, -0.65)
                 .curve(0.6, -0.65, 0.5, 0.2, 0.75, 0.6)
                 .close()
                 .both(k.main, k.edge, thin);
             c.move(-0.55, 0.25).line(0.55, 0.25).stroke(k.accent, 0.12);
             c.circle(0, 0.72, 0.17).both(k.accent, k.edge, thin);
         }},
        {"book",
         [](Canvas& c, const SignColours& k) {
             c.round(-0.62, -0.85, 1.3, 1.7, 0.08).both(k.accent, k.edge, thin);
             c.round(-0.1, -0.68, 0.42, 1.05, 0.04).both(k.main, k.edge, thin * 0.6);
             for (double y : {-0.6, -0.2, 0.2, 0.6}) c.move(-0.62, y).line(-0.4, y).stroke(k.main, 0.07);
             c.move(-0.4, -0.82).line(-0.4, 0.82).stroke(k.main, 0.05);
         }},
        {"flame", flame},
        {"trigram", trigram},
        {"coin",
         [](Canvas& c, const SignColours& k) {
             c.circle(0, 0, 0.85).both(k.main, k.edge, thin);
             c.circle(0, 0, 0.66).stroke(mix(k.main, k.edge, 0.45), 0.07);
             // The square hole is painted and not cut out, so it shows the edge colour and not the
             // background. Fill and outline swap their usual roles here, with the lighter mix as
             // the rim.
             c.rect(-0.24, -0.24, 0.48, 0.48).both(k.edge, mix(k.main, k.edge, 0.5), 0.07);
         }},
        {"ingot",
         [](Canvas& c, const SignColours& k) {
             c.move(-0.95, -0.25)
                 .curve(-0.5, 0.05, 0.5, 0.05, 0.95, -0.25)
                 .curve(0.95, 0.35, 0.6, 0.6, 0.45, 0.6)
                 .line(-0.45, 0.6)
                 .curve(-0.6, 0.6, -0.95, 0.35, -0.95, -0.25)
                 .close()
                 .both(k.main, k.edge, thin);
             c.ellipse(0, -0.12, 0.5, 0.34).both(mix(k.main, tone::white, 0.35), k.edge, thin);
         }},
        {"gear", gear},
        {"mountain",
         [](Canvas& c, const SignColours& k) {
             // The farther peak comes first, so the nearer one overlaps it.
             c.poly({{-0.95, 0.7}, {-0.35, -0.35}, {0.1, 0.7}}).both(mix(k.accent, k.edge, 0.3), k.edge, thin);
             c.poly({{-0.4, 0.7}, {0.25, -0.75}, {0.95, 0.7}}).both(k.accent, k.edge, thin);
             // The snow cap's outer corners lie on the slopes of the peak above: at y = -0.24 the
             // left slope is at x = 0.02 and the right one at about 0.5. Moving the peak means
             // working these corners out again.
             c.poly({{0.02, -0.24}, {0.25, -0.75}, {0.5, -0.24}, {0.32, -0.35}, {0.2, -0.15}}).fill(k.main);
         }},
        {"scroll", scroll},
        {"hourglass",
         [](Canvas& c, const SignColours& k) {
             c.poly({{-0.5, -0.7}, {0.5, -0.7}, {0.08, 0}, {0.5, 0.7}, {-0.5, 0.7}, {-0.08, 0}})
                 .both(k.main, k.edge, thin);
             // Both heaps of sand share one path and one fill: the upper one is a funnel ending at
             // the neck, (0, 0), the lower a pile on the floor.
             c.poly({{-0.3, -0.38}, {0.3, -0.38}, {0, 0}}).poly({{-0.42, 0.65}, {0, 0.3}, {0.42, 0.65}}).fill(k.accent);
             // The plates come last and hide the ends of the glass. Each is centred at 0.8 from
             // the middle and 0.22 thick, so its inner edge at 0.69 just covers the glass ending
             // at 0.7.
             for (double y : {-0.8, 0.8}) c.round(-0.65, y - 0.11, 1.3, 0.22, 0.08).both(k.accent, k.edge, thin);
         }},
        {"lotus", lotus},
        {"flag",
         [](Canvas& c, const SignColours& k) {
             c.poly({{-0.5, -0.8}, {0.85, -0.35}, {-0.5, 0.1}}).both(k.accent, k.edge, thin);
             c.round(-0.62, -0.92, 0.15, 1.84, 0.07).both(k.main, k.edge, thin);
         }},
        {"banner",
         [](Canvas& c, const SignColours& k) {
             c.poly({{-0.5, -0.65}, {0.5, -0.65}, {0.5, 0.8}, {0, 0.45}, {-0.5, 0.8}}).both(k.accent, k.edge, thin);
             c.circle(0, -0.1, 0.25).stroke(k.main, 0.12);
             c.round(-0.75, -0.85, 1.5, 0.2, 0.1).both(k.main, k.edge, thin);
         }},
        {"map",
         [](Canvas& c, const SignColours& k) {
             c.poly({{-0.9, -0.55},
                     {-0.3, -0.75},
                     {0.3, -0.55},
                     {0.9, -0.75},
                     {0.9, 0.55},
                     {0.3, 0.75},
                     {-0.3, 0.55},
                     {-0.9, 0.75}})
                 .both(k.main, k.edge, thin);
             // The creases sit at the x of the sheet's two inner folds, -0.3 and 0.3, and stop
             // 0.05 short of its zigzag edge. They have to move together with the polygon above.
             c.move(-0.3, -0.7).line(-0.3, 0.5).move(0.3, -0.5).line(0.3, 0.7).stroke(mix(k.main, k.edge, 0.4), 0.06);
             c.move(-0.65, 0.3).curve(-0.3, -0.5, 0.1, 0.5, 0.55, -0.2).stroke(k.accent, 0.12);
             // Marks the end of the route. It uses a fixed red, so it looks the same whatever
             // colours the caller passes.
             c.circle(0.55, -0.25, 0.14).fill(tone::red);
         }},
        {"gift", [](Canvas& c, const SignColours& k) { box(c, k, true); }},
        {"chest", [](Canvas& c, const SignColours& k) { box(c, k, false); }},
        {"trophy",
         [](Canvas& c, const SignColours& k) {
             // The handles are whole circles centred on the cup's sides at 0.55 from the middle.
             // The cup is painted afterwards and covers their inner halves.
             for (double x : {-0.55, 0.55}) c.circle(x, -0.4, 0.28).stroke(k.main, 0.11);
             c.move(-0.55, -0.8)
                 .line(0.55, -0.8)
                 .curve(0.55, 0.1, 0.2, 0.3, 0, 0.3)
                 .curve(-0.2, 0.3, -0.55, 0.1, -0.55, -0.8)
                 .close()
                 .both(k.main, k.edge, thin);
             c.rect(-0.08, 0.3, 0.16, 0.3).fill(k.main);
             c.round(-0.42, 0.55, 0.84, 0.26, 0.06).both(k.accent, k.edge, thin);
         }},
        {"pagoda", [](Canvas& c, const SignColours& k) { pagoda(c, k, 3); }},
        {"house", [](Canvas& c, const SignColours& k) { pagoda(c, k, 1); }},
        {"stairs",
         [](Canvas& c, const SignColours& k) {
             c.poly({{-0.85, 0.8},
                     {-0.85, 0.4},
                     {-0.42, 0.4},
                     {-0.42, 0.02},
                     {0, 0.02},
                     {0, -0.36},
                     {0.42, -0.36},
                     {0.42, -0.74},
                     {0.85, -0.74},
                     {0.85, 0.8}})
                 .both(k.accent, k.edge, thin);
             c.star(-0.4, -0.45, 0.34, 0.15, 5).both(k.main, k.edge, thin);
         }},
        {"ship",
         [](Canvas& c, const SignColours& k) {
             c.move(0, -0.9).curve(0.6, -0.6, 0.7, -0.1, 0.55, 0.2).line(0, 0.2).close().both(k.main, k.edge, thin);
             c.move(-0.08, -0.7)
                 .curve(-0.5, -0.4, -0.6, 0, -0.55, 0.2)
                 .line(-0.08, 0.2)
                 .close()
                 .both(mix(k.main, k.edge, 0.2), k.edge, thin);
             c.move(-0.95, 0.3)
                 .line(0.95, 0.3)
                 .curve(0.7, 0.85, -0.7, 0.85, -0.95, 0.3)
                 .close()
                 .both(k.accent, k.edge, thin);
         }},
        {"shield",
         [](Canvas& c, const SignColours& k) {
             c.move(0, -0.9)
                 .curve(0.3, -0.7, 0.6, -0.68, 0.78, -0.68)
                 .curve(0.8, 0.3, 0.4, 0.7, 0, 0.92)
                 .curve(-0.4, 0.7, -0.8, 0.3, -0.78, -0.68)
                 .curve(-0.6, -0.68, -0.3, -0.7, 0, -0.9)
                 .close()
                 .both(k.accent, k.edge, thin);
             c.star(0, -0.02, 0.45, 0.2, 4).both(k.main, k.edge, thin * 0.7);
         }},
        {"calendar",
         [](Canvas& c, const SignColours& k) {
             c.round(-0.75, -0.65, 1.5, 1.45, 0.12).both(k.main, k.edge, thin);
             c.round(-0.75, -0.65, 1.5, 0.42, 0.1).both(k.accent, k.edge, thin);
             for (double x : {-0.38, 0.38}) c.round(x - 0.06, -0.88, 0.12, 0.36, 0.05).both(k.main, k.edge, thin * 0.8);
             c.move(-0.35, 0.25).line(-0.08, 0.52).line(0.42, 0).stroke(k.accent, 0.17);
         }},
        {"lantern",
         [](Canvas& c, const SignColours& k) {
             // The cord runs the full height and is painted first, so the lantern's body hides its
             // middle and only the ends show.
             c.move(0, -0.95).line(0, 0.95).stroke(k.main, 0.07);
             c.ellipse(0, -0.05, 0.72, 0.56).both(k.accent, k.edge, thin);
             c.ellipse(0, -0.05, 0.32, 0.56).stroke(k.main, 0.06);
             for (double y : {-0.66, 0.5}) c.round(-0.32, y, 0.64, 0.16, 0.05).both(k.main, k.edge, thin);
         }},
        {"gourd", gourd},
        {"gem",
         [](Canvas& c, const SignColours& k) {
             c.poly({{-0.5, -0.65}, {0.5, -0.65}, {0.9, -0.15}, {0, 0.85}, {-0.9, -0.15}}).both(k.accent, k.edge, thin);
             // The facets are lighter fills over the finished stone, at fractions 0.55, 0.25 and
             // 0.4 of white, brightest at the upper left. Parts that no facet covers keep the
             // plain accent colour. Neighbouring facets use the same corner points, so they meet
             // without gaps.
             c.poly({{-0.5, -0.65}, {0, -0.65}, {-0.32, -0.15}, {-0.9, -0.15}}).fill(mix(k.accent, tone::white, 0.55));
             c.poly({{-0.32, -0.15}, {0.32, -0.15}, {0, 0.85}}).fill(mix(k.accent, tone::white, 0.25));
             c.poly({{0, -0.65}, {0.32, -0.15}, {-0.32, -0.15}}).fill(mix(k.accent, tone::white, 0.4));
         }},
        {"pill",
         [](Canvas& c, const SignColours& k) {
             c.circle(0, 0.05, 0.72)
                 .both(Paint::glow({-0.2, -0.2}, 1.0,
                                   {mix(k.accent, tone::white, 0.6), k.accent, mix(k.accent, k.edge, 0.4)}),
                       k.edge, thin);
             // From 2.6 to 5.2 radians the arc goes round the left side and over the top, which
             // places the gleam on the side where the glow is centred.
             c.arc(0, 0.05, 0.42, 2.6, 5.2).stroke(k.main.alpha(0.9), 0.09);
             c.star(0.6, -0.65, 0.26, 0.08, 4).fill(k.main);
         }},
        {"talisman",
         [](Canvas& c, const SignColours& k) {
             c.push();
             // The tilt applies to the paper and the writing alike, so both must stay between this
             // push and pop.
             c.turn(0.15);
             c.rect(-0.42, -0.92, 0.84, 1.84).both(k.main, k.edge, thin);
             c.move(-0.2, -0.65)
                 .line(0.2, -0.65)
                 .move(0, -0.7)
                 .line(0, -0.2)
                 .move(-0.22, -0.35)
                 .line(0.22, -0.35)
                 .stroke(k.accent, 0.1);
             c.move(0, -0.15)
                 .curve(0.45, 0, -0.45, 0.2, 0, 0.35)
                 .curve(0.4, 0.5, -0.3, 0.55, 0.1, 0.75)
                 .stroke(k.accent, 0.1);
             c.pop();
         }},
        {"horn",
         [](Canvas& c, const SignColours& k) {
             c.move(-0.85, 0.45)
                 .curve(-0.1, 0.6, 0.25, 0.1, 0.3, -0.75)
                 .line(0.95, -0.35)
                 .curve(0.75, 0.5, 0, 1.0, -0.8, 0.7)
                 .close()
                 .both(k.main, k.edge, thin);
             c.push();
             // The mouth's ellipse is fitted to the straight end of the horn, from (0.3, -0.75) to
             // (0.95, -0.35). Its centre is the midpoint, its angle atan(0.4 / 0.65), about 0.55,
             // and its half-width 0.38 is half the length of that end. Shifting before turning
             // keeps it spinning about its own centre.
             c.shift(0.62, -0.55);
             c.turn(0.55);
             c.ellipse(0, 0, 0.38, 0.16).both(k.accent, k.edge, thin);
             c.pop();
             c.move(-0.1, 0.5).line(0.1, 0.78).stroke(k.accent, 0.13);
         }},
        {"fan",
         [](Canvas& c, const SignColours& k) {
             // The pivot is at (0, 0.75), and the angles lie evenly about 1.5 * pi, which points
             // straight up. The top of the leaf is therefore at 0.75 - 1.5 = -0.75.
             c.arc(0, 0.75, 1.5, pi * 1.22, pi * 1.78).line(0, 0.75).close().both(k.accent, k.edge, thin);
             c.arc(0, 0.75, 0.6, pi * 1.22, pi * 1.78).line(0, 0.75).close().both(k.main, k.edge, thin);
             for (int i = 0; i < 6; ++i) {
                 // Six ribs have five gaps between them, and 5 * 0.112 = 0.56 is exactly the
                 // spread from 1.22 to 1.78, so the first and last ribs fall on the fan's sides.
                 // Changing the number of ribs means changing the 0.112.
                 double a = pi * (1.22 + 0.112 * i);
                 c.move(0, 0.75).line(std::cos(a) * 1.5, 0.75 + std::sin(a) * 1.5).stroke(k.edge.alpha(0.6), 0.04);
             }
         }},
        {"ring",
         [](Canvas& c, const SignColours& k) {
             c.circle(0, 0.25, 0.55).stroke(k.edge, 0.36);
             c.circle(0, 0.25, 0.55).stroke(k.main, 0.22);
             // The stone comes after the hoop, whose top is at 0.25 - 0.55 = -0.3, and hides the
             // part of it that lies behind.
             c.poly({{-0.28, -0.55}, {0, -0.9}, {0.28, -0.55}, {0, -0.15}}).both(k.accent, k.edge, thin);
         }},
        {"armour",
         [](Canvas& c, const SignColours& k) {
             c.move(-0.35, -0.8)
                 .line(-0.9, -0.5)
                 .line(-0.7, 0)
                 .line(-0.55, -0.1)
                 .line(-0.6, 0.85)
                 .line(0.6, 0.85)
                 .line(0.55, -0.1)
                 .line(0.7, 0)
                 .line(0.9, -0.5)
                 .line(0.35, -0.8)
                 .curve(0.2, -0.5, -0.2, -0.5, -0.35, -0.8)
                 .close()
                 .both(k.accent, k.edge, thin);
             c.circle(0, 0.02, 0.2).both(k.main, k.edge, thin);
             c.move(-0.56, 0.42).line(0.56, 0.42).stroke(k.main, 0.13);
         }},
        {"helmet",
         [](Canvas& c, const SignColours& k) {
             c.move(-0.75, 0.4)
                 .curve(-0.85, -0.9, 0.85, -0.9, 0.75, 0.4)
                 .line(0.4, 0.3)
                 .line(0.45, 0.8)
                 .line(-0.45, 0.8)
                 .line(-0.4, 0.3)
                 .close()
                 .both(k.accent, k.edge, thin);
             c.move(0, -0.6).line(0, -0.98).stroke(tone::red, 0.2);
             c.round(-0.8, 0.02, 1.6, 0.2, 0.08).both(k.main, k.edge, thin);
         }},
        {"boots",
         [](Canvas& c, const SignColours& k) {
             c.move(-0.35, -0.85)
                 .line(0.3, -0.85)
                 .line(0.25, 0.1)
                 .curve(0.9, 0.2, 0.95, 0.4, 0.9, 0.7)
                 .line(-0.45, 0.7)
                 .close()
                 .both(k.accent, k.edge, thin);
             c.round(-0.45, -0.92, 0.85, 0.24, 0.08).both(k.main, k.edge, thin);
             c.move(-0.42, 0.68).line(0.88, 0.68).stroke(k.main, 0.13);
         }},
        {"belt",
         [](Canvas& c, const SignColours& k) {
             c.arc(0, -0.55, 1.0, 0.12 * pi, 0.88 * pi).stroke(k.edge, 0.48);
             c.arc(0, -0.55, 1.0, 0.12 * pi, 0.88 * pi).stroke(k.accent, 0.34);
             // The strap's arc is lowest at -0.55 + 1.0 = 0.45, and the buckle is centred at 0.44
             // to sit on it.
             c.round(-0.28, 0.17, 0.56, 0.54, 0.1).both(k.main, k.edge, thin);
             c.circle(0, 0.44, 0.12).fill(k.accent);
         }},
        {"necklace",
         [](Canvas& c, const SignColours& k) {
             for (int i = 0; i < 13; ++i) {
                 // Dividing by 12 for 13 beads puts one at each end, at -0.15 * pi and 1.15 * pi.
                 // The beads run through the bottom and leave the necklace open at the top. The
                 // middle one, i = 6, is exactly at the bottom, y = 0.55, where the pendant then
                 // covers it.
                 double a = pi * (-0.15 + 1.3 * i / 12);
                 c.circle(std::cos(a) * 0.7, -0.15 + std::sin(a) * 0.7, 0.13).both(k.main, k.edge, thin * 0.7);
             }
             c.circle(0, 0.66, 0.25).both(k.accent, k.edge, thin);
         }},
        {"herb",
         [](Canvas& c, const SignColours& k) {
             c.move(0, 0.9).curve(0.05, 0.3, -0.05, -0.1, 0, -0.5).stroke(k.edge, 0.12);
             // The side is a factor on x alone, so one set of numbers gives leaves mirrored left
             // and right, at two heights on the stem.
             for (double side : {-1.0, 1.0})
                 for (double y : {0.5, 0.05})
                     c.move(0, y)
                         .curve(side * 0.3, y - 0.5, side * 0.8, y - 0.4, side * 0.9, y - 0.35)
                         .curve(side * 0.7, y + 0.1, side * 0.3, y + 0.1, 0, y)
                         .both(k.accent, k.edge, thin);
             c.circle(0, -0.6, 0.26).both(k.main, k.edge, thin);
         }},
        {"mail",
         [](Canvas& c, const SignColours& k) {
             c.round(-0.88, -0.58, 1.76, 1.2, 0.1).both(k.main, k.edge, thin);
             c.move(-0.82, -0.5).line(0, 0.18).line(0.82, -0.5).stroke(k.edge, 0.09);
             c.circle(0, 0.12, 0.2).fill(tone::red);
         }},
        {"crown",
         [](Canvas& c, const SignColours& k) {
             c.poly({{-0.85, -0.45}, {-0.4, 0.05}, {0, -0.75}, {0.4, 0.05}, {0.85, -0.45}, {0.65, 0.6}, {-0.65, 0.6}})
                 .both(k.main, k.edge, thin);
             c.circle(0, 0.28, 0.15).fill(k.accent);
         }},
        {"speech",
         [](Canvas& c, const SignColours& k) {
             // The tail is painted first with a double outline, since the bubble and the refill
             // further down cover part of it.
             c.move(-0.45, 0.3).line(-0.6, 0.9).line(0, 0.45).both(k.main, k.edge, thin * 2);
             c.ellipse(0, -0.12, 0.92, 0.68).both(k.main, k.edge, thin);
             // Fills a slightly smaller tail over the bubble, wiping out the bubble's outline
             // where the two join so that they read as one shape. It has to stay after the
             // ellipse.
             c.move(-0.42, 0.35).line(-0.52, 0.75).line(0, 0.45).fill(k.main);
             for (double x : {-0.42, 0.0, 0.42}) c.circle(x, -0.12, 0.12).fill(k.accent);
         }},
        {"heart", heartShape},
        {"star", [](Canvas& c, const SignColours& k) { c.star(0, 0.06, 0.95, 0.42, 5).both(k.main, k.edge, thin); }},
        {"moon",
         [](Canvas& c, const SignColours& k) {
             // The arc goes from 0.6 round the left side to 5.2 radians, and the curve comes back
             // to (0.7, 0.48), the point where the arc began: 0.85 * cos(0.6) and 0.85 * sin(0.6).
             // A different radius or start angle needs a new end point.
             c.arc(0, 0, 0.85, 0.6, 5.2).curve(-0.1, -0.5, 0, 0.4, 0.7, 0.48).close().both(k.main, k.edge, thin);
         }},
        {"sun",
         [](Canvas& c, const SignColours& k) {
             c.star(0, 0, 0.98, 0.62, 12).both(k.accent, k.edge, thin);
             c.circle(0, 0, 0.5).both(k.main, k.edge, thin);
         }},
        {"drop",
         [](Canvas& c, const SignColours& k) {
             c.move(0, -0.92)
                 .curve(0.3, -0.3, 0.7, 0, 0.62, 0.4)
                 .curve(0.5, 1.05, -0.5, 1.05, -0.62, 0.4)
                 .curve(-0.7, 0, -0.3, -0.3, 0, -0.92)
                 .close()
                 .both(k.accent, k.edge, thin);
             c.ellipse(-0.22, 0.35, 0.12, 0.24).fill(k.main.alpha(0.8));
         }},
        {"lock",
         [](Canvas& c, const SignColours& k) {
             // The angles from pi to 2 * pi give the upper half of the circle. The ends of the
             // shackle are at y = -0.15, the top of the body, which is painted over them.
             c.arc(0, -0.15, 0.42, pi, 2 * pi).stroke(k.edge, 0.36);
             c.arc(0, -0.15, 0.42, pi, 2 * pi).stroke(mix(k.main, tone::grey, 0.3), 0.2);
             c.round(-0.66, -0.15, 1.32, 1.0, 0.16).both(k.main, k.edge, thin);
             c.circle(0, 0.25, 0.15).fill(k.edge);
             c.rect(-0.06, 0.25, 0.12, 0.32).fill(k.edge);
         }},
        {"unlock",
         [](Canvas& c, const SignColours& k) {
             c.push();
             // Centres the shackle on x = 0.52, the body's right edge (-0.72 + 1.24), and lifts
             // it, so that one side of it swings clear.
             c.shift(0.52, -0.12);
             c.arc(0, -0.15, 0.36, pi, 2 * pi).stroke(k.edge, 0.34);
             c.arc(0, -0.15, 0.36, pi, 2 * pi).stroke(k.main, 0.19);
             c.pop();
             c.round(-0.72, -0.15, 1.24, 0.98, 0.16).both(k.accent, k.edge, thin);
             c.circle(-0.1, 0.32, 0.16).fill(k.main);
         }},
        {"right", [](Canvas& c, const SignColours& k) { arrow(c, k, 0); }},
        {"left", [](Canvas& c, const SignColours& k) { arrow(c, k, pi); }},
        {"up", [](Canvas& c, const SignColours& k) { arrow(c, k, -pi / 2); }},
        {"down", [](Canvas& c, const SignColours& k) { arrow(c, k, pi / 2); }},
        {"next", [](Canvas& c, const SignColours& k) { chevron(c, k, 0); }},
        {"previous", [](Canvas& c, const SignColours& k) { chevron(c, k, pi); }},
        {"open", [](Canvas& c, const SignColours& k) { chevron(c, k, pi / 2); }},
        {"fast",
         [](Canvas& c, const SignColours& k) {
             // The tips land at 0.35 - 0.35 = 0 and 0.35 + 0.3 = 0.65, and the leading chevron is
             // painted over the one behind.
             chevron(c, k, 0, -0.35);
             chevron(c, k, 0, 0.3);
         }},
        {"plus",
         [](Canvas& c, const SignColours& k) {
             // Both bars are in one path, so the whole rim is laid down before any of the main
             // colour. Finishing one bar before the other would leave the second one's rim cutting
             // across the first. "cross" depends on the same order.
             c.move(-0.6, 0).line(0.6, 0).move(0, -0.6).line(0, 0.6).stroke(k.edge, 0.46);
             c.move(-0.6, 0).line(0.6, 0).move(0, -0.6).line(0, 0.6).stroke(k.main, 0.3);
         }},
        {"minus",
         [](Canvas& c, const SignColours& k) {
             c.move(-0.6, 0).line(0.6, 0).stroke(k.edge, 0.46);
             c.move(-0.6, 0).line(0.6, 0).stroke(k.main, 0.3);
         }},
        {"cross",
         [](Canvas& c, const SignColours& k) {
             c.move(-0.5, -0.5).line(0.5, 0.5).move(0.5, -0.5).line(-0.5, 0.5).stroke(k.edge, 0.44);
             c.move(-0.5, -0.5).line(0.5, 0.5).move(0.5, -0.5).line(-0.5, 0.5).stroke(k.main, 0.28);
         }},
        {"check",
         [](Canvas& c, const SignColours& k) {
             c.move(-0.65, 0.05).line(-0.15, 0.55).line(0.7, -0.5).stroke(k.edge, 0.46);
             c.move(-0.65, 0.05).line(-0.15, 0.55).line(0.7, -0.5).stroke(k.main, 0.28);
         }},
        {"mic",
         [](Canvas& c, const SignColours& k) {
             c.round(-0.3, -0.9, 0.6, 1.05, 0.3).both(k.main, k.edge, thin);
             // From 0 to pi is the lower half of the circle, a cradle under the microphone. Its
             // lowest point, -0.1 + 0.52 = 0.42, is where the stem begins.
             c.arc(0, -0.1, 0.52, 0, pi).stroke(k.main, 0.1);
             c.move(0, 0.42).line(0, 0.8).move(-0.35, 0.85).line(0.35, 0.85).stroke(k.main, 0.12);
         }},
        {"keyboard",
         [](Canvas& c, const SignColours& k) {
             c.round(-0.92, -0.55, 1.84, 1.1, 0.14).both(k.main, k.edge, thin);
             for (double y : {-0.28, 0.0})
                 for (double x : {-0.64, -0.32, 0.0, 0.32, 0.64}) c.rect(x - 0.09, y - 0.08, 0.18, 0.16).fill(k.edge);
             c.rect(-0.45, 0.22, 0.9, 0.15).fill(k.edge);
         }},
        {"face", face},
        {"dice",
         [](Canvas& c, const SignColours& k) {
             c.push();
             c.turn(0.2);
             c.round(-0.72, -0.72, 1.44, 1.44, 0.22).both(k.main, k.edge, thin);
             // Four corner pips in the edge colour, then a larger one in the middle in fixed red,
             // making a five.
             for (double x : {-0.36, 0.36})
                 for (double y : {-0.36, 0.36}) c.circle(x, y, 0.14).fill(k.edge);
             c.circle(0, 0, 0.16).fill(tone::red);
             c.pop();
         }},
        {"music",
         [](Canvas& c, const SignColours& k) {
             c.move(-0.35, 0.5).line(-0.35, -0.65).line(0.55, -0.85).line(0.55, 0.3).stroke(k.main, 0.15);
             c.ellipse(-0.55, 0.55, 0.27, 0.2).ellipse(0.35, 0.35, 0.27, 0.2).fill(k.main);
         }},
        {"eye",
         [](Canvas& c, const SignColours& k) {
             c.move(-0.95, 0)
                 .curve(-0.4, -0.8, 0.4, -0.8, 0.95, 0)
                 .curve(0.4, 0.8, -0.4, 0.8, -0.95, 0)
                 .close()
                 .both(k.main, k.edge, thin);
             // The lids peak at three quarters of the control points' 0.8, that is 0.6 from the
             // middle, so the iris of radius 0.36 stays clear of them.
             c.circle(0, 0, 0.36).both(k.accent, k.edge, thin);
             c.circle(0, 0, 0.14).fill(k.edge);
         }},
        {"skull",
         [](Canvas& c, const SignColours& k) {
             // The jaw goes first, so that the round of the head covers its upper part and the two
             // outlines do not cross on the face.
             c.round(-0.35, 0.2, 0.7, 0.6, 0.1).both(k.main, k.edge, thin);
             c.circle(0, -0.15, 0.68).both(k.main, k.edge, thin);
             c.circle(-0.28, -0.08, 0.2)
                 .circle(0.28, -0.08, 0.2)
                 .poly({{0, 0.15}, {0.1, 0.35}, {-0.1, 0.35}})
                 .fill(k.edge);
         }},
        {"rose",
         [](Canvas& c, const SignColours& k) {
             // Stem and leaf are in fixed jade, whatever colours the caller passes; the bloom uses
             // the accent.
             c.move(0, 0.1).curve(0.1, 0.5, -0.1, 0.7, 0, 0.98).stroke(tone::jade, 0.11);
             c.move(0, 0.65)
                 .curve(0.3, 0.3, 0.6, 0.4, 0.65, 0.45)
                 .curve(0.4, 0.75, 0.2, 0.75, 0, 0.65)
                 .fill(tone::jade);
             c.circle(0, -0.3, 0.58).both(k.accent, k.edge, thin);
             c.arc(0, -0.3, 0.36, 0.4, 4.6).stroke(mix(k.accent, k.edge, 0.45), 0.09);
             // The end angle of 7 is more than a full turn, 2 * pi being about 6.28. That lets the
             // arc continue past the angle zero, for a sweep of 4.6 radians.
             c.arc(0.02, -0.32, 0.16, 2.4, 7).stroke(mix(k.accent, k.edge, 0.45), 0.09);
         }},
        {"wave",
         [](Canvas& c, const SignColours& k) {
             // Each row gets its rim and then its colour before the next begins, so lower waves
             // lie over the ones above.
             for (double y : {-0.45, 0.0, 0.45}) {
                 c.move(-0.85, y)
                     .curve(-0.5, y - 0.45, -0.3, y + 0.35, 0, y)
                     .curve(0.3, y - 0.45, 0.5, y + 0.35, 0.85, y)
                     .stroke(k.edge, 0.3);
                 // The row also sets the mixing fraction: y + 0.5 gives 0.05, 0.5 and 0.95. Rows
                 // farther than 0.5 from the middle would take it outside 0 to 1.
                 c.move(-0.85, y)
                     .curve(-0.5, y - 0.45, -0.3, y + 0.35, 0, y)
                     .curve(0.3, y - 0.45, 0.5, y + 0.35, 0.85, y)
                     .stroke(mix(k.main, k.accent, y + 0.5), 0.17);
             }
         }},
        {"fist",
         [](Canvas& c, const SignColours& k) {
             c.round(-0.7, -0.3, 1.35, 0.95, 0.25).both(k.main, k.edge, thin);
             // Each finger is as wide as the step between them, 0.33, so neighbours share an edge.
             // They are painted over the palm, and the thumb after them lies across their lower
             // ends.
             for (double x : {-0.66, -0.33, 0.0, 0.33}) c.round(x, -0.62, 0.33, 0.72, 0.15).both(k.main, k.edge, thin);
             c.round(-0.75, 0.05, 0.85, 0.3, 0.15).both(mix(k.main, k.edge, 0.1), k.edge, thin);
         }},
        {"bolt",
         [](Canvas& c, const SignColours& k) {
             c.poly({{0.25, -0.95}, {-0.6, 0.15}, {-0.05, 0.15}, {-0.3, 0.95}, {0.6, -0.2}, {0.08, -0.2}})
                 .both(k.main, k.edge, thin);
         }},
        {"again",
         [](Canvas& c, const SignColours& k) {
             c.arc(0, 0, 0.6, -0.3, 4.6).stroke(k.edge, 0.42);
             c.arc(0, 0, 0.6, -0.3, 4.6).stroke(k.main, 0.25);
             // The arc ends at 4.6 radians, close to (-0.07, -0.6), just left of the top and
             // heading right. The arrowhead's base is centred on that height, so it continues the
             // motion.
             c.poly({{-0.15, -0.95}, {0.42, -0.62}, {-0.15, -0.25}}).both(k.main, k.edge, thin);
         }},
        {"door",
         [](Canvas& c, const SignColours& k) {
             c.round(-0.75, -0.85, 1.0, 1.7, 0.08).both(mix(k.accent, k.edge, 0.4), k.edge, thin);
             c.poly({{-0.75, -0.85}, {-0.15, -0.65}, {-0.15, 0.98}, {-0.75, 0.85}}).both(k.accent, k.edge, thin);
             // The arrow is reused at 0.55 of its size, which spans x from about 0.01 to 0.83,
             // starting over the doorway and leading out of it. The arrow's own push and pop nest
             // inside this pair.
             c.push();
             c.shift(0.42, 0.05);
             c.scale(0.55, 0.55);
             arrow(c, k, 0);
             c.pop();
         }},
        {"pin",
         [](Canvas& c, const SignColours& k) {
             c.move(0, 0.95)
                 .curve(-0.3, 0.3, -0.7, 0.1, -0.65, -0.35)
                 .curve(-0.55, -1.1, 0.55, -1.1, 0.65, -0.35)
                 .curve(0.7, 0.1, 0.3, 0.3, 0, 0.95)
                 .close()
                 .both(k.accent, k.edge, thin);
             c.circle(0, -0.32, 0.28).fill(k.main);
         }},
        {"cloud", [](Canvas& c, const SignColours& k) { cloud(c, k, 0.5, 1); }},
        {"question", [](Canvas& c, const SignColours& k) { c.text("?", 0, 0, 1.9, k.main, k.edge, 0.1); }},
        {"topup",
         [](Canvas& c, const SignColours& k) {
             c.circle(0, 0, 0.9).both(k.main, k.edge, thin);
             c.text("充", 0, 0, 1.1, k.edge);
         }},
        {"dot",
         [](Canvas& c, const SignColours& k) {
             // Here the outline takes the main colour and not the edge colour as in most signs,
             // and the inside is lit from the upper left.
             c.circle(0, 0, 0.9).both(Paint::glow({-0.2, -0.3}, 1.2, {mix(k.accent, tone::white, 0.5), k.accent}),
                                      k.main, thin * 1.5);
         }},
        {"feather",
         [](Canvas& c, const SignColours& k) {
             c.move(-0.7, 0.85)
                 .curve(-0.7, -0.2, 0, -0.9, 0.85, -0.9)
                 .curve(0.8, 0, 0.1, 0.6, -0.5, 0.55)
                 .close()
                 .both(k.main, k.edge, thin);
             c.move(-0.85, 0.95).curve(-0.4, 0.2, 0.1, -0.3, 0.6, -0.65).stroke(k.accent, 0.08);
         }},
        {"mirror",
         [](Canvas& c, const SignColours& k) {
             c.round(-0.1, 0.4, 0.2, 0.55, 0.08).both(k.accent, k.edge, thin);
             c.circle(0, -0.2, 0.68).both(k.accent, k.edge, thin);
             c.circle(0, -0.2, 0.48)
                 .both(Paint({-0.4, -0.6}, {0.4, 0.3}, {tone::white, mix(k.main, tone::blue, 0.4)}), k.edge,
                       thin * 0.7);
         }},
        {"bead",
         [](Canvas& c, const SignColours& k) {
             // A half-transparent star behind the bead serves as its halo. The bead's radius of
             // 0.62 is below the star's inner 0.7, so the rays start clear of it.
             c.star(0, 0, 0.98, 0.7, 8).fill(k.main.alpha(0.45));
             c.circle(0, 0, 0.62)
                 .both(Paint::glow({-0.15, -0.2}, 0.8, {tone::white, k.accent, mix(k.accent, k.edge, 0.5)}), k.edge,
                       thin);
         }},
        {"mask",  // a fox's
         [](Canvas& c, const SignColours& k) {
             c.poly({{-0.85, -0.95}, {-0.3, -0.5}, {0.3, -0.5}, {0.85, -0.95}, {0.8, 0.1}, {0, 0.92}, {-0.8, 0.1}})
                 .both(k.main, k.edge, thin);
             // The side mirrors ear and eye through x. The eye's path is stroked by the statement
             // after it, so nothing that paints may come between the two.
             for (double side : {-1.0, 1.0}) {
                 c.poly({{side * 0.7, -0.65}, {side * 0.42, -0.38}, {side * 0.7, -0.25}}).fill(k.accent);
                 c.move(side * 0.58, -0.08).curve(side * 0.45, 0.16, side * 0.3, 0.2, side * 0.14, 0.14);
                 c.stroke(k.edge, 0.13);
             }
             c.poly({{-0.16, 0.52}, {0.16, 0.52}, {0, 0.72}}).fill(k.edge);
             c.move(0, -0.42).line(0, -0.1).stroke(k.accent, 0.14);
         }},
        {"drum",
         [](Canvas& c, const SignColours& k) {
             c.move(-0.82, -0.4)
                 .curve(-1.0, 0, -1.0, 0.25, -0.8, 0.6)
                 .curve(-0.4, 0.95, 0.4, 0.95, 0.8, 0.6)
                 .curve(1.0, 0.25, 1.0, 0, 0.82, -0.4)
                 .close()
                 .both(k.accent, k.edge, thin);
             // The studs follow the bulge of the drum's front: the outer pair sits at 0.18 - 0.25
             // * 0.36 = 0.09, higher than the inner pair at 0.17.
             for (double x : {-0.6, -0.2, 0.2, 0.6}) c.circle(x, 0.18 - 0.25 * x * x, 0.08).fill(k.main);
             c.ellipse(0, -0.4, 0.84, 0.34).both(k.main, k.edge, thin);
             c.ellipse(0, -0.4, 0.3, 0.12).fill(k.accent);
         }},
        {"toad",  // with a coin in its mouth
         [](Canvas& c, const SignColours& k) {
             c.ellipse(-0.68, 0.68, 0.28, 0.17).ellipse(0.68, 0.68, 0.28, 0.17).both(k.accent, k.edge, thin);
             for (double side : {-0.45, 0.45}) c.circle(side, -0.42, 0.27).both(k.accent, k.edge, thin);
             c.ellipse(0, 0.2, 0.82, 0.6).both(k.accent, k.edge, thin);
             // The eyes need a second loop after the body. The body covers the lower part of the
             // bumps painted before it, and would cover some of the eyes as well if they were
             // drawn together with them.
             for (double side : {-0.45, 0.45}) {
                 c.circle(side, -0.42, 0.17).fill(k.main);
                 c.circle(side, -0.42, 0.08).fill(k.edge);
             }
             c.circle(0, 0.34, 0.36).both(k.main, k.edge, thin);
             c.rect(-0.1, 0.24, 0.2, 0.2).fill(k.edge);
         }},
        {"zither",
         [](Canvas& c, const SignColours& k) {
             c.push();
             c.turn(0.7);
             c.round(-0.38, -1.0, 0.76, 2.0, 0.2).both(k.accent, k.edge, thin);
             for (double x : {-0.2, -0.07, 0.07, 0.2}) c.move(x, -0.8).line(x, 0.8).stroke(k.main, 0.05);
             // The bars come after the strings and cover their ends: the strings run from -0.8 to
             // 0.8, exactly the outer edges of the two bars.
             for (double y : {-0.8, 0.66}) c.round(-0.34, y, 0.68, 0.14, 0.05).both(k.main, k.edge, thin * 0.6);
             c.pop();
         }},
        {"plaque",  // of jade, on a cord
         [](Canvas& c, const SignColours& k) {
             c.arc(0, -0.62, 0.26, pi, 2 * pi).stroke(k.main, 0.1);
             c.round(-0.55, -0.6, 1.1, 1.5, 0.2).both(k.accent, k.edge, thin);
             c.round(-0.38, -0.42, 0.76, 1.14, 0.12).stroke(k.main, 0.08);
             c.circle(0, 0.15, 0.2).fill(k.main);
         }},
    };
    return all;
}

// Here x and y are the centre of the sign and the radius is half its side, so a radius of 20 turns
// the usual outline of 0.07 into 1.4 canvas units. The pushes and pops within a sign must balance,
// or the final pop would restore the wrong state and shift whatever is drawn next.
void drawSign(Canvas& canvas, const std::string& name, double x, double y, double radius, const SignColours& colours) {
    canvas.push();
    canvas.shift(x, y);
    canvas.scale(radius, radius);
    // The lookup is exact, including case. A misspelt name raises no error but appears as its own
    // text.
    auto found = signs().find(name);
    if (found != signs().end())
        found->second(canvas, colours);
    else {  // one letter fills the place, several share it
        // The width is measured at size 1, and the size is chosen to make the text 1.9 wide,
        // capped at 1.7. A width of 1 would give 1.9 and is capped, while a width of 2 gives 0.95.
        // The lower bound of 0.1 keeps the division defined when the name has no width, as an
        // empty one may.
        double size = std::min(1.7, 1.9 / std::max(0.1, canvas.textWidth(name, 1)));
        canvas.text(name, 0, 0, size, colours.main, colours.edge, 0.07);
    }
    canvas.pop();
}

// Positions come from the canvas's own width and height, so it has to be called with no shift or
// scale in force for the strip to meet the bottom edge.
void drawFootName(Canvas& canvas, const std::string& name) {
    // Leaves before the strip is painted, so an empty name gives no empty bar.
    if (name.empty()) return;
    canvas.rect(0, canvas.height - 30, canvas.width, 30).fill(tone::ink.alpha(0.75));
    // The text is placed at 17 above the bottom edge, 2 higher than the middle of the 30-high
    // strip.
    canvas.text(name, canvas.width / 2, canvas.height - 17, 20, tone::bright, tone::ink, 1.2);
}
