/*
 * Makes outlined labels whose box stays the same when their text changes.
 */
#include "UI/common/StrokeLabel.h"

#include "core/Lang.h"

StrokeLabel* StrokeLabel::create(const std::string& text, float width, float height, float fontSize,
                                 const std::string& font, Colour colour, Align align) {
    auto* label = autoreleased(new StrokeLabel);
    label->init(text, font, fontSize, {width, height}, align, VAlign::Top);
    label->setOutline(true);
    label->setColour(colour);
    return label;
}

void StrokeLabel::setString(const std::string& text) {
    Size box = getContentSize();
    // Fixes the present size before the new text is set, so a box fitted to the first text does
    // not follow later ones.
    if (getBox() != box) setBox(box);
    Label::setString(lang_ ? Lang::sharedLang()->encode(text) : text);
}
