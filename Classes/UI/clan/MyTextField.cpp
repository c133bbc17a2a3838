/*
 * A one-line text box that is fed by the keyboard and clips its label to its own size. Typing and
 * deleting both go through setString(), which places the label anew after each change.
 */
#include "UI/clan/MyTextField.h"

#include "UI/common/kit/ScreenKit.h"

MyTextField* MyTextField::create(float width, float height, float fontSize, Align align) {
    auto* field = autoreleased(new MyTextField);
    field->setContentSize(ui().getSize(width, height));
    field->setClipping(true);
    put(field, ui().createColorLayer({10, 10, 10}, width, height), {0, 0});
    field->label_ = putText(field, "", {0, 50}, {.size = fontSize, .align = align});
    return field;
}

void MyTextField::setString(const std::string& text) {
    label_->setString(text);
    const float box = getContentSize().width, width = label_->getContentSize().width, anchor = label_->getAnchor().x;
    // With a box of 100, a text of 140 and anchor 0, x is -40, so the last 100 show.
    label_->setPositionX(width > box ? box - width * (1 - anchor) : box * anchor);
}

void MyTextField::insertText(const char* text, int length) {
    const std::string_view typed(text, std::size_t(std::max(0, length)));
    const std::string_view line = typed.substr(0, typed.find('\n'));
    // An insertion that would pass the limit is refused whole, so no character is cut in two.
    if (!line.empty()) {
        if (getString().size() + line.size() > maxLength_) return;
        setString(getString() + std::string(line));
    }
    if (line.size() < typed.size()) detachKeyboard();
}

void MyTextField::deleteBackward() {
    // Drops UTF-8 continuation bytes, then the lead byte: "帮" loses two, then one.
    std::string text = getString();
    while (text.size() > 1 && (text.back() & 0xC0) == 0x80) text.pop_back();
    if (!text.empty()) text.pop_back();
    setString(text);
}

void MyTextField::onExit() {
    letGo();
    Layer::onExit();
}
