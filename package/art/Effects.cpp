// Light, smoke and sparks. All of them move with the order's place in its row of frames.
#include "Canvas.h"
#include "Order.h"
#include "Signs.h"

#include <algorithm>
#include <cmath>
#include <numbers>

using std::numbers::pi;

static Colour tint(const Order& order, const char* otherwise) {
    return tone::named(order.option("colour", otherwise));
}

// Calls draw with the middle as the origin and half the smaller side as 1.
template <typename Draw>
static void centred(Canvas& c, Draw draw) {
    c.push();
    c.shift(c.width / 2, c.height / 2);
    // A frame of 120 by 80 gives a unit of 40, so y runs from -1 to 1 and x from -1.5 to 1.5.
    double unit = std::min(c.width, c.height) / 2;
    c.scale(unit, unit);
    draw();
    c.pop();
}

// The glow is as wide as the circle it fills and ends at alpha 0, so no edge shows where the
// circle stops.
static void halo(Canvas& c, double x, double y, double radius, Colour colour, double strength) {
    c.circle(x, y, radius)
        .fill(Paint::glow(
            {x, y}, radius,
            {mix(colour, tone::white, 0.7).alpha(strength), colour.alpha(strength * 0.55), colour.alpha(0)}));
}

static void spark(Canvas& c, double x, double y, double size, Colour colour, double strength) {
    halo(c, x, y, size * 1.1, colour, strength * 0.6);
    c.star(x, y, size, size * 0.13, 4).fill(mix(colour, tone::white, 0.75).alpha(strength));
}

// swirl: beads that run round, for waiting
static Motif swirl("swirl", [](Canvas& c, const Order& order) {
    Colour colour = tint(order, "mint");
    centred(c, [&] {
        for (int i = 0; i < 10; ++i) {
            // Bead i runs i tenths of a turn behind bead 0. part falls from 1 to 0.1 along the
            // tail, which shrinks the radius from 0.18 to 0.072.
            double angle = 2 * pi * (order.phase() - i / 10.0), part = 1 - i / 10.0;
            c.circle(std::cos(angle) * 0.7, std::sin(angle) * 0.7, 0.06 + 0.12 * part)
                .fill(mix(colour, tone::bright, part).alpha(0.15 + 0.85 * part));
        }
        drawSign(c, "trigram", 0, 0, 0.34, {tone::bright, tone::jade, tone::ink});
    });
});

// burst: a ring that opens and sparks that fly out, once
static Motif burst("burst", [](Canvas& c, const Order& order) {
    Colour colour = tint(order, "gold");
    double t = order.progress(), left = 1 - t * t * 0.92;
    // Unless a line sets it, the seed is the hash of the frame's own name and differs from frame
    // to frame, hence the fixed number for rows.
    Dice dice(order.count > 1 ? 17 : order.seed);  // the frames of a row throw the same sparks
    centred(c, [&] {
        halo(c, 0, 0, 0.35 + 0.5 * t, colour, 0.9 * left);
        c.circle(0, 0, 0.15 + 0.72 * t).stroke(mix(colour, tone::white, 0.5).alpha(left), 0.1 * (1 - t) + 0.015);
        for (int i = 0; i < 14; ++i) {
            // The root makes the sparks quick at first and slow later: at t = 0.25 the factor is
            // already 0.52. The added 0.02 starts them 0.14 of the way out, not in one point.
            double angle = dice.real(0, 2 * pi), far = dice.real(0.35, 0.92) * std::sqrt(t + 0.02);
            // A spark takes three throws whatever t is, so it keeps its angle, distance and basic
            // size through the row.
            spark(c, std::cos(angle) * far, std::sin(angle) * far, dice.real(0.07, 0.16) * (1.1 - t * 0.7), colour,
                  left);
        }
    });
});

// ring: a glow around something round or square that breathes, with a light that runs along it
static Motif ring("ring", [](Canvas& c, const Order& order) {
    Colour colour = tint(order, "gold");
    double breath = 0.65 + 0.35 * std::sin(order.phase() * 2 * pi);
    centred(c, [&] {
        c.circle(0, 0, 0.84).stroke(colour.alpha(0.22 * breath), 0.28);
        c.circle(0, 0, 0.84).stroke(mix(colour, tone::white, 0.4).alpha(0.75 * breath), 0.06);
        // Three lights, a third of a turn apart, with six dots each. At k = 5 the radius is still
        // 0.025 and the alpha 0.2; a longer tail would soon push both below zero.
        for (int i = 0; i < 3; ++i) {
            double angle = 2 * pi * (order.phase() + i / 3.0);
            for (int k = 0; k < 6; ++k)
                c.circle(std::cos(angle - k * 0.12) * 0.84, std::sin(angle - k * 0.12) * 0.84, 0.08 - k * 0.011)
                    .fill(mix(colour, tone::white, 0.75).alpha(0.9 - k * 0.14));
        }
    });
});

// rim: the same for a box
static Motif rim("rim", [](Canvas& c, const Order& order) {
    Colour colour = tint(order, "gold");
    double breath = 0.6 + 0.4 * std::sin(order.phase() * 2 * pi);
    for (double inset : {9.0, 6.0, 3.5})
        c.round(inset, inset, c.width - 2 * inset, c.height - 2 * inset, 12)
            .stroke(mix(colour, tone::white, 0.5).alpha(0.35 * breath), 13 - inset);
    // The round is measured on the frame, but the lights run on a box 4 inside it, whose round is
    // 32 shorter. The std::min below holds a light at the top left corner for that rest.
    double round = 2 * (c.width + c.height), at = order.phase() * round;
    for (int k = 0; k < 2; ++k) {
        // Two lights, half a round apart. s is the way walked clockwise from the top left corner:
        // on a frame of 100 by 60, s = 200 is past the top (92) and the right side (52), so it
        // lies on the bottom at x = 40.
        double s = std::fmod(at + k * round / 2, round), x = 4, y = 4, w = c.width - 8, h = c.height - 8;
        if (s < w)
            x = 4 + s;
        else if (s < w + h)
            x = 4 + w, y = 4 + s - w;
        else if (s < 2 * w + h)
            x = 4 + w - (s - w - h), y = 4 + h;
        else
            y = 4 + h - std::min(h, s - 2 * w - h);
        spark(c, x, y, 12, colour, 1);
    }
});

// flame: fire that burns for ever
static Motif flame("flame", [](Canvas& c, const Order& order) {
    Colour colour = tint(order, "orange");
    Dice dice(5);
    c.push();
    c.shift(c.width / 2, c.height * 0.96);
    c.scale(c.width / 2, c.height * 0.92);
    for (int i = 0; i < 16; ++i) {
        // start spreads the blobs over the cycle: start 0.8 and phase 0.5 wrap to t = 0.3. Near t
        // = 1 the alpha is close to 0, so a blob's return to the ground is not seen.
        double start = dice.real(0, 1), side = dice.real(-0.5, 0.5), t = std::fmod(start + order.phase(), 1.0);
        double size = 0.36 * (1 - t) + 0.04, x = side * (1 - t * 0.6) + 0.1 * std::sin(2 * pi * (t + start));
        c.push();
        // size * 0.7 is half the blob's height; with that much added to the lift, the lower edge
        // rests on the origin at t = 0.
        c.shift(x, -t * 0.88 - size * 0.7);  // whole above the ground
        c.scale(size, size * 0.7);
        c.circle(0, 0, 1).fill(Paint::glow({0, 0}, 1,
                                           {mix(colour, rgb(0xfff2a0), 0.85 - t * 0.6).alpha(0.85 * (1 - t)),
                                            colour.alpha(0.5 * (1 - t)), colour.alpha(0)}));
        c.pop();
    }
    c.pop();
});

// smoke: mist that drifts and thins out
static Motif smoke("smoke", [](Canvas& c, const Order& order) {
    Colour colour = tint(order, "white");
    Dice dice(9);
    for (int i = 0; i < 9; ++i) {
        double start = dice.real(0, 1), t = std::fmod(start + order.phase(), 1.0), y = dice.real(0.3, 0.8);
        // fade is 0 at both ends of the way, so a puff can jump back to the left unseen when t
        // wraps.
        double size = c.height * (0.18 + 0.2 * t), fade = std::sin(t * pi) * 0.4;
        // Half the puff's width. The cap at half the frame keeps the distance left to travel from
        // going negative, so a puff stays between the side edges and is not cut off.
        double reach = std::min(size * 1.6, c.width / 2);
        c.push();
        c.shift(reach + (c.width - 2 * reach) * t, c.height * y);
        c.scale(reach, size * 0.6);
        c.circle(0, 0, 1).fill(Paint::glow({0, 0}, 1, {colour.alpha(fade), colour.alpha(fade * 0.5), colour.alpha(0)}));
        c.pop();
    }
});

// beam: light that rises from the ground; "once" lets it come and go
static Motif beam("beam", [](Canvas& c, const Order& order) {
    Colour colour = tint(order, "mint");
    // t is a strength here, not a time: from 0 to 1 and back with "once", otherwise a pulse
    // between 0.5 and 1.
    double t =
        order.option("once") == "1" ? std::sin(order.progress() * pi) : 0.75 + 0.25 * std::sin(order.phase() * 2 * pi);
    double w = c.width, h = c.height;
    c.push();
    c.shift(w / 2, h * 0.9);
    c.scale(w / 2, h * 0.1);
    c.circle(0, 0, 0.95)
        .fill(Paint::glow({0, 0}, 1, {mix(colour, tone::white, 0.7).alpha(t), colour.alpha(t * 0.6), colour.alpha(0)}));
    c.circle(0, 0, 0.8).stroke(mix(colour, tone::white, 0.5).alpha(t), 0.07);
    c.pop();
    c.poly({{w * 0.2, 0}, {w * 0.8, 0}, {w * 0.72, h * 0.92}, {w * 0.28, h * 0.92}});
    c.fill(Paint({0, 0}, {0, h * 0.92},
                 {colour.alpha(0), colour.alpha(0.28 * t), mix(colour, tone::white, 0.5).alpha(0.6 * t)}));
    Dice dice(3);
    for (int i = 0; i < 12; ++i) {
        double x = w * dice.real(0.22, 0.78), rise = std::fmod(dice.real(0, 1) + order.phase(), 1.0);
        spark(c, x, h * (0.9 - 0.85 * rise), w * 0.06, colour, t * (1 - rise));
    }
});

// slash: a stroke of light across, once
static Motif slash("slash", [](Canvas& c, const Order& order) {
    Colour colour = tint(order, "mint");
    // from is the tail of the stroke, to its head. The head sets off at once and stops at 0.3
    // radians when t = 0.54; the tail waits until t = 0.35 and gets there at t = 1. So the stroke
    // grows first and is then drawn in.
    double t = order.progress(), from = -2.6 + 2.9 * std::max(0.0, t - 0.35) / 0.65,
           to = -2.6 + 2.9 * std::min(1.0, t / 0.6 + 0.1);
    centred(c, [&] {
        for (int i = 0; i < 5; ++i)
            c.arc(0, 0.25, 0.78 - i * 0.055, from + i * 0.05, to - i * 0.02)
                .stroke(mix(colour, tone::white, 1 - i * 0.22).alpha(0.9 - i * 0.17), 0.11 - i * 0.012);
        spark(c, std::cos(to) * 0.72, 0.25 + std::sin(to) * 0.72, 0.26, colour, 1 - t * 0.6);
    });
});

// circle: a magic circle that turns, with signs along it
static Motif magic("circle", [](Canvas& c, const Order& order) {
    Colour colour = tint(order, "mint");
    // The strength peaks near t = 0.45 and is back at 0 from about t = 0.91. Without the clamp the
    // sine would turn negative after that.
    double t = order.progress(), strength = std::sin(std::clamp(t * 1.1, 0.0, 1.0) * pi);
    c.push();
    c.shift(c.width / 2, c.height * order.number("at", 0.72));
    c.scale(c.width / 2, c.width / 2 * 0.42);
    halo(c, 0, 0, 1, colour, 0.5 * strength);
    // The turn comes after the uneven scale, so the circle revolves within the flat plane of the
    // ground. Turned before it, the ellipse itself would tip over.
    c.turn(order.phase() * pi / 2);
    for (double r : {0.92, 0.74, 0.36}) c.circle(0, 0, r).stroke(mix(colour, tone::white, 0.5).alpha(strength), 0.035);
    c.star(0, 0, 0.74, 0.37, 6).stroke(colour.alpha(strength), 0.03);
    for (int i = 0; i < 8; ++i) {
        c.push();
        c.turn(i * pi / 4);
        // Three short lines make a sign. In the odd signs the middle one, at -0.83, stops at -0.02
        // instead of 0.08; a range picks it, not a comparison for equality.
        for (double y : {-0.88, -0.83, -0.78})
            c.move(-0.08, y)
                .line(i % 2 && y < -0.8 && y > -0.86 ? -0.02 : 0.08, y)
                .stroke(tone::white.alpha(strength), 0.022);
        c.pop();
    }
    c.pop();
    // There are seven scatterings, from 2 to 8. The frames of a row have different names and so
    // different seeds; the seed option is what gives them one scattering in common.
    Dice dice(order.seed % 7 + 2);
    std::string shape = order.word(0);
    for (int i = 0; i < 9; ++i) {
        double x = c.width * dice.real(0.12, 0.88), rise = std::fmod(dice.real(0, 1) + t, 1.0);
        double y = c.height * (order.number("at", 0.72) - rise * 0.62), size = c.width * 0.07;
        if (shape.empty())
            spark(c, x, y, size, colour, strength * (1 - rise));
        else {
            // The sign is painted whole and then faded as one picture. Fading its colours one by
            // one would let the lower layers show through.
            c.group();
            drawSign(c, shape, x, y, size, {mix(colour, tone::white, 0.7), colour, mix(colour, tone::ink, 0.4)});
            c.ungroup(strength * (1 - rise * 0.7));
        }
    }
});

// petals: flowers that fall or burst
static Motif petals("petals", [](Canvas& c, const Order& order) {
    Colour colour = tint(order, "rose");
    Dice dice(order.seed % 5 + 1);
    double t = order.progress();
    for (int i = 0; i < int(order.number("many", 16)); ++i) {
        double angle = dice.real(0, 2 * pi), far = dice.real(0.25, 1) * (0.25 + 0.75 * t),
               size = c.width * dice.real(0.025, 0.05);
        c.push();
        c.shift(c.width / 2 + std::cos(angle) * far * c.width * 0.46,
                c.height / 2 + std::sin(angle) * far * c.height * 0.42);
        c.turn(angle + t * 3);
        c.move(-size, 0)
            .curve(-size * 0.4, -size, size * 0.6, -size, size, 0)
            .curve(size * 0.4, size * 0.7, -size * 0.4, size * 0.7, -size, 0)
            .close();
        c.both(mix(colour, tone::white, dice.real(0, 0.5)).alpha(0.95 - 0.3 * t),
               mix(colour, tone::ink, 0.3).alpha(0.5), 1);
        c.pop();
    }
});

// firework: rays of sparks, once
static Motif firework("firework", [](Canvas& c, const Order& order) {
    Colour colour = tint(order, "rose");
    double t = order.progress(), reach = std::sqrt(t) * 0.88 + 0.05, left = 1 - t * t;
    centred(c, [&] {
        halo(c, 0, 0, 0.5 * (1 - t) + 0.05, colour, left);
        for (int ray = 0; ray < 18; ++ray) {
            double angle = 2 * pi * ray / 18;
            for (int k = 0; k < 5; ++k) {
                // The five dots of a ray draw apart as it flies: the step between them is 0.036 of
                // reach at t = 0 and 0.126 at t = 1. The t * t below lets them sink.
                double far = reach * (1 - k * 0.09 * (0.4 + t));
                c.circle(std::cos(angle) * far, std::sin(angle) * far + t * t * 0.12, 0.035 * (1 - k * 0.15))
                    .fill(mix(colour, tone::white, 0.7 - k * 0.15).alpha(left * (1 - k * 0.18)));
            }
        }
    });
});

// pointer: an arrow that bobs up and down, above what it means
static Motif pointer("pointer", [](Canvas& c, const Order& order) {
    double bob = std::sin(order.phase() * 2 * pi) * c.height * 0.08;
    drawSign(c, order.word(0, "down"), c.width / 2, c.height * 0.5 + bob, c.width * 0.36,
             {tone::bright, tone::gold, tone::ink});
    c.push();
    c.shift(c.width / 2, c.height * 0.93);
    // y points down, so bob is positive when the arrow is low. The ring is then widest, 0.38 of
    // the width against 0.22 at the top.
    c.scale(c.width * (0.3 + bob / c.height), c.height * 0.05);
    c.circle(0, 0, 1).stroke(tone::bright.alpha(0.8), 0.3);
    c.pop();
});

// dart: a flying sword that points down at something to press; the client turns it
static Motif dart("dart", [](Canvas& c, const Order& order) {
    // At near = 1 the sword is farthest from its target, 0.34 along each axis instead of 0.24, and
    // the ring is large and pale.
    double near = 0.5 + 0.5 * std::sin(order.phase() * 2 * pi);
    centred(c, [&] {
        // What it points at begins where the frame ends.
        c.shift(0, 0.5);
        c.scale(0.78, 0.78);
        // The eighth of a turn sets the diagonal upright: the target at (-0.1, 0.1) lands straight
        // below the origin and the sword at (0.24, -0.24) straight above it.
        c.turn(-pi / 4);
        c.circle(-0.1, 0.1, 0.22 + 0.2 * near).stroke(tone::bright.alpha(0.9 - near * 0.5), 0.05);
        halo(c, -0.1, 0.1, 0.34, tone::gold, 0.8);
        c.shift(0.24 + 0.1 * near, -0.24 - 0.1 * near);
        c.turn(pi);  // the sign points up and to the right
        drawSign(c, "sword", 0, 0, 0.5, {tone::white, tone::gold, tone::ink});
    });
});

// words TEXT: letters that jump in, once: "level up", "task done"
static Motif words("words", [](Canvas& c, const Order& order) {
    // The letters start at 1.5 times their size and settle by t = 0.35. fade climbs from 0.25 to 1
    // and falls again after 0.85, but just to 0.5, so the last frame still shows the words.
    double t = order.progress(), size = t < 0.35 ? 1.5 - t * 1.4 : 1,
           fade = t > 0.85 ? (1 - t) / 0.15 * 0.5 + 0.5 : std::min(1.0, t * 4 + 0.25);
    Colour colour = tint(order, "gold");
    c.group();
    double glow = std::sin(std::min(1.0, t) * pi);
    c.push();
    c.shift(c.width / 2, c.height / 2);
    c.scale(c.width / 2, c.height / 2);
    c.circle(0, 0, 0.98)
        .fill(Paint::glow({0, 0}, 1, {colour.alpha(0.75 * glow), colour.alpha(0.3 * glow), colour.alpha(0)}));
    c.pop();
    // textWidth is asked for size 1, so the division gives the size that fills 0.62 of the width.
    // With a text width of 4 on 400 by 120 that is 62, and half the height, 60, wins.
    double letters = std::min(c.height * 0.5, c.width * 0.62 / c.textWidth(order.word(0), 1)) * size;
    c.text(order.word(0), c.width / 2, c.height / 2, letters,
           Paint({0, c.height * 0.3}, {0, c.height * 0.7}, {tone::white, tone::bright, tone::gold}),
           mix(tone::red, tone::ink, 0.5), letters * 0.08);
    Dice dice(4);
    for (int i = 0; i < 8; ++i)
        spark(c, c.width * dice.real(0.1, 0.9), c.height * dice.real(0.15, 0.85), c.height * 0.14, colour,
              std::max(0.0, std::sin((t * 2 + dice.real(0, 1)) * pi)));
    c.ungroup(fade);
});

// emote NUMBER: a small face that moves
static Motif emote("emote", [](Canvas& c, const Order& order) {
    // One number picks the eyes by its remainder by 7 and the mouth by its remainder by 5: 8 gives
    // eyes 1 and mouth 3. std::stoi throws when the word is not a number.
    int kind = std::stoi(order.word(0, "1"));
    double t = order.phase(), sway = std::sin(t * 2 * pi);
    centred(c, [&] {
        if (kind % 5 == 0)
            c.turn(sway * 0.2);
        else
            c.shift(0, sway * 0.06);
        Colour base = kind % 7 == 3 ? rgb(0xf2a08c) : kind % 7 == 6 ? rgb(0xa8d8c0) : rgb(0xf8d668);
        c.circle(0, 0, 0.86)
            .both(Paint::glow({-0.25, -0.35}, 1.4, {mix(base, tone::white, 0.5), base, mix(base, tone::bronze, 0.5)}),
                  tone::ink, 0.08);
        for (double side : {-1.0, 1.0}) {  // seven pairs of eyes, five mouths: 35 faces
            double x = 0.32 * side;
            switch (kind % 7) {
                case 0:
                    c.ellipse(x, -0.15, 0.1, 0.17).fill(tone::ink);
                    break;
                case 1:
                    c.arc(x, -0.08, 0.16, pi, 2 * pi).stroke(tone::ink, 0.1);
                    break;
                case 2:
                    c.circle(x, -0.15, 0.2).both(tone::white, tone::ink, 0.05);
                    c.circle(x + sway * 0.06, -0.12, 0.09).fill(tone::ink);
                    break;
                case 3:
                    c.move(x - side * -0.18, -0.38).line(x - side * 0.16, -0.22).stroke(tone::ink, 0.1);
                    c.circle(x, -0.08, 0.09).fill(tone::ink);
                    break;
                case 4:
                    c.move(x - 0.16, -0.28).line(x + 0.14, -0.14).line(x - 0.16, 0).stroke(tone::ink, 0.09);
                    break;
                case 5:
                    drawSign(c, "heart", x, -0.15, 0.22, {tone::white, tone::red, tone::red});
                    break;
                default:
                    c.move(x - 0.16, -0.12).line(x + 0.16, -0.12).stroke(tone::ink, 0.1);
            }
        }
        switch (kind % 5) {
            case 0:
                c.arc(0, 0.12, 0.42, 0.15 * pi, 0.85 * pi).stroke(tone::ink, 0.1);
                break;
            case 1:
                c.arc(0, 0.15, 0.4, 0, pi).close().both(rgb(0x9c3a30), tone::ink, 0.07);
                break;
            case 2:
                c.arc(0, 0.68, 0.32, 1.15 * pi, 1.85 * pi).stroke(tone::ink, 0.1);
                break;
            case 3:
                c.ellipse(0, 0.42, 0.13, 0.17 + 0.04 * sway).both(rgb(0x9c3a30), tone::ink, 0.07);
                break;
            default:
                c.move(-0.28, 0.42).curve(-0.1, 0.3, 0.1, 0.56, 0.28, 0.42).stroke(tone::ink, 0.09);
        }
        // Six shares no factor with 5 or 7, so tears are not tied to one pair of eyes or one
        // mouth. The drop slides down with the phase.
        if (kind % 6 == 2)  // a tear
            c.ellipse(0.5, 0.1 + t * 0.45, 0.09, 0.14).both(rgb(0x8fd0f0), tone::blue, 0.04);
    });
});

// soft: one soft round light, the texture of particles
static Motif soft("soft", [](Canvas& c, const Order& order) {
    centred(c, [&] { halo(c, 0, 0, 1, tint(order, "white"), 1); });
});

// A single spark that swells from 0.4 to full strength and back. Outside a row progress is 1,
// which gives 0.4.
static Motif twinkle("twinkle", [](Canvas& c, const Order& order) {
    centred(c, [&] { spark(c, 0, 0, 0.95, tint(order, "gold"), 0.4 + 0.6 * std::sin(order.progress() * pi)); });
});

// wipe: a plate on which a line of text appears; it stays as the last frame leaves it
static Motif wipe("wipe", [](Canvas& c, const Order& order) {
    double t = order.progress(), w = c.width, h = c.height, edge = w * (0.1 + 0.9 * t);
    c.push();
    // The plate is drawn at full width and cut at edge, so its colours stay in place as more is
    // uncovered. The pop ends the cut and lets the spark shine past the edge.
    c.rect(0, 0, edge, h).clip();
    c.rect(0, 2, w, h - 4)
        .fill(Paint(
            {0, 0}, {w, 0},
            {tone::ink.alpha(0), tone::deep.alpha(0.95), tone::deep, tone::deep.alpha(0.95), tone::ink.alpha(0)}));
    c.rect(0, 1, w, 1.5)
        .rect(0, h - 2.5, w, 1.5)
        .fill(Paint({0, 0}, {w, 0}, {tone::gold.alpha(0), tone::gold, tone::gold.alpha(0)}));
    c.pop();
    // The last frame is the one that stays, so it has no spark.
    if (t < 1) spark(c, edge - 6, h / 2, h * 0.5, tone::gold, 1 - t * 0.5);
});

// stream: light that gathers on the left and runs over to the right, once
static Motif stream("stream", [](Canvas& c, const Order& order) {
    Colour colour = tint(order, "mint");
    double t = order.progress(), left = c.width * 0.14, right = c.width * 0.86, y = c.height / 2;
    // gather is full at about t = 0.45 and arrive starts at 0.6, so the left light stands a while
    // before it drains.
    double gather = std::sin(std::min(1.0, t * 2.2) * pi / 2), arrive = std::clamp((t - 0.6) / 0.4, 0.0, 1.0);
    halo(c, left, y, c.height * 0.42 * gather, colour, 0.9 * (1 - arrive));
    halo(c, right, y, c.height * 0.46 * arrive, tone::gold, 0.95 * arrive);
    Dice dice(8);
    for (int i = 0; i < 26; ++i) {
        // Both numbers are thrown before the test below, so a skipped spark does not change the
        // throws of the others. A flight lasts 0.25 and starts by 0.75 at the latest, so it is
        // over at t = 1.
        double start = dice.real(0.1, 0.75), part = std::clamp((t - start) / 0.25, 0.0, 1.0),
               arch = dice.real(-0.42, 0.42);
        if (part <= 0 || part >= 1) continue;
        // The sine is 0 at both ends, so the paths spread out in the middle but leave from one
        // point and arrive at one point.
        spark(c, left + (right - left) * part, y + std::sin(part * pi) * arch * c.height, c.height * 0.07,
              mix(colour, tone::gold, part), 1);
    }
});
