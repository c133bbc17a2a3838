/*
 * Sets text in lines and draws it glyph by glyph. Whatever changes the text, size, box or
 * alignment ends in layOut(), which breaks the shown text into lines and stores one pen place per
 * glyph, in points with y up. Drawing, getInk() and the shown part work from those places and from
 * textSize_. Layout measures at the plain font size and drawing takes its pictures at the window's
 * scale, so a resized window does not move line breaks.
 */
#include "draw/Label.h"

#include <algorithm>
#include <cmath>

#include "base/Utf8.h"
#include "draw/Font.h"
#include "draw/Renderer.h"
#include "draw/TextLines.h"
#include "scene/Stage.h"

namespace {
float share(Align align) {
    return align == Align::Left ? 0 : align == Align::Centre ? 0.5f : 1;
}

float share(VAlign align) {
    return align == VAlign::Top ? 0 : align == VAlign::Centre ? 0.5f : 1;
}
}  // namespace

Label::Label() {
    setAnchor({0.5f, 0.5f});
}

Label* Label::create(const std::string& text, const std::string& font, float size, Size box, Align align,
                     VAlign vertical) {
    auto* label = autoreleased(new Label);
    label->init(text, font, size, box, align, vertical);
    return label;
}

bool Label::init(const std::string& text, const std::string& font, float size, Size box, Align align, VAlign vertical) {
    // The fields are filled before layOut(), which reads the size, box and alignment.
    string_ = text;
    font_ = font;
    fontSize_ = size;
    box_ = box;
    align_ = align;
    vertical_ = vertical;
    layOut(text);
    return true;
}

void Label::setString(const std::string& text) {
    string_ = text;
    layOut(text);
}

void Label::setFontSize(float size) {
    fontSize_ = size;
    layOut();
}

void Label::setBox(Size box) {
    box_ = box;
    layOut();
}

void Label::setAlign(Align align) {
    align_ = align;
    layOut();
}

void Label::setVAlign(VAlign align) {
    vertical_ = align;
    layOut();
}

// Leaves string_ alone, so a subclass can show something else than getString() returns. Later
// changes of size, box or alignment lay out this shown text again.
void Label::layOut(const std::string& text) {
    shown_ = text;
    layOut();
}

void Label::layOut() {
    Font& font = Font::ofSize(fontSize_);
    std::vector<char32_t> text = utf8::decode(shown_);
    std::vector<TextLine> lines = linesOf(text, font, box_.width);

    float height = float(lines.size()) * font.getLineHeight();
    // A box height is a minimum: three lines of 20 in a box of 50 give 60. Without a box width,
    // the widest line decides.
    textSize_ = {box_.width, std::max(box_.height, height)};
    if (box_.width <= 0)
        for (const TextLine& line : lines) textSize_.width = std::max(textSize_.width, line.width);

    glyphs_.clear();
    glyphs_.reserve(text.size());
    // The share splits the free height above the text. With a box of 100, text of 40 and an ascent
    // of 15, the first baseline is at 85 for Top, 55 for Centre and 25 for Bottom.
    float baseline = textSize_.height - (textSize_.height - height) * share(vertical_) - font.getAscent();
    for (const TextLine& line : lines) {
        Point pen((textSize_.width - line.width) * share(align_), baseline);
        for (size_t i = line.first; i < line.end; ++i) {
            glyphs_.push_back({text[i], pen});
            pen.x += font.getAdvance(text[i]);
        }
        baseline -= font.getLineHeight();
    }
    // A shown part was cut from the old layout, so it ends here and the full size returns.
    inPart_ = false;
    setContentSize(textSize_);
}

void Label::setShownPart(Rect part) {
    // Measured against the whole text, not against an earlier part, so parts can be set one after
    // another.
    part_ = part.common(Rect({}, textSize_));  // y counts down, so its top() is the lower edge
    inPart_ = true;
    setContentSize(part_.size());
}

std::vector<Rect> Label::getInk() const {
    Font& font = Font::ofSize(fontSize_);
    std::vector<Rect> ink;
    for (const Glyph& glyph : glyphs_) {
        const Font::Picture& look = font.getPicture(glyph.code);
        Rect box(glyph.pen + look.offset, look.part.size());
        if (inPart_)
            box = Rect(box.origin() + Point(-part_.x, part_.top() - textSize_.height), box.size()).common(getOwnBox());
        // Blanks have an empty box and drop out here.
        if (box.width > 0 && box.height > 0) ink.push_back(box);
    }
    return ink;
}

void Label::draw(Renderer& renderer) {
    // Glyphs are drawn at the size they have in the window, so that they stay sharp in a large one.
    float scale = Stage::get().getViewScale();
    Font& font = Font::ofSize(fontSize_ * scale);
    // Undoes the font's enlargement: glyphs are placed in window pixels, and this leads back to
    // points.
    Affine pixels{1 / scale, 0, 0, 1 / scale, 0, 0};
    if (inPart_) {
        // Moves the part's lower left corner to the origin. In a text 100 high, a part from 20 to
        // 50 below the top has its lower edge at 50 with y up, and the shift is 50 - 100 = -50.
        pixels.tx = -part_.x;
        pixels.ty = part_.top() - textSize_.height;
        renderer.pushClip(Rect({}, part_.size()), drawnAt());
    }
    Affine at = renderer.onWholePixels(pixels.then(drawnAt()));
    auto show = [&](const Font::Picture& (Font::*picture)(char32_t), Colour colour) {
        for (const Glyph& glyph : glyphs_) {
            const Font::Picture& look = (font.*picture)(glyph.code);
            if (!look.texture) continue;
            Point pen(std::round(glyph.pen.x * scale), std::round(glyph.pen.y * scale));
            renderer.quad(look.texture, look.part, Rect(pen + look.offset, look.part.size()), at, colour);
        }
    };
    // All outlines go first, so that none covers the glyph beside it.
    if (outline_) show(&Font::getOutline, Colour(0, 0, 0, drawnTint().a));
    show(&Font::getPicture, drawnTint());
    if (inPart_) renderer.popClip();
}

float Label::lineHeight(float size) {
    return Font::ofSize(size).getLineHeight();
}

float Label::measure(std::string_view text, float size) {
    Font& font = Font::ofSize(size);
    float widest = 0;
    for (const TextLine& line : linesOf(utf8::decode(text), font, 0)) widest = std::max(widest, line.width);
    return widest;
}
