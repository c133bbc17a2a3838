// Panels, frames, buttons, bars, lines and everything else that screens are put together from.
#include "Canvas.h"
#include "Order.h"
#include "Signs.h"

#include <algorithm>
#include <cmath>
#include <map>
#include <numbers>

using std::numbers::pi;

// Joins the words from the given index on with single spaces. Motifs whose first word is a colour,
// kind or sign pass 1, those that are all text pass 0. With no words left the result is empty,
// which many callers test before they measure or draw it.
static std::string spaced(const Order& order, size_t from) {
    std::string text;
    for (size_t i = from; i < order.words.size(); ++i) text += (i > from ? " " : "") + order.words[i];
    return text;
}

// A key pattern in a corner, its point at (0, 0) and its arms along both axes.
static void fret(Canvas& c, double size, Colour colour, double thickness) {
    // The pattern lies on a grid of five steps, so size 26 gives steps of 5.2. The first path runs
    // in from the end of one arm through the corner and curls up at the end of the other; the
    // second hooks the first arm back inwards. The thickness isn't scaled along with the size.
    double s = size / 5;
    c.move(5 * s, 0)
        .line(0, 0)
        .line(0, 5 * s)
        .line(3 * s, 5 * s)
        .line(3 * s, 2 * s)
        .line(1.4 * s, 2 * s)
        .line(1.4 * s, 3.4 * s);
    c.stroke(colour, thickness);
    c.move(5 * s, 0).line(5 * s, 3 * s).line(3 * s, 3 * s).stroke(colour, thickness);
}

// Draws the same corner four times. Bit 0 of the counter picks the right side and bit 1 the lower
// one, so 0 is top left and 3 bottom right. The shift must come before the scale: the origin goes
// to the corner first, then -1 mirrors the arms so that they point into the picture.
static void frets(Canvas& c, double inset, double size, Colour colour, double thickness) {
    for (int corner = 0; corner < 4; ++corner) {
        c.push();
        c.shift(corner & 1 ? c.width - inset : inset, corner & 2 ? c.height - inset : inset);
        c.scale(corner & 1 ? -1 : 1, corner & 2 ? -1 : 1);
        fret(c, size, colour, thickness);
        c.pop();
    }
}

// A curled cloud, the quiet pattern of large areas.
static void curl(Canvas& c, double x, double y, double size, Colour colour) {
    // The cloud is drawn in units of its size around its own middle. Its widest line runs from
    // -1.3 to 1.2, so a size of 20 covers 26 pixels to the left of x and 24 to the right. The pop
    // keeps shift and scale from the next cloud.
    c.push();
    c.shift(x, y);
    c.scale(size, size);
    c.arc(-0.45, 0, 0.3, 0.6, 5.4).stroke(colour, 0.08);
    c.arc(0.1, -0.18, 0.42, 2.9, 7.2).stroke(colour, 0.08);
    c.arc(0.62, 0.05, 0.24, 4.2, 8.4).stroke(colour, 0.08);
    c.move(-1.3, 0.32).line(1.2, 0.32).move(-0.7, 0.5).line(0.5, 0.5).stroke(colour, 0.08);
    c.pop();
}

// Scatters clouds on a loose grid, with the order's seed behind the jitter. The remainder of y by
// 3 staggers the rows: y = 40 leaves 1 and starts at x = 90, y = 132 leaves 0 and starts at 50, y
// = 224 leaves 2 and starts at 130. Then it repeats.
static void pattern(Canvas& c, const Order& order, double opacity) {
    Dice dice(order.seed);
    for (double y = 40; y < c.height; y += 92)
        for (double x = 50 + std::fmod(y, 3) * 40; x < c.width; x += 176)
            curl(c, x + dice.real(-18, 18), y + dice.real(-10, 10), dice.real(15, 26), tone::mint.alpha(opacity));
}

// panel [plain|light|wood|paper] [corners=0] [text=title] [bars=LENGTH] [closes=1]: the ground of a window. "corners=0"
// keeps its corners free for frames; the bars are the health of two who fight on it
static Motif panel("panel", [](Canvas& c, const Order& order) {
    std::string kind = order.word(0, "plain");
    // Below 150 pixels on the shorter side there is no room for ornament: pattern, inner line and
    // corner keys are left out, and the rim moves closer to the edge.
    bool small = std::min(c.width, c.height) < 150;
    double inset = small ? 3 : 6, radius = small ? 6 : 3;
    Paint ground = kind == "light"   ? Paint({0, 0}, {0, c.height}, {rgb(0x1c4a63), rgb(0x103044)})
                   : kind == "wood"  ? Paint({0, 0}, {0, c.height}, {rgb(0x4a3822), rgb(0x2b2116)})
                   : kind == "paper" ? Paint({0, 0}, {0, c.height}, {rgb(0xf2e8cf), rgb(0xdccda6)})
                                     : Paint({0, 0}, {0, c.height}, {rgb(0x12384e), rgb(0x092433)});
    // A JPEG has no transparency, so rounded corners would show whatever lies behind them; there
    // the ink fills the whole rectangle. The ground goes on top, 1.5 pixels further in, which
    // leaves the ink as a thin outline.
    c.round(0, 0, c.width, c.height, order.name.ends_with(".jpg") ? 0 : radius * 2).fill(tone::ink);
    c.round(1.5, 1.5, c.width - 3, c.height - 3, radius * 2).fill(ground);
    if (!small) {
        // The clip holds the clouds inside the rim, since they are placed without regard to it. It
        // has to end with the pop, before the rim and the title are drawn. On paper the opacity is
        // 0, so no cloud shows.
        c.push();
        c.rect(inset, inset, c.width - 2 * inset, c.height - 2 * inset).clip();
        pattern(c, order, kind == "paper" ? 0.0 : 0.055);
        c.pop();
    }
    Colour edge = kind == "paper" ? tone::bronze : tone::gold;
    c.round(inset, inset, c.width - 2 * inset, c.height - 2 * inset, radius).stroke(edge.alpha(0.9), small ? 1.4 : 2);
    if (!small) {
        c.round(inset + 5, inset + 5, c.width - 2 * inset - 10, c.height - 2 * inset - 10, radius)
            .stroke(edge.alpha(0.4), 1);
        if (order.option("corners") != "0") frets(c, inset + 9, 26, edge.alpha(0.75), 1.6);
    }
    // The two numbers are the right ends of the bars as parts of the width, and the length reaches
    // left from them in pixels. On a panel 1000 wide, a length of 200 gives bars from 235 to 435
    // and from 658.3 to 858.3. A length of 0 means no bars.
    if (const double length = order.number("bars", 0))
        for (double right : {0.435, 0.8583})
            c.round(right * c.width - length, 0.23 * c.height - 11, length, 22, 3)
                .both(tone::named("red"), tone::gold, 1.5);
    if (order.option("closes") == "1") {  // where a button without a look of its own closes the dialog
        const double middle = 25;
        // The disc keeps 25 - 19 = 6 pixels from the top and right edges. The first stroke of the
        // cross is only added to the path; the stroke call after the second one paints both.
        c.circle(c.width - middle, middle, 19).both(tone::named("red"), tone::gold, 2);
        c.move(c.width - middle - 7, middle - 7).line(c.width - middle + 7, middle + 7);
        c.move(c.width - middle + 7, middle - 7).line(c.width - middle - 7, middle + 7).stroke(tone::bright, 3.5);
    }
    // The title comes from an option, unlike on buttons and plates, because the first word here is
    // the kind of ground. "at" is the height of its middle in pixels from the top.
    if (std::string title = order.option("text"); !title.empty())
        c.text(title, c.width / 2, order.number("at", 24), order.number("size", 22), tone::bright, tone::ink, 1.5);
});

// frame STYLE [foot=PART]: only the border; the middle stays open, but for a dark strip at its foot for a text
static Motif frame("frame", [](Canvas& c, const Order& order) {
    // Styles without a branch below, the default "1" among them, get the border of the last else.
    // Whatever the style, the order is ground, foot strip, then borders from wide to narrow, as
    // later lines cover earlier ones.
    std::string style = order.word(0, "1");
    double w = c.width, h = c.height;
    // The line is centred on the inset, so half its thickness goes to either side: inset 6 with
    // thickness 9 covers 1.5 to 10.5 pixels from the edge. To stay whole, a line needs an inset of
    // at least half its thickness.
    auto border = [&](double inset, double radius, Colour colour, double thickness) {
        c.round(inset, inset, w - 2 * inset, h - 2 * inset, radius).stroke(colour, thickness);
    };
    // These meet the ground that screens lay inside them.
    if (style == "8" || style == "9") c.round(4, 4, w - 8, h - 8, style == "8" ? 10 : 3).fill(rgb(0x061c28));
    // The part is measured from the height: with h = 200 and 0.25 the strip runs from 150 to 195.
    // It stops 5 pixels short of the edges, and the borders drawn afterwards lie over its rim.
    if (const double foot = order.number("foot", 0))
        c.rect(5, h - h * foot, w - 10, h * foot - 5).fill(tone::ink.alpha(0.8));
    if (style == "4") {  // what is selected
        // A pale wide line makes the glow. Gold 4 wide with bright 2 wide on the same path then
        // leaves one pixel of gold on either side of the bright line.
        border(6, 5, tone::bright.alpha(0.25), 9);
        border(4.5, 5, tone::gold, 4);
        border(4.5, 5, tone::bright, 2);
    } else if (style == "8") {  // a speech bubble
        border(4, 10, tone::ink.alpha(0.5), 6);
        border(4, 10, tone::mint, 2.5);
        border(8, 7, tone::mint.alpha(0.25), 4);
    } else if (style == "tip") {  // meets the ground that dialogs lay inside it
        border(8, 3, rgb(0x00263c, 0.95), 10);
        border(3, 4, tone::ink, 6);
        border(3.5, 4, tone::gold, 3);
        border(8, 2, tone::gold.alpha(0.35), 1);
    } else if (style == "info") {
        // Thickness 10 at inset 5 inks the outer ten pixels completely. The gold line sits in the
        // middle of that band and the jade one on its inner edge, where the corner keys start too.
        border(5, 6, tone::ink, 10);
        border(5, 6, tone::gold, 3);
        border(10, 3, tone::jade, 2);
        frets(c, 10, 18, tone::gold.alpha(0.8), 1.5);
    } else if (style == "3") {
        border(3, 3, tone::bronze, 2);
        border(5.5, 2, tone::ink.alpha(0.4), 2);
    } else if (style == "2" || style == "9") {
        border(4, 4, tone::ink.alpha(0.6), 5);
        border(4, 4, style == "2" ? tone::jade : tone::mint, 2);
    } else {
        // Shared by every style not named above; "6" differs only in its small corner keys.
        border(4, 4, tone::ink.alpha(0.65), 6);
        border(4, 4, tone::gold, 2);
        border(8, 2, tone::gold.alpha(0.35), 1);
        if (style == "6") frets(c, 7, 11, tone::gold, 1.3);
    }
});

// Builds a button from the back to the front: shadow, dark rim, golden rim, coloured face, gloss.
// The last two pixels of the height belong to the shadow, so with y = 0 and h = 40 the rim ends at
// 38, the gold covers 1.5 to 36.5, the face 3.5 to 34.5 and the gloss 5 to about 16.8. Radii
// shrink with the insets to keep the curves parallel. The width must be above 10 and the height
// above 9, or the inner shapes have no extent.
static void buttonShape(Canvas& c, double x, double y, double w, double h, double radius, Colour base) {
    c.round(x, y + 2, w, h - 2, radius).fill(tone::black.alpha(0.45));
    c.round(x, y, w, h - 2, radius).fill(mix(tone::bronze, tone::ink, 0.25));
    c.round(x + 1.5, y + 1.5, w - 3, h - 5, radius - 1)
        .fill(Paint({0, y}, {0, y + h}, {tone::bright, tone::gold, tone::bronze}));
    c.round(x + 3.5, y + 3.5, w - 7, h - 9, radius - 3);
    c.fill(Paint({0, y + 3}, {0, y + h - 5}, {mix(base, tone::white, 0.28), base, mix(base, tone::ink, 0.45)}));
    c.round(x + 5, y + 5, w - 10, (h - 9) * 0.38, radius - 4)
        .fill(Paint({0, y}, {0, y + h * 0.45}, {tone::white.alpha(0.28), tone::white.alpha(0.04)}));
}

// button COLOUR [text] [sign=NAME] [side=1]: the sign stands in the middle, or left of a text; "side" leaves room for
// one that the game writes
static Motif button("button", [](Canvas& c, const Order& order) {
    Colour base = tone::named(order.word(0, "jade"));
    buttonShape(c, 0, 0, c.width, c.height, order.number("round", std::min(12.0, c.height / 2)), base);
    std::string text = spaced(order, 1);
    // The text is measured at size 1, so the free width divided by that gives the largest size
    // that fits. The lower bound of 1 keeps an empty text from dividing by zero. A button of 120 x
    // 40 with a text 4 units wide gets min(20, 102 / 4) = 20.
    double size = order.number("size", std::min(c.height * 0.5, (c.width - 18) / std::max(1.0, c.textWidth(text, 1))));
    if (std::string sign = order.option("sign"); !sign.empty()) {
        // A sign stands in the middle only if nothing is to be read beside it, whether the text is
        // drawn here or announced by "side".
        double at = text.empty() && order.option("side") != "1" ? c.width / 2 : c.height * 0.62;
        drawSign(c, sign, at, c.height / 2 - 1, c.height * 0.3);
        if (!text.empty()) {
            // The sign takes 1.3 heights away from the text. On the button of 120 x 40 with 4
            // units of text the size falls to (120 - 52) / 4 = 17, and the text, centred at 74,
            // covers 40 to 108, clear of the sign, whose radius of 12 around 24.8 ends at 36.8.
            size = std::min(size, (c.width - c.height * 1.3) / std::max(1.0, c.textWidth(text, 1)));
            c.text(text, c.width / 2 + c.height * 0.35, c.height / 2 - 1, size, tone::bright, tone::ink, 1.5);
        }
        return;
    }
    c.text(text, c.width / 2, c.height / 2 - 1, size, tone::bright, tone::ink, 1.5);
});

// round SIGN [colour=jade]: a small round button
static Motif roundButton("round", [](Canvas& c, const Order& order) {
    // Every radius follows the shorter side, so the button stays round in an oblong picture. At 40
    // pixels the golden disc has a radius of 18.5, the face 15.8 and the sign 10; what the face
    // leaves open is the golden rim.
    double r = std::min(c.width, c.height) / 2, x = c.width / 2, y = c.height / 2;
    Colour base = tone::named(order.option("colour", "jade"));
    c.circle(x, y + 1, r - 0.5).fill(tone::black.alpha(0.4));
    c.circle(x, y, r - 1.5).fill(Paint({0, y - r}, {0, y + r}, {tone::bright, tone::gold, tone::bronze}));
    c.circle(x, y, r * 0.84 - 1)
        .fill(Paint({0, y - r}, {0, y + r}, {mix(base, tone::white, 0.3), base, mix(base, tone::ink, 0.5)}));
    drawSign(c, order.word(0), x, y, r * order.number("size", 0.5));
});

// emblem SIGN [caption] [colour=deep] [band=HEIGHT]: a button of the main screen, a medallion with its name below. The
// sign makes room for a dark band across the middle, on which the game writes
static Motif emblem("emblem", [](Canvas& c, const Order& order) {
    std::string caption = spaced(order, 1);
    // With a caption the medallion moves up to the top of the picture, and y is taken from r
    // before r shrinks by 3. A picture of 100 x 120 gives r = 48 and y = 49, then r = 45, so the
    // disc covers 4 to 94 and leaves the foot to the caption.
    double x = c.width / 2, r = std::min(c.width, c.height) / 2 - 2, y = caption.empty() ? c.height / 2 : r + 1;
    if (!caption.empty()) r -= 3;
    Colour base = tone::named(order.option("colour", "deep"));
    c.circle(x, y + 2, r).fill(tone::black.alpha(0.35));
    c.circle(x, y, r).fill(Paint({0, y - r}, {0, y + r}, {tone::bright, tone::gold, tone::bronze}));
    c.circle(x, y, r * 0.9)
        .fill(Paint::glow({x, y - r * 0.2}, r, {mix(base, tone::mint, 0.45), base, mix(base, tone::ink, 0.55)}));
    c.circle(x, y, r * 0.8).stroke(tone::bright.alpha(0.25), 1);
    SignColours colours{tone::bright, tone::named(order.option("accent", "jade")), tone::ink};
    // The sign is fitted between the top of the disc and the band. At 100 x 100 without a caption
    // and with a band of 30, the disc starts at 2 and the band at 35, which gives the sign a
    // radius of 16.5 around 20.5. It reaches 37, so the band has to be drawn after it to cover the
    // overlap.
    if (const double band = order.number("band", 0)) {
        const double top = (c.height - band) / 2;
        drawSign(c, order.word(0), x, (top + y - r) / 2 + 2, (top + r - y) / 2, colours);
        c.round(0, top, c.width, band, 5).fill(tone::ink.alpha(0.9));
    } else
        drawSign(c, order.word(0), x, caption.empty() ? y : y - r * 0.12, r * (caption.empty() ? 0.56 : 0.52), colours);
    if (!caption.empty()) {
        // The size is the smaller of a share of the height and what fits the width. The division
        // needs no lower bound, since an empty caption never gets here. The text sits on the foot
        // of the picture: at size 20 its middle is 14 pixels above the edge.
        double size = std::min(order.number("size", c.height * 0.235), (c.width - 2) / c.textWidth(caption, 1));
        c.text(caption, x, c.height - size * 0.7, size,
               Paint({0, c.height - size * 1.2}, {0, c.height}, {tone::bright, tone::gold}), tone::ink, 2);
    }
});

// Splits at "|" and keeps empty pieces: "a||b" gives three lines, the middle one empty. The result
// has at least one entry even for an empty text, so callers can divide by the number of lines.
static std::vector<std::string> splitLines(const std::string& text) {
    std::vector<std::string> lines{""};
    for (char letter : text) {
        if (letter == '|')
            lines.emplace_back();
        else
            lines.back() += letter;
    }
    return lines;
}

// Splits UTF-8 text into characters. Bytes of the form 10xxxxxx continue a character, all others
// begin one, so "第a" with its four bytes gives two entries. The text has to start with a beginning
// byte, because a continuing one is added to the last entry.
static std::vector<std::string> lettersOf(const std::string& text) {
    std::vector<std::string> letters;
    for (char byte : text) {
        if ((byte & 0xc0) != 0x80) letters.emplace_back();
        letters.back() += byte;
    }
    return letters;
}

// title TEXT: letters of gold, the way screens and buildings carry their names. "|" begins a new line
static Motif title("title", [](Canvas& c, const Order& order) {
    std::string text = spaced(order, 0);
    // The bound of 0.1 only guards the division for an empty text. This size holds for lying text;
    // the upright branch replaces it.
    double size = order.number("size", std::min(c.height * 0.86, (c.width - 6) / std::max(0.1, c.textWidth(text, 1))));
    // Without a colour of its own the title runs from bright to gold. A given colour runs into a
    // darker shade of itself instead, as gold would clash with it.
    Colour main = tone::named(order.option("colour", "bright")),
           low = order.options.count("colour") ? mix(main, tone::ink, 0.25) : tone::gold;
    double x = c.width / 2;
    Colour edge = order.option("edge").empty() ? tone::ink : tone::named(order.option("edge"));
    if (order.option("upright") == "1") {  // from top to bottom
        const std::vector<std::string> letters = lettersOf(text);
        // Every letter gets an equal share of the height less two pixels at each end. Four letters
        // in 40 x 204 have steps of 50 with middles at 27, 77, 127 and 177; their size is
        // min(34.4, 49) = 34.4, so here the width decides.
        double step = (c.height - 4) / double(letters.size());
        size = std::min(c.width * 0.86, step * 0.98);
        for (size_t i = 0; i < letters.size(); ++i) {
            double middle = 2 + step * (double(i) + 0.5);
            c.text(letters[i], x, middle, size, Paint({0, middle - size / 2}, {0, middle + size / 2}, {main, low}),
                   edge, size * 0.07);
        }
        return;
    }
    const std::vector<std::string> lines = splitLines(text);
    for (std::size_t i = 0; i < lines.size(); ++i) {
        // Lines share the height evenly: two lines in 100 pixels have their middles at 25 and 75.
        // The colours are laid around each middle, so each line shows the full run from light to
        // dark.
        double middle = c.height * (double(i) + 0.5) / double(lines.size());
        c.text(lines[i], x, middle, size, Paint({0, middle - size / 2}, {0, middle + size / 2}, {main, low}), edge,
               std::max(1.2, size * 0.07));
    }
});

// plate COLOUR [text]: a name plate that fades out to both sides
static Motif plate("plate", [](Canvas& c, const Order& order) {
    Colour base = tone::named(order.word(0, "ink"));
    double w = c.width, h = c.height, strength = order.number("strength", 0.85);
    // The colour has no opacity at both ends and full strength between them, so the plate needs no
    // border at its sides. "strength" changes only this ground, not the golden lines or the text.
    c.rect(0, 1, w, h - 2)
        .fill(Paint({0, 0}, {w, 0}, {base.alpha(0), base.alpha(strength), base.alpha(strength), base.alpha(0)}));
    Paint line({0, 0}, {w, 0}, {tone::gold.alpha(0), tone::gold, tone::bright, tone::gold, tone::gold.alpha(0)});
    // Both rules go into one path and one fill, so they share the same run of colours across the
    // width.
    c.rect(0, 0, w, 1.5).rect(0, h - 1.5, w, 1.5).fill(line);
    std::string text = spaced(order, 1);
    // The test also protects the division by the text's width, which has no lower bound here.
    if (!text.empty())
        c.text(text, w * order.number("x", 0.5), h / 2,
               order.number("letters", std::min(h * 0.66, (w - 16) / c.textWidth(text, 1))), tone::bright, tone::ink,
               1.2);
});

// board [colour] [sign=NAME at=0.5]: a wooden or jade board with a rim, for names and rows
static Motif board("board", [](Canvas& c, const Order& order) {
    // "quiet" draws the colour towards night, for boards that should stay in the background; 0
    // leaves it as it is. "strength" is the opacity of rim and ground alike, while the line around
    // them keeps its own.
    Colour base = mix(tone::named(order.word(0, "deep")), tone::night, order.number("quiet", 0));
    double radius = order.number("round", std::min(8.0, c.height / 3)), opacity = order.number("strength", 0.92);
    c.round(0.5, 0.5, c.width - 1, c.height - 1, radius).fill(tone::ink.alpha(opacity));
    c.round(2, 2, c.width - 4, c.height - 4, radius - 1)
        .fill(Paint({0, 0}, {0, c.height},
                    {mix(base, tone::sky, 0.12).alpha(opacity), mix(base, tone::ink, 0.35).alpha(opacity)}));
    c.round(2, 2, c.width - 4, c.height - 4, radius - 1)
        .stroke(tone::named(order.option("edge", "gold")).alpha(0.85), 1.4);
    // Corner keys need some height to be legible, so boards of 60 pixels or less go without, as do
    // those ordered with plain=1. At a height of 72 the keys are 12 pixels large, and from 96 on
    // they stay at 16.
    if (c.height > 60 && order.option("plain") != "1")
        frets(c, 6, std::min(16.0, c.height / 6), tone::gold.alpha(0.6), 1.2);
    // The sign comes before the text, which may therefore lie across it. "at" moves the sign along
    // the width only, while the text can be moved both ways with "x" and "y".
    if (std::string sign = order.option("sign"); !sign.empty())
        drawSign(c, sign, c.width * order.number("at", 0.5), c.height / 2,
                 std::min(c.width, c.height) * order.number("size", 0.3),
                 {tone::bright.alpha(0.9), tone::jade, tone::ink});
    if (std::string text = spaced(order, 1); !text.empty())
        c.text(text, c.width * order.number("x", 0.5), c.height * order.number("y", 0.5),
               order.number("letters", std::min(c.height * 0.5, (c.width - 14) / c.textWidth(text, 1))), tone::bright,
               tone::ink, 1.2);
});

// places COLOUR: a board with the rows of the five best on its left half
static Motif places("places", [](Canvas& c, const Order& order) {
    // Hands the same order on, so every word and option of a board works here too. The rows are
    // then drawn over it.
    Motif::find("board")(c, order);
    // Rows are in fixed pixels, 73 high at steps of 77: the first covers 83 to 156 and the fifth
    // 391 to 464. The picture must be at least that high and more than 468 wide to hold them.
    double top = 81;
    for (const char* place : {"第一名", "第二名", "第三名", "第四名", "第五名"}) {
        c.round(12, top + 2, 456, 73, 6).fill(tone::ink.alpha(0.45));
        c.text(place, 54, top + 38, 22, tone::bright, tone::ink, 1.2);
        top += 77;
    }
});

// slot COLOUR [filled=1] [open=PART]: the frame around an item or a head, open in the middle; "open" leaves only its
// corners, so that a text can stand on the edge
static Motif slot("slot", [](Canvas& c, const Order& order) {
    Colour colour = tone::named(order.word(0, "gold"));
    double w = c.width, h = c.height, edge = order.number("edge", std::max(2.5, w * 0.04)), radius = w * 0.07;
    // "open" is the part of the width that stays free between the corners. At w = 100 and 0.4 the
    // corner squares are 30 pixels wide. At 0 the corner equals w / 2, the test fails and nothing
    // is clipped. All four squares go into one clip, which is not taken back, so it also limits
    // everything that follows in this motif.
    if (const double corner = w * (1 - order.number("open", 0)) / 2; corner < w / 2) {
        for (double x : {0.0, w - corner})
            for (double y : {0.0, h - corner}) c.rect(x, y, corner, corner);
        c.clip();
    }
    // The ground goes in before the frame, whose strokes then cover its outer edge.
    if (order.option("filled") == "1") {
        c.round(1, 1, w - 2, h - 2, radius).fill(Paint({0, 0}, {0, h}, {rgb(0x143244), rgb(0x0a1c27)}));
        c.round(edge + 1, edge + 1, w - 2 * edge - 2, h - 2 * edge - 2, radius * 0.6).stroke(tone::mint.alpha(0.12), 2);
    }
    // Ink and colour follow the same path in two widths. At w = 100 the edge is 4: the ink covers
    // 0 to 5 and the colour 1 to 4, which leaves one pixel of ink as an outline on both sides. The
    // edge has to be wider than 1 for the colour to show.
    c.round(edge / 2 + 0.5, edge / 2 + 0.5, w - edge - 1, h - edge - 1, radius).stroke(tone::ink, edge + 1);
    c.round(edge / 2 + 0.5, edge / 2 + 0.5, w - edge - 1, h - edge - 1, radius);
    c.stroke(Paint({0, 0}, {w * 0.3, h}, {mix(colour, tone::white, 0.6), colour, mix(colour, tone::ink, 0.45)}),
             edge - 1);
    if (order.option("glow") == "1")
        c.round(edge + 1.5, edge + 1.5, w - 2 * edge - 3, h - 2 * edge - 3, radius * 0.7)
            .stroke(mix(colour, tone::white, 0.5).alpha(0.5), 3);
    // Studs on the four corners, picked by the two bits of the counter: 1 is right, 2 is below.
    // They come last because they cover the joints of the frame.
    for (int corner = 0; corner < 4; ++corner) {
        double x = corner & 1 ? w - edge * 0.9 : edge * 0.9, y = corner & 2 ? h - edge * 0.9 : edge * 0.9;
        c.circle(x, y, edge * 0.75).both(mix(colour, tone::white, 0.35), tone::ink, 0.8);
    }
});

// cell [selected=1]: the ground of a place in a grid
static Motif cell("cell", [](Canvas& c, const Order& order) {
    bool selected = order.option("selected") == "1";
    c.round(1, 1, c.width - 2, c.height - 2, 6)
        .fill(Paint({0, 0}, {0, c.height},
                    selected ? std::vector<Colour>{rgb(0x3f7a97, 0.9), rgb(0x1d4c66, 0.9)}
                             : std::vector<Colour>{rgb(0x1a455e, 0.85), rgb(0x0c2737, 0.85)}));
    c.round(1.5, 1.5, c.width - 3, c.height - 3, 6).stroke(selected ? tone::bright : tone::bronze, selected ? 3 : 1.3);
    // A faint square in an empty place. It takes both sides from the width, so it stays square
    // even if the cell is higher than wide.
    if (order.option("shadow") == "1")
        c.round(c.width * 0.2, c.height * 0.2, c.width * 0.6, c.width * 0.6, 6).stroke(tone::mint.alpha(0.15), 2);
});

// line [COLOUR] [plain=1]: a rule that fades out, with a diamond in its middle if there is room and it isn't plain
static Motif line("line", [](Canvas& c, const Order& order) {
    Colour colour = tone::named(order.word(0, "gold"));
    double w = c.width, h = c.height;
    // A picture higher than wide gets an upright rule, two pixels thick and without shadow or
    // diamond.
    if (h > w) {
        c.rect(w / 2 - 1, 0, 2, h).fill(Paint({0, 0}, {0, h}, {colour.alpha(0), colour, colour.alpha(0)}));
        return;
    }
    // Very low pictures get a rule no thicker than themselves. The dark copy lies one pixel lower
    // and is drawn first, so that the rule stands out from light grounds as well.
    double thick = std::min(2.0, h);
    c.rect(0, h / 2 - thick / 2 + 1, w, thick)
        .fill(Paint({0, 0}, {w, 0}, {tone::black.alpha(0), tone::black.alpha(0.5), tone::black.alpha(0)}));
    c.rect(0, h / 2 - thick / 2, w, thick)
        .fill(Paint({0, 0}, {w, 0}, {colour.alpha(0), colour, mix(colour, tone::white, 0.4), colour, colour.alpha(0)}));
    // Nine pixels are the least height at which the diamonds can be made out. With w = 200 and h =
    // 10 the middle one spans 91 to 109 and the small ones 78 to 90 and 110 to 122, so one pixel
    // stays free between them.
    if (h >= 9 && order.option("plain") != "1") {
        c.poly({{w / 2 - h * 0.9, h / 2}, {w / 2, 1}, {w / 2 + h * 0.9, h / 2}, {w / 2, h - 1}})
            .both(mix(colour, tone::white, 0.4), tone::ink, 1);
        c.poly({{w / 2 - h * 2.2, h / 2}, {w / 2 - h * 1.6, h * 0.25}, {w / 2 - h, h / 2}, {w / 2 - h * 1.6, h * 0.75}})
            .poly({{w / 2 + h * 2.2, h / 2},
                   {w / 2 + h * 1.6, h * 0.25},
                   {w / 2 + h, h / 2},
                   {w / 2 + h * 1.6, h * 0.75}})
            .fill(colour);
    }
});

// bar COLOUR: what fills a progress bar; stretched by screens, so it looks the same all along
static Motif bar("bar", [](Canvas& c, const Order& order) {
    Colour colour = tone::named(order.word(0, "jade"));
    c.rect(0, 0, c.width, c.height)
        .fill(Paint({0, 0}, {0, c.height}, {mix(colour, tone::white, 0.55), colour, mix(colour, tone::ink, 0.4)}));
    // The gloss is at least one pixel high, or it would fade away on low bars: a bar of 4 pixels
    // would otherwise get 0.8.
    c.rect(0, c.height * 0.15, c.width, std::max(1.0, c.height * 0.2)).fill(tone::white.alpha(0.25));
});

// track [open=1] [rim=WIDTH]: the trough of a progress bar, or only its rim
static Motif track("track", [](Canvas& c, const Order& order) {
    // The radius can't exceed half the height, where the ends are already full half circles.
    double w = c.width, h = c.height, radius = std::min(h / 2, order.number("round", 4));
    if (order.option("open") != "1")
        c.round(0, 0, w, h, radius).fill(Paint({0, 0}, {0, h}, {rgb(0x06121a, 0.95), rgb(0x163649, 0.95)}));
    const Paint gold({0, 0}, {0, h}, {tone::bright, tone::gold, tone::bronze});
    if (const double rim = order.number("rim", 0)) {
        // A stroke of width rim, set in by half of it, fills exactly the outer band: a rim of 6
        // covers 0 to 6. The golden line is then centred at 5, just inside the inner edge of that
        // band.
        c.round(rim / 2, rim / 2, w - rim, h - rim, radius).stroke(tone::deep, rim);
        c.round(rim - 1, rim - 1, w - 2 * rim + 2, h - 2 * rim + 2, radius - rim / 2).stroke(gold, 1.3);
    }
    // The outline comes last and is drawn with or without a rim. Ink covers 0 to 2 and gold 0.35
    // to 1.65, so a dark seam stays on both sides.
    c.round(1, 1, w - 2, h - 2, radius).stroke(tone::ink, 2);
    c.round(1, 1, w - 2, h - 2, radius).stroke(gold, 1.3);
});

// field: where something is typed
static Motif field("field", [](Canvas& c, const Order& order) {
    // The cap at half the height turns low fields into pills instead of letting the corners
    // overlap.
    double radius = std::min(c.height / 2, order.number("round", 6));
    c.round(0.5, 0.5, c.width - 1, c.height - 1, radius)
        .fill(Paint({0, 0}, {0, c.height}, {rgb(0x040e15, 0.9), rgb(0x102e3f, 0.9)}));
    c.round(1.2, 1.2, c.width - 2.4, c.height - 2.4, radius).stroke(tone::gold.alpha(0.85), 1.5);
});

// tab [selected=1]
static Motif tab("tab", [](Canvas& c, const Order& order) {
    bool selected = order.option("selected") == "1";
    double w = c.width, h = c.height;
    c.push();
    // The shapes below are 20 pixels higher than the tab and the clip cuts them off. Their lower
    // corners, which begin to bend 8 pixels or more below the edge, stay out of sight, so the tab
    // looks open towards the page under it. Without the clip its sides would run on past the foot.
    c.rect(0, 0, w, h).clip();
    Colour base = selected ? tone::jade : rgb(0x123649);
    c.round(1, 2, w - 2, h + 20, 14).fill(tone::ink);
    c.round(2.5, 3.5, w - 5, h + 20, 13)
        .fill(Paint({0, 0}, {0, h}, {mix(base, tone::mint, selected ? 0.35 : 0.12), base, mix(base, tone::ink, 0.35)}));
    c.round(3.5, 4.5, w - 7, h + 20, 12).stroke(selected ? tone::bright : tone::bronze, selected ? 2.2 : 1.5);
    c.pop();
    // The mark of the chosen tab stands outside the clipped part, on the last rows of the picture,
    // and fades out over the middle 60 percent of the width.
    if (selected)
        c.rect(w * 0.2, h - 4, w * 0.6, 3)
            .fill(Paint({w * 0.2, 0}, {w * 0.8, 0}, {tone::bright.alpha(0), tone::bright, tone::bright.alpha(0)}));
});

// sign NAME [main=] [accent=]: a sign on its own
static Motif sign("sign", [](Canvas& c, const Order& order) {
    // Each of the three colours can be ordered by itself. The name takes all words, so it may
    // contain spaces.
    SignColours colours{tone::named(order.option("main", "bright")), tone::named(order.option("accent", "jade")),
                        tone::named(order.option("edge", "ink"))};
    drawSign(c, spaced(order, 0), c.width / 2, c.height / 2, std::min(c.width, c.height) * order.number("size", 0.48),
             colours);
});

// box [ticked=1]: a tick box
static Motif box("box", [](Canvas& c, const Order& order) {
    // A square of 84 percent of the shorter side, centred both ways: 50 x 40 gives a side of 33.6
    // at x = 8.2 and y = 3.2. Everything else, the tick included, is measured from that side.
    double s = std::min(c.width, c.height) * 0.84, x = (c.width - s) / 2, y = (c.height - s) / 2;
    c.round(x, y, s, s, s * 0.16).fill(Paint({0, y}, {0, y + s}, {rgb(0x06121a), rgb(0x173d53)}));
    c.round(x + 1, y + 1, s - 2, s - 2, s * 0.16).stroke(tone::gold, 2);
    if (order.option("ticked") == "1")
        drawSign(c, "check", c.width / 2, c.height / 2, s * 0.42, {tone::named("green"), tone::jade, tone::ink});
});

// seal TEXT [colour=red]: a stamp
static Motif seal("seal", [](Canvas& c, const Order& order) {
    std::string text = spaced(order, 0);
    Colour colour = tone::named(order.option("colour", "red"));
    double w = c.width, h = c.height;
    c.push();
    // The origin moves to the middle first, so that the stamp turns around its own centre and not
    // around a corner of the picture. All shapes after this are laid out around (0, 0).
    c.shift(w / 2, h / 2);
    c.turn(order.number("turn", 0));
    // "part" shrinks the stamp within its picture; a turned one needs that margin, as its corners
    // swing outwards.
    double sw = w * order.number("part", 0.94), sh = h * order.number("part", 0.94);
    c.round(-sw / 2, -sh / 2, sw, sh, std::min(sw, sh) * 0.14)
        .both(Paint({0, -h / 2}, {0, h / 2}, {mix(colour, tone::white, 0.15), colour}), mix(colour, tone::ink, 0.5),
              1.2);
    c.round(-sw / 2 + 3, -sh / 2 + 3, sw - 6, sh - 6, std::min(sw, sh) * 0.1).stroke(tone::paper.alpha(0.7), 1);
    // The size is limited by the height and by the width less 4 pixels on each side. The bound of
    // 0.1 keeps an empty text from dividing by zero.
    c.text(text, 0, 0, std::min(sh * 0.74, (sw - 8) / std::max(0.1, c.textWidth(text, 1))), tone::paper);
    c.pop();
});

// badge COLOUR [text]: a round mark with a number or a letter
// With hollow=1 its middle is dark, for a text in its own colour.
static Motif badge("badge", [](Canvas& c, const Order& order) {
    Colour colour = tone::named(order.word(0, "red"));
    double r = std::min(c.width, c.height) / 2, x = c.width / 2, y = c.height / 2;
    c.circle(x, y, r - 0.5).fill(tone::ink.alpha(0.7));
    // The centre of the light lies up and to the left of the disc's centre, which makes the badge
    // look like a ball lit from there.
    c.circle(x, y, r - 1.5)
        .both(Paint::glow({x - r * 0.25, y - r * 0.35}, r * 1.3,
                          {mix(colour, tone::white, 0.65), colour, mix(colour, tone::ink, 0.35)}),
              tone::bright, std::max(1.0, r * 0.1));
    // Covers the inner 80 percent of the radius, so only a ring of the bright ball is left around
    // the text.
    if (order.option("hollow") == "1") c.circle(x, y, r * 0.8).fill(mix(colour, tone::ink, 0.92));
    // Short texts are held by the height, longer ones by the width. With r = 20, a text one unit
    // wide gets size 24 and one of two units 32 / 2 = 16.
    if (std::string text = spaced(order, 1); !text.empty())
        c.text(text, x, y, std::min(r * 1.2, r * 1.6 / c.textWidth(text, 1)), tone::white, tone::ink, 1);
});

// digit TEXT COLOUR: one picture of a number
static Motif digit("digit", [](Canvas& c, const Order& order) {
    // The colour is the second word here, since the first is the text itself.
    Colour colour = tone::named(order.word(1, "bright"));
    // The size may exceed the height of the picture, as digits don't fill the whole height of
    // their type. In 20 x 30 the width decides: min(33.6, 29) = 29.
    double size = std::min(c.height * 1.12, c.width * 1.45);
    c.text(order.word(0), c.width / 2, c.height / 2, size,
           Paint({0, 2}, {0, c.height}, {mix(colour, tone::white, 0.6), colour, mix(colour, tone::ink, 0.25)}),
           tone::ink, std::max(1.0, size * 0.07));
});

// shade [COLOUR] [strength=]: a soft dark place under something, or a veil over it
static Motif shade("shade", [](Canvas& c, const Order& order) {
    Colour colour = tone::named(order.word(0, "black"));
    double strength = order.number("strength", 0.55);
    if (order.option("soft") == "1") {
        c.push();
        // Middle and half sides of the picture become the unit, so the circle of radius 1 turns
        // into an ellipse that touches all four edges. The glow is given in the same units and
        // loses its opacity exactly at the rim, so no edge is seen.
        c.shift(c.width / 2, c.height / 2);
        c.scale(c.width / 2, c.height / 2);
        c.circle(0, 0, 1).fill(
            Paint::glow({0, 0}, 1, {colour.alpha(strength), colour.alpha(strength * 0.7), colour.alpha(0)}));
        c.pop();
        return;
    }
    c.round(0, 0, c.width, c.height, order.number("round", 4)).fill(colour.alpha(strength));
});

// Draws nothing at all, for places where a picture is wanted but should not be seen.
static Motif empty("empty", [](Canvas&, const Order&) {});

// strip [colour]: a strip across the screen with a line of gold on its upper edge
static Motif strip("strip", [](Canvas& c, const Order& order) {
    Colour base = tone::named(order.word(0, "night"));
    c.rect(0, 4, c.width, c.height - 4)
        .fill(Paint({0, 0}, {0, c.height},
                    {mix(base, tone::sky, 0.12).alpha(0.95), mix(base, tone::ink, 0.6).alpha(0.97)}));
    c.rect(0, 2, c.width, 4).fill(tone::ink);
    c.rect(0, 3, c.width, 2).fill(tone::gold);
    c.rect(0, 9, c.width, 1).fill(tone::gold.alpha(0.35));
});

// speech [TEXT] [at=X]: a paper balloon with its tail at the bottom left, or straight below that part of its width
static Motif speech("speech", [](Canvas& c, const Order& order) {
    double w = c.width, h = c.height, tail = order.number("tail", h * 0.18);
    Colour low = rgb(0xe7dab5);
    Paint ground({0, 0}, {0, h}, {rgb(0xfbf4e0), low});
    // The presence of "at" matters, not its value. With it the tail is 32 pixels wide and hangs
    // evenly around its tip; without it the tail starts between 20 and 32 percent of the width and
    // leans left to 14 percent.
    const bool below = order.options.count("at") > 0;
    const double tip = w * order.number("at", 0.14), left = below ? tip - 16 : w * 0.2,
                 right = below ? tip + 16 : w * 0.32;
    // The order hides the seam. First comes the tail with its outline, then the balloon over the
    // tail's upper end, then a patch in the ground's lowest colour that wipes out the balloon's
    // outline where the tail joins it. With h = 100 and a tail of 18, the balloon ends at 80 and
    // the patch reaches from 76 to 94, so it crosses that outline.
    c.move(left, h - tail - 4).line(tip, h - 2).line(right, h - tail - 4).both(ground, tone::ink, 3);
    c.round(2, 2, w - 4, h - tail - 4, std::min(18.0, h / 4)).both(ground, tone::ink, 2.5);
    c.move(left + 3, h - tail - 6).line(tip + (below ? 0 : 6), h - 6).line(right - 5, h - tail - 6).fill(low);
    c.round(6, 6, w - 12, h - tail - 12, std::min(14.0, h / 5)).stroke(tone::bronze.alpha(0.5), 1.2);
    if (std::string text = spaced(order, 0); !text.empty())
        c.text(text, w / 2, (h - tail) / 2, (h - tail) * 0.4, tone::ink);
});

// ribbon TEXT [colour=red]: a ribbon, for victories and titles
static Motif banner("ribbon", [](Canvas& c, const Order& order) {
    Colour base = tone::named(order.option("colour", "red"));
    double w = c.width, h = c.height, ends = h * 0.5;
    // Both ends come from the same points: "way" is 1 on the left and -1 on the right, so offsets
    // always lead inwards. With h = 100 an end reaches 75 pixels in and its notch 25. The band,
    // drawn next, starts at 40 and covers the inner part, as if the ends were folded behind it.
    for (double side : {0.0, 1.0}) {
        double x = side ? w : 0, way = side ? -1 : 1;
        c.poly({{x, h * 0.32},
                {x + way * ends * 1.5, h * 0.32},
                {x + way * ends * 1.5, h * 0.96},
                {x, h * 0.96},
                {x + way * ends * 0.5, h * 0.64}})
            .both(mix(base, tone::ink, 0.4), tone::ink, 1.5);
    }
    c.round(ends * 0.8, 2, w - ends * 1.6, h * 0.78, 4)
        .both(Paint({0, 0}, {0, h * 0.8}, {mix(base, tone::white, 0.25), base, mix(base, tone::ink, 0.3)}), tone::ink,
              1.5);
    c.round(ends * 0.8 + 4, 6, w - ends * 1.6 - 8, h * 0.78 - 8, 3).stroke(tone::bright.alpha(0.8), 1.5);
    std::string text = spaced(order, 0);
    // The middle of the text follows the band, which takes only the upper 80 percent or so of the
    // height, not the whole picture.
    c.text(text, w / 2, h * 0.4, std::min(h * 0.56, (w - ends * 2.4) / std::max(0.1, c.textWidth(text, 1))),
           Paint({0, h * 0.1}, {0, h * 0.7}, {tone::white, tone::bright, tone::gold}), tone::ink, 2);
});

// chain: links from top to bottom
static Motif chain("chain", [](Canvas& c, const Order& order) {
    bool across = order.option("across") == "1";
    double w = c.width, h = c.height;
    // With "across" the second pass swaps both ends and so lays the other diagonal over the first.
    // Otherwise the loop stops after one chain down the middle.
    for (int pass = 0; pass < 2; ++pass) {
        double x0 = pass ? w * 0.92 : w * 0.08, x1 = pass ? w * 0.08 : w * 0.92;
        // One link for about every 15 pixels of the diagonal. At 100 x 200 that is 216.9 / 15, cut
        // to 14, and as both ends are counted 15 links are drawn. Each is 20 long, so neighbours
        // overlap.
        int links = int(std::hypot(x1 - x0, h) / 15);
        for (int i = 0; i <= links; ++i) {
            double part = double(i) / links;
            c.push();
            c.shift(across ? x0 + (x1 - x0) * part : w / 2, h * (0.06 + 0.88 * part));
            c.turn(std::atan2(h * 0.88, x1 - x0));
            // Links alternate between 12 and 6 pixels of breadth, as if every other one were seen
            // from its side. The wider ink stroke beneath gives each link its outline.
            c.round(-10, i % 2 ? -3 : -6, 20, i % 2 ? 6 : 12, 5).stroke(tone::ink, 5);
            c.round(-10, i % 2 ? -3 : -6, 20, i % 2 ? 6 : 12, 5).stroke(mix(tone::gold, tone::grey, 0.4), 2.6);
            c.pop();
        }
        if (!across) break;
    }
});

// card COLOUR [NAME|MOTTO] [back=1]: a playing card
static Motif card("card", [](Canvas& c, const Order& order) {
    Colour colour = tone::named(order.word(0, "jade"));
    double w = c.width, h = c.height;
    c.round(0.5, 0.5, w - 1, h - 1, 10).fill(tone::ink);
    c.round(2.5, 2.5, w - 5, h - 5, 9)
        .fill(Paint({0, 0}, {0, h}, {mix(colour, tone::ink, 0.35), mix(colour, tone::ink, 0.75)}));
    c.round(5, 5, w - 10, h - 10, 7)
        .stroke(Paint({0, 0}, {0, h}, {tone::bright, mix(colour, tone::white, 0.4), tone::bronze}), 3);
    frets(c, 12, 20, tone::gold, 1.6);
    // The back adds rings and a lotus to the same frame; it doesn't prevent a sign or a text from
    // being drawn as well.
    if (order.option("back") == "1") {
        for (double r : {0.36, 0.3, 0.2}) c.circle(w / 2, h / 2, w * r).stroke(tone::gold.alpha(0.8), 2);
        drawSign(c, "lotus", w / 2, h / 2, w * 0.14, {tone::bright, tone::rose, tone::ink});
    }
    if (std::string sign = order.option("sign"); !sign.empty())
        drawSign(c, sign, w / 2, h * order.number("at", 0.5), w * 0.22,
                 {tone::bright.alpha(0.9), mix(colour, tone::white, 0.2), tone::ink});
    // The first line is the name at up to 20 percent of the width, the rest are the motto at up to
    // 9. At w = 200 and h = 300 they stand at 150, 190 and 208. The step is taken before the size
    // drops, so the first gap suits the large line.
    double y = h * order.number("y", 0.5), largest = w * 0.2;
    for (const std::string& text : splitLines(spaced(order, 1))) {
        // An empty line still takes up its space, but it can't be measured for the division below.
        if (!text.empty())
            c.text(text, w / 2, y, std::min(largest, (w - 30) / c.textWidth(text, 1)), tone::bright, tone::ink, 2);
        y += largest;
        largest = w * 0.09;
    }
});

// scroll [TEXT] [hanging=1|open=1]: paper between two rods. A hanging one is written from top to bottom, its columns
// from right to left with "|" between them, the first one larger; an open one goes on beyond the right edge.
static Motif scroll("scroll", [](Canvas& c, const Order& order) {
    const bool hanging = order.option("hanging") == "1", open = order.option("open") == "1";
    const double w = c.width, h = c.height, rod = 12, in = 7;
    const Paint paper({0, 0}, {0, h}, {rgb(0xf7eed8), rgb(0xe6d6ae)}),
        wood({0, 0}, {0, h}, {rgb(0x8a5a34), rgb(0x4a2d1c)});
    // The paper ends beneath the middle of the rods and stays 7 pixels in from their tips. Which
    // axis gets which inset depends on how the scroll hangs: a hanging one has x = 7 and y = 6, a
    // lying one the reverse.
    const double x = hanging ? in : rod / 2, y = hanging ? rod / 2 : in;
    // An open scroll runs 20 pixels past the picture, so that its right edge and corners are cut
    // off and the sheet seems to go on.
    const double right = open ? w + 20 : w - x;
    c.round(x + 2, y + 4, right - x, h - 2 * y, 2).fill(tone::black.alpha(0.3));
    c.round(x, y, right - x, h - 2 * y, 2).both(paper, tone::ink, 2);
    c.round(x + 9, y + 9, right - x - 18, h - 2 * y - 18, 2).stroke(tone::bronze.alpha(0.6), 1.3);
    // Rods come after the paper to cover its ends. An open scroll gets only the first one, since
    // its other end is out of sight.
    for (int end = 0; end < (open ? 1 : 2); ++end) {
        if (hanging) {
            const double top = end ? h - rod - 1 : 1;
            c.round(4, top, w - 8, rod, 3)
                .both(Paint({0, top}, {0, top + rod}, {rgb(0xa87244), rgb(0x4a2d1c)}), tone::ink, 2);
            for (double side : {1.0, w - 7}) c.round(side, top - 1, 6, rod + 2, 2).both(tone::gold, tone::ink, 1.2);
        } else {
            const double left = end ? w - rod - 1 : 1;
            c.round(left, 4, rod, h - 8, 3)
                .both(Paint({left, 0}, {left + rod, 0}, {rgb(0xa87244), rgb(0x4a2d1c)}), tone::ink, 2);
            for (double side : {1.0, h - 7}) c.round(left - 1, side, rod + 2, 6, 2).both(tone::gold, tone::ink, 1.2);
        }
    }
    const std::string text = spaced(order, 0);
    if (text.empty()) return;
    if (!hanging) {
        c.text(text, w * order.number("x", 0.5), h * order.number("y", 0.5), order.number("letters", h * 0.4),
               tone::ink);
        return;
    }
    const std::vector<std::string> columns = splitLines(text);
    // Columns go from right to left, half a column's step before the letters and half after. With
    // w = 200 and letters of 20, the first column has size 27 and its middle at 160.8; the next
    // has size 20 and its middle at 130.6.
    double at = w - x - 16;
    for (std::size_t i = 0; i < columns.size(); ++i) {
        const double size = order.number("letters", 20) * (i ? 1 : 1.35);
        at -= size * 0.6;
        // Starts 20 pixels below the upper end of the paper, which leaves room for the rod and the
        // inner line.
        double below = y + 20 + size / 2;
        for (const std::string& letter : lettersOf(columns[i])) {
            c.text(letter, at, below, size, i ? mix(tone::ink, tone::bronze, 0.25) : tone::red);
            below += size * 1.12;
        }
        at -= size * 0.6 + 2;
    }
});

// dial: half of a great ring at the left edge of a picture of 240 x 480, through the three places of a choice
static Motif dial("dial", [](Canvas& c, const Order&) {
    // The centre lies 35 pixels left of the picture, so only the right part of the ring is seen.
    // At mid height the band covers 222 - 35 = 187 with 20 to each side, that is 167 to 207.
    const double x = -35, y = 240, r = 222, wide = 40;
    const auto ring = [&](double radius) -> Canvas& { return c.circle(x, y, radius); };
    ring(r).fill(Paint::glow({x, y}, r, {tone::night.alpha(0.75), tone::night.alpha(0.5), tone::night.alpha(0.3)}));
    ring(r).stroke(tone::ink, wide + 6);
    ring(r).stroke(Paint({0, y - r}, {0, y + r}, {rgb(0x1c4a63), rgb(0x092433)}), wide);
    // One pass for the inner and one for the outer edge of the band: a strong line at 20 pixels
    // from its middle and a faint one at 14, inside the band on both sides.
    for (double side : {-1., 1.}) {
        ring(r + side * wide / 2).stroke(Paint({0, y - r}, {0, y + r}, {tone::bright, tone::gold, tone::bronze}), 3);
        ring(r + side * (wide / 2 - 6)).stroke(tone::gold.alpha(0.4), 1);
    }
    for (double radius : {162., 112.}) ring(radius).stroke(tone::gold.alpha(0.6), 1.5);
    for (int i = 0; i < 8; ++i) {  // the eight trigrams
        c.push();
        c.shift(x, y);
        // The half step sets the signs at 22.5, 67.5 degrees and so on, so none stands exactly on
        // an axis.
        c.turn((i + 0.5) * pi / 4);
        for (int k = 0; k < 3; ++k) {
            // The three lines lie 124, 137 and 150 from the centre, between the thin rings at 112
            // and 162.
            const double up = -124 - 13 * k;
            // The bits of i choose the lines, the lowest bit the innermost: 5 is 101, so solid,
            // broken, solid. The eight values thus give each trigram once.
            if (i >> k & 1)
                c.move(-22, up).line(22, up);
            else
                c.move(-22, up).line(-5, up).move(5, up).line(22, up);
        }
        c.stroke(tone::gold.alpha(0.7), 5);
        c.pop();
    }
});

// halo: the light around what is chosen
static Motif halo("halo", [](Canvas& c, const Order&) {
    // The 7 pixels make room for the widest stroke, which reaches 6 beyond the radius and so
    // leaves one pixel free at the edge.
    const double x = c.width / 2, y = c.height / 2, r = std::min(x, y) - 7;
    c.circle(x, y, r).stroke(tone::named("yellow").alpha(0.35), 12);
    c.circle(x, y, r).stroke(tone::gold, 6);
    c.circle(x, y, r).stroke(tone::bright, 3);
});

// profile: the player's card in the corner of the map
static Motif profile("profile", [](Canvas& c, const Order&) {
    double w = c.width, h = c.height, foot = 110;
    // Lays the lower outline as an open path, from the top right corner down and along to the left
    // edge; "in" lifts its left part. It is used twice: closed through the top left corner for the
    // ground, then open for the golden line, so that no gold runs along the upper and left edges
    // of the picture.
    const auto edge = [&](double in) {
        c.move(w, 0).curve(w - 2, foot * 0.7, w, foot, w * 0.92, foot).line(w * 0.36, foot);
        c.curve(w * 0.3, h - in, w * 0.26, h - in, w * 0.2, h - in).line(0, h - in);
    };
    edge(0);
    c.line(0, 0).close();
    c.fill(Paint({0, 0}, {w, h}, {rgb(0x15415a, 0.96), rgb(0x0b2534, 0.92), rgb(0x0b2534, 0.75)}));
    edge(1);
    c.stroke(tone::gold, 2);
    c.round(124, h - 82, 328, 14, 5).both(rgb(0x06121a), tone::gold.alpha(0.8), 1.2);  // for the experience
});

// chattab NAME 0|1: a tab at the side of the chat, chosen or not
static Motif chatTab("chattab", [](Canvas& c, const Order& order) {
    // The first word is the text and the second the state, and only "1" counts as chosen.
    bool chosen = order.word(1) == "1";
    c.round(1, 1, c.width - 2, c.height - 2, 10).fill(tone::ink);
    c.round(3, 3, c.width - 6, c.height - 6, 8)
        .both(Paint({0, 0}, {0, c.height},
                    chosen ? std::vector<Colour>{mix(tone::jade, tone::mint, 0.3), tone::deep}
                           : std::vector<Colour>{tone::deep, tone::night}),
              chosen ? tone::bright : tone::bronze, 2);
    c.text(order.word(0), c.width / 2, c.height / 2, 30, chosen ? tone::white : tone::bright.alpha(0.75), tone::ink,
           1.5);
});

// wavebar: a sound wave beside the microphone
static Motif waveBar("wavebar", [](Canvas& c, const Order&) {
    // The centre lies one radius to the right of x = 3, so the arc bulges to the left and touches
    // 3 there. It opens 0.7 radians, about 40 degrees, up and down from that point. The stroke of
    // 5 then starts at 0.5, just inside the picture.
    c.arc(3 + c.height * 0.6, c.height / 2, c.height * 0.6, M_PI - 0.7, M_PI + 0.7).stroke(tone::mint, 5);
});

// One shape for both directions: "down" moves the tip to h - 1, and the foot, taken as the height
// less the tip, goes to 1 by itself. The pixel left on each side is for the outline.
static Motif triangle("triangle", [](Canvas& c, const Order& order) {
    double top = order.option("down") == "1" ? c.height - 1 : 1, foot = c.height - top;
    c.poly({{c.width / 2, top}, {c.width - 1, foot}, {1, foot}}).both(tone::bright, tone::ink, 1);
});

// spear: the hand of a dial, its weight near the lower end
static Motif spear("spear", [](Canvas& c, const Order&) {
    double w = c.width, h = c.height;
    // The blade is broadest at 30 percent of the height and narrows to a blunt end at 72 percent.
    c.poly({{w / 2, 2}, {w * 0.7, h * 0.3}, {w * 0.57, h * 0.72}, {w * 0.43, h * 0.72}, {w * 0.3, h * 0.3}})
        .both(Paint({0, 0}, {0, h * 0.7}, {tone::white, tone::named("orange"), tone::red}), tone::ink, 2);
    // Drawn after the blade so that it lies over its blunt end: in 30 x 100 the disc starts at
    // 69.2, above the blade's end at 72.
    c.circle(w / 2, h * 0.77, w * 0.26).both(tone::gold, tone::ink, 2);
});

// titlebar COLOUR: the upper edge of an information window, in the colour of what it shows
static Motif titleBar("titlebar", [](Canvas& c, const Order& order) {
    Colour colour = tone::named(order.word(0));
    double w = c.width, h = c.height;
    c.round(1, 1, w - 2, h - 4, 6)
        .fill(Paint({0, 0}, {0, h}, {mix(colour, tone::ink, 0.25), mix(colour, tone::ink, 0.7)}));
    // The gloss fades to nothing at its own lower edge, so no line is seen across the bar.
    c.rect(1, 1, w - 2, h * 0.4).fill(Paint({0, 0}, {0, h * 0.4}, {tone::white.alpha(0.2), tone::white.alpha(0)}));
    c.rect(0, h - 5, w, 3).fill(Paint({0, 0}, {w, 0}, {tone::bronze, tone::bright, tone::bronze}));
    for (double side : {0.12, 0.88}) curl(c, w * side, h * 0.48, h * 0.26, tone::bright.alpha(0.35));
});

// edition TEXT: "第", room for a number, and the text
static Motif edition("edition", [](Canvas& c, const Order& order) {
    const double size = c.height * 0.72, y = c.height / 2;
    const std::string text = order.word(0);
    c.text("第", size / 2, y, size, tone::bright, tone::ink, 2);
    // Adding half the measured width makes the text start at 20 percent of the width, however long
    // it is. In 300 x 50 the size is 36, the first character ends near 36 and the text starts at
    // 60; the number goes between them.
    c.text(text, c.width * 0.2 + c.textWidth(text, size) / 2, y, size, tone::bright, tone::ink, 2);
});

// heading TEXT: the text over a golden strip, on which a screen writes in black
static Motif heading("heading", [](Canvas& c, const Order& order) {
    const double h = c.height;
    // The letters take 36 to 64 percent of the height, and their colours are laid over just that
    // range. The strip starts at 70 percent, so the two never touch.
    c.text(order.word(0), c.width / 2, h * 0.5, h * 0.28,
           Paint({0, h * 0.36}, {0, h * 0.64}, {tone::bright, tone::gold}), tone::ink, 1.5);
    c.round(0, h * 0.7, c.width, h * 0.3, 4)
        .fill(Paint({0, h * 0.7}, {0, h}, {tone::bright, mix(tone::bright, tone::gold, 0.8)}));
});

// bracket: four players, two games, one winner
static Motif bracket("bracket", [](Canvas& c, const Order&) {
    double w = c.width, h = c.height;
    // All lines are gathered in one path and painted by the single stroke at the end, so they
    // share colour and thickness. The leftmost line moves in by 2 pixels, or half of its thickness
    // would be close to the edge.
    for (double x : {0.01, 0.33, 0.65, 0.97})
        c.move(w * x + (x < 0.1 ? 2 : 0), 2).line(w * x + (x < 0.1 ? 2 : 0), h * 0.4);
    // Joins each pair and leads down from its middle: 0.01 and 0.33 meet at 0.17, 0.65 and 0.97 at
    // 0.81. The last path joins these two and goes down to the winner.
    for (double x : {0.01, 0.65})
        c.move(w * x + 2, h * 0.4)
            .line(w * (x + 0.32), h * 0.4)
            .move(w * (x + 0.16), h * 0.4)
            .line(w * (x + 0.16), h * 0.75);
    c.move(w * 0.17, h * 0.75)
        .line(w * 0.81, h * 0.75)
        .move(w * 0.5, h * 0.75)
        .line(w * 0.5, h - 2)
        .stroke(tone::gold, 3);
});

static Motif groups("groups", [](Canvas& c, const Order&) {
    c.rect(0, 0, c.width, c.height).fill(tone::ink);
    constexpr const char* names[] = {"甲组", "乙组", "丙组", "丁组"};
    for (int i = 0; i < 4; ++i) {
        // Four equal columns with a gap: at a width of 400 each is 100 wide, its plate 94, and the
        // texts stand at 50, 150, 250 and 350.
        double w = c.width / 4;
        c.round(w * i + 3, 3, w - 6, c.height - 6, 6)
            .both(Paint({0, 0}, {0, c.height}, {tone::deep, tone::night}), tone::bronze, 1.5);
        c.text(names[i], w * (i + 0.5), c.height / 2, 24, tone::bright.alpha(0.8), tone::ink, 1);
    }
});

// link x1= y1= x2= y2=: a line between two points of a body
static Motif link("link", [](Canvas& c, const Order& order) {
    // The wide pale line goes first and the narrow bright one over it, which gives a glow. Ends
    // that aren't ordered fall back to the top left and bottom right corners.
    for (auto [colour, thick] : {std::pair{tone::named("yellow").alpha(0.3), 8.0}, std::pair{tone::bright, 2.5}})
        c.move(order.number("x1", 0), order.number("y1", 0))
            .line(order.number("x2", c.width), order.number("y2", c.height))
            .stroke(colour, thick);
});

// shining SIGN COLOUR: an item whose picture moves
static Motif shining("shining", [](Canvas& c, const Order& order) {
    // The item is drawn from the same order, so its words and options apply; only the streak of
    // light is added here.
    Motif::find("item")(c, order);
    c.push();
    c.rect(2, 2, c.width - 4, c.height - 4).clip();
    // The streak travels from half a width before the picture to half a width behind it. At w = 80
    // it starts at x = -40 and would end at 120, where even its foot, 30 pixels further left, is
    // past the edge. It is thus out of sight at both ends and the loop shows no jump.
    double x = c.width * (order.phase() * 2 - 0.5);
    c.poly({{x, 0}, {x + 16, 0}, {x - 14, c.height}, {x - 30, c.height}}).fill(tone::white.alpha(0.35));
    c.pop();
});

// tracking: "on the way" with an arrow, clearer from picture to picture
static Motif tracking("tracking", [](Canvas& c, const Order& order) {
    double t = order.progress();
    // Text and arrow are gathered and faded as one picture, so their overlapping outlines don't
    // show through. The opacity rises from 0.2, so the first picture isn't blank; halfway it is
    // 0.6.
    c.group();
    c.text("自动寻路中", c.width * 0.44, c.height / 2, c.height * 0.55,
           Paint({0, 0}, {0, c.height}, {tone::white, tone::gold}), tone::ink, 2);
    drawSign(c, "fast", c.width * 0.88, c.height / 2, c.height * 0.3);
    c.ungroup(0.2 + 0.8 * t);
});

// equipment: the places around a figure where its things are worn, as the screen lays them out
static Motif equipment("equipment", [](Canvas& c, const Order&) {
    double w = c.width, h = c.height;
    c.round(0, 0, w, h, 8).fill(Paint::glow({w / 2, h * 0.4}, h * 0.62, {rgb(0x2f6a86), rgb(0x19465f), rgb(0x0d2b3c)}));
    for (double radius : {0.3, 0.26}) c.circle(w / 2, h * 0.4, w * radius).stroke(tone::gold.alpha(0.3), 1.5);
    c.round(1, 1, w - 2, h - 2, 8).stroke(tone::gold.alpha(0.8), 2);
    // Middles of the places in fixed pixels. Less 41 and plus 1, the first place covers 1.5 to
    // 81.5 across and 3 to 83 down, the last ends at 390.5 and 542. The picture has to be at least
    // that large.
    constexpr double columns[] = {41.5, 144.5, 247.5, 350.5}, rows[] = {43, 133, 223, 313, 410, 502};
    for (size_t row = 0; row < 6; ++row) {
        for (size_t column = 0; column < 4; ++column) {
            // The upper four rows keep only their outer columns and the lower two all four, which
            // makes 4 * 2 + 2 * 4 = 16 places.
            if (row < 4 && (column == 1 || column == 2)) continue;  // the figure stands here
            double x = columns[column] - 41, y = rows[row] - 41;
            c.round(x + 1, y + 1, 80, 80, 6).fill(rgb(0x081a25, 0.85));
            c.round(x + 1, y + 1, 80, 80, 6).stroke(tone::bronze, 2);
        }
    }
});
