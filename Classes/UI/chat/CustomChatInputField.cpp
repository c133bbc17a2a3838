/*
 * Holds one line of typed text and redraws it through a preview label whenever it changes. Typing,
 * deleting and appended face codes end in setInputText(), which also moves the cursor and scrolls.
 * A tap arms the field and asks the delegate to open the keyboard; while armed, the field passes
 * the keyboard's coming and going on to the delegate.
 */
#include "UI/chat/CustomChatInputField.h"

#include <algorithm>

#include "UI/chat/CustomLabel.h"
#include "UI/common/kit/ScreenKit.h"
#include "base/Utf8.h"
#include "input/ScrollView.h"
#include "scene/Motions.h"

// Characters of one and two bytes, and of the longer ones Chinese letters with just three marks, which came with the
// game.
static bool isAccepted(char32_t character) {
    // Below 0x800 lies what UTF-8 writes in one or two bytes: é (0xE9) passes, € (0x20AC) does
    // not.
    return character < 0x800 || (character >= 0x4E00 && character <= 0x9FEF) || character == U'！' ||
           character == U'，' || character == U'？';
}

CustomChatInputField* CustomChatInputField::create(float visibleWidth, float height, float fontSize,
                                                   float maxTextWidth) {
    auto* field = autoreleased(new CustomChatInputField);
    // A tap just above the line counts too.
    field->setContentSize({visibleWidth, 1.5f * height});

    ScrollView* view = field->view_ = ScrollView::create({visibleWidth, height});
    view->setContentSize({maxTextWidth, height});
    field->addChild(view);

    // With room to spare, so that it never wraps: a face that loses a digit turns into its code, which is wider.
    field->preview_ = CustomLabel::create("", {.fontSize = fontSize, .width = 2 * maxTextWidth, .height = height});
    field->preview_->setPosition(0, ui().getSize(-4));
    view->addChild(field->preview_);

    Node* cursor = field->cursor_ = Sprite::create("chat/cursor.png");
    view->addChild(cursor);
    cursor->setScaleY(2);
    cursor->setVisible(false);
    cursor->runMotion(RepeatForever::create(Sequence::create({FadeIn::create(0.3f), FadeOut::create(0.3f)})));
    return field;
}

// --- The text

void CustomChatInputField::setInputText(const std::string& text) {
    preview_->setText(text_ = text);
    const float end = preview_->getLastPositionX();
    cursor_->setPositionX(end);
    // How far the cursor would stick out on the right. With a view of 145, an end at 160 and a
    // cursor of 2 it is 17, so the content moves to -17; a negative value means that the text fits
    // and the offset stays 0.
    const float beyond = end + cursor_->getContentSize().width - view_->getViewSize().width;
    view_->setContentOffset({-std::max(0.0f, beyond), 0});
}

void CustomChatInputField::append(const std::string& text) {
    const float room = view_->getContentSize().width - ui().getSize(20);
    // Measures the text before the addition, so the last piece may run into the 20 units kept free
    // for it.
    if (preview_->getLastPositionX() > room) return;
    setInputText(text_ + text);
}

void CustomChatInputField::insertText(const char* text, int length) {
    const std::string typed(text, std::size_t(length));
    // A leading line break is the return key. Otherwise one character that is not accepted rejects
    // the whole insertion.
    if (typed.starts_with('\n'))
        closeTextInput();
    else if (std::ranges::all_of(utf8::decode(typed), isAccepted))
        append(typed);
}

void CustomChatInputField::deleteBackward() {
    // Decoded first, so that a character of several bytes goes as a whole.
    std::vector<char32_t> characters = utf8::decode(text_);
    if (characters.empty()) return;
    characters.pop_back();
    setInputText(utf8::encode(characters));
}

// --- The keyboard

bool CustomChatInputField::openTextInput() {
    cursor_->setVisible(true);
    return attachKeyboard();
}

bool CustomChatInputField::closeTextInput() {
    return detachKeyboard();
}

// The cursor is hidden here rather than in closeTextInput(), so that it also goes when the
// keyboard is detached by another way.
bool CustomChatInputField::detachKeyboard() {
    cursor_->setVisible(false);
    return TextClient::detachKeyboard();
}

void CustomChatInputField::onKeyboardDidShow(const KeyboardNotice& notice) {
    // Other fields raise the keyboard too; without the check for armed_ the bar would move for
    // them.
    if (armed_ && delegate_ && notice.rectangle.height > 0) delegate_->onKeyboardOpeningCustomChatInputField();
}

void CustomChatInputField::onKeyboardWillHide(const KeyboardNotice&) {
    // Disarms in the same step, so that one closing is reported once.
    if (std::exchange(armed_, false) && delegate_) delegate_->onKeyboardClosingCustomChatInputField();
}

bool CustomChatInputField::onTouchBegan(Touch& touch) {
    if (!hit(touch.current)) return false;
    return armed_ = true;
}

void CustomChatInputField::onTouchEnded(Touch&) {
    if (armed_ && delegate_) delegate_->openTextInputCustomChatInputField();
}

void CustomChatInputField::onEnter() {
    Layer::onEnter();
    keyboard::addDelegate(this);
}

void CustomChatInputField::onExit() {
    // Stops listening before letting go, so a keyboard that leaves because of this exit is not
    // reported to the delegate.
    keyboard::removeDelegate(this);
    letGo();
    Layer::onExit();
}
