/*
 * Builds a button either from three pieces of a style or on a plain coloured area, with a label
 * above both. The disabled look is made here by swapping the pieces and the text colour, while
 * SpriteButton keeps the disabled state itself. A touch enlarges the button before SpriteButton
 * handles it, and its end, its cancelling or leaving the stage brings the saved scale back.
 */
#include "UI/common/widgets/TextButton.h"

#include <algorithm>

#include "UI/common/base/UIAdapter.h"
#include "base/Log.h"
#include "core/Lang.h"
#include "draw/Sprite.h"
#include "scene/Layer.h"

namespace {
constexpr Colour greyed{100, 100, 100};
constexpr float fontSize = 12, fixedWidthFontSize = 13, pressedScale = 1.1f;

// The left, middle and right piece of a style. The last style has no disabled look of its own.
std::string pieceName(int style, int piece, bool disabled) {
    static constexpr const char* names[] = {"left", "mid", "right"};
    // So the left piece of a disabled style 4 is "aaa/btn/btn_s0_disabled_left.png".
    if (disabled && style == eButtonStyle4) style = eButtonStyle0;
    return format("aaa/btn/btn_s%d_%s_%s.png", style, disabled ? "disabled" : "normal", names[piece]);
}
}  // namespace

TextButton::TextButton() {
    // With the anchor in the middle the button grows evenly to all sides when pressed.
    setAnchor({0.5f, 0.5f});
}

TextButton* TextButton::create(Press press, const std::string& text, int width, eButtonImageStyle style) {
    auto* button = autoreleased(new TextButton);
    button->setPress(std::move(press));
    // A button refused for its style is already autoreleased, so returning null does not leak it.
    return button->initWithStyle(text, width, style, 0) ? button : nullptr;
}

TextButton* TextButton::create(const char* text, const char* handler, int width, eButtonImageStyle style,
                               int backdrop) {
    // A script may pass null, from which no std::string can be made.
    if (!text) return nullptr;
    auto* button = autoreleased(new TextButton);
    button->setPress(scriptPress(handler ? handler : ""));
    return button->initWithStyle(text, width, style, backdrop) ? button : nullptr;
}

TextButton* TextButton::create(Press press, const std::string& text, int width, int height, Colour colour) {
    auto* button = autoreleased(new TextButton);
    button->setPress(std::move(press));
    button->initWithColour(text, UIAdapter::sharedUIAdapter()->getSize(float(width), float(height)), colour);
    return button;
}

TextButton* TextButton::createTextColorButton4Lua(const char* text, const char* handler, Size size, Colour colour) {
    if (!text) return nullptr;
    auto* button = autoreleased(new TextButton);
    button->setPress(scriptPress(handler ? handler : ""));
    button->initWithColour(text, size, colour);
    return button;
}

bool TextButton::initWithStyle(const std::string& text, int width, eButtonImageStyle style, int backdrop) {
    // The style becomes part of the file names, so it is checked before any piece is created.
    if (style < eButtonStyle0 || style >= eButtonStyleMaxCount) {
        logLine("There is no button style %d", int(style));
        return false;
    }
    style_ = style;
    UIAdapter* ui = UIAdapter::sharedUIAdapter();
    for (int i = 0; i < 3; ++i) addChild(pieces_[i] = Sprite::create(pieceName(style, i, false)), 1);
    auto& [left, middle, right] = pieces_;
    float caps = left->getContentSize().width + right->getContentSize().width, inside;
    if (width) {
        label_ = ui->createTextLabel(text, float(width), /*height*/ 0, fixedWidthFontSize);
        // A width smaller than the two end pieces together would give a negative stretch and
        // mirror the middle; it shrinks to nothing instead.
        inside = std::max(0.0f, ui->getSize(float(width)) - caps);
    } else {
        label_ = ui->createSimpleLabel(text, fontSize);
        // The text gets 2 design units of room on either side.
        inside = label_->getContentSize().width + 2 * ui->getSize(2);
    }
    Size size(width ? ui->getSize(float(width)) : inside + caps, left->getContentSize().height);
    setContentSize(size);
    // Only the middle stretches, so the ends keep their shape. For example, a size of 80 with ends
    // of 10 each leaves 60, and a middle picture 20 wide is scaled by 3.
    middle->setScaleX(inside / middle->getContentSize().width);
    left->setPosition(left->getContentSize().width / 2, size.height / 2);
    middle->setPosition(size.width / 2, size.height / 2);
    right->setPosition(size.width - right->getContentSize().width / 2, size.height / 2);

    // Above the pieces and the backdrop, which are at 1.
    addChild(label_, 2);
    label_->setColour(UIAdapter::light);
    ui->setPosition(label_, 50, 55);
    if (backdrop == 1) {
        auto* picture = Sprite::create("common/buttonBk_1.png");
        addChild(picture, 1);
        ui->setPosition(picture, 32, 52);
    }
    return true;
}

void TextButton::initWithColour(const std::string& text, Size size, Colour colour) {
    UIAdapter* ui = UIAdapter::sharedUIAdapter();
    setContentSize(size);
    // pieces_ stays empty for this kind, so showDisabled() changes nothing but its text colour.
    addChild(ColourLayer::create(colour, size));
    label_ = ui->createSimpleLabel(text, fontSize);
    addChild(label_, 2);
    label_->setColour(UIAdapter::light);
    ui->setPosition(label_, 50, 55);
}

// --- Text

void TextButton::setText(const std::string& text) {
    // The button keeps its size, even one that was made as wide as its first text.
    if (label_) label_->setString(Lang::sharedLang()->encode(text));
}

std::string TextButton::getText() const {
    return label_ ? label_->getString() : "";
}

void TextButton::setTextColor(Colour colour) {
    if (label_) label_->setColour(colour);
}

float TextButton::getFontSize() const {
    return label_ ? label_->getFontSize() : 0;
}

void TextButton::setFontSize(float size) {
    if (!label_) return;
    UIAdapter* ui = UIAdapter::sharedUIAdapter();
    Label* old = label_;
    // Without the old one's colour, and a little lower. That came with the game.
    label_ = ui->createSimpleLabel_Lang(old->getString(), size);
    removeChild(old);
    addChild(label_, 2);
    ui->setPosition(label_, 50, 50);
}

// --- Disabled look

void TextButton::setDisable(bool disabled) {
    // Compares with SpriteButton's flag, not with looksDisabled_, which follows setDisableShow()
    // alone.
    if (disabled == isDisabled()) return;
    showDisabled(disabled);
    SpriteButton::setDisable(disabled);
}

void TextButton::setDisableShow(bool disabled) {
    if (disabled == looksDisabled_ || !label_) return;
    showDisabled(disabled);
    looksDisabled_ = disabled;
}

void TextButton::showDisabled(bool disabled) {
    // Replaces a colour given by setTextColor(); enabling the button brings back the standard one,
    // not the earlier one.
    setTextColor(disabled ? greyed : UIAdapter::light);
    for (int i = 0; i < 3; ++i)
        if (pieces_[i]) pieces_[i]->setPicture(pieceName(style_, i, disabled));
}

// --- Touches

bool TextButton::onTouchBegan(Touch& touch) {
    // Tested before the enlargement, so a touch that is not for this button leaves its scale
    // alone.
    if (isDisabled() || !hit(touch.current)) return false;
    // A second touch on an enlarged button must not save the scale again. From 0.8 the button goes
    // to 0.88; saving that would make 0.88 the size it returns to.
    if (enlarges_ && !enlarged_) {
        savedScale_ = {getScaleX(), getScaleY()};
        enlarged_ = true;
        setScale(savedScale_.x * pressedScale, savedScale_.y * pressedScale);
    }
    return SpriteButton::onTouchBegan(touch);
}

void TextButton::undoEnlargement() {
    // Clearing the flag in the same step makes further calls harmless: they do not overwrite a
    // scale that was set after the touch.
    if (std::exchange(enlarged_, false)) setScale(savedScale_.x, savedScale_.y);
}

void TextButton::onTouchEnded(Touch& touch) {
    // Comes first, so that whatever SpriteButton runs at the end of the touch finds the button at
    // its usual scale.
    undoEnlargement();
    SpriteButton::onTouchEnded(touch);
}

void TextButton::onTouchCancelled(Touch& touch) {
    undoEnlargement();
    SpriteButton::onTouchCancelled(touch);
}

void TextButton::onExit() {
    // A button removed in the middle of a touch would otherwise still be enlarged when it is shown
    // again.
    undoEnlargement();
    SpriteButton::onExit();
}
