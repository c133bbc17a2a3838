/*
 * Wraps one outlined Label in a node whose box is settled in create(). Text, colour and opacity
 * given to the node are handed on to the label, which does the drawing.
 */
#include "UI/common/widgets/StrokeLabel.h"

#include "core/Lang.h"

StrokeLabel* StrokeLabel::create(const std::string& text, float width, float height, float fontSize,
                                 const std::string& font, Colour colour, Align align) {
    auto* node = autoreleased(new StrokeLabel);
    Label* label = node->label_ = Label::create(text, font, fontSize, {width, height}, align);
    // With a width of 0 the given height does not count for the box either; both sides come from
    // the laid-out text.
    Size box = width > 0 ? Size(width, height) : label->getContentSize();
    node->setAnchor({0.5f, 0.5f});
    node->setContentSize(box);
    label->setOutline(true);
    label->setPosition(box.width / 2, box.height / 2);
    node->addChild(label);
    // Needs label_ to be set, since the override passes the colour on to it.
    node->setColour(colour);
    return node;
}

void StrokeLabel::setString(const std::string& text) {
    label_->setBox(getContentSize());  // that of the first text, if no width was given
    label_->setString(lang_ ? Lang::sharedLang()->encode(text) : text);
}

void StrokeLabel::setColour(Colour colour) {
    Node::setColour(colour);
    label_->setColour(colour);
}

void StrokeLabel::setOpacity(int opacity) {
    Node::setOpacity(opacity);
    label_->setOpacity(opacity);
}
