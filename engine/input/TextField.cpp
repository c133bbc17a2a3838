#include "input/TextField.h"

#include "base/Utf8.h"

TextField* TextField::create(const std::string& placeholder, const std::string& font, float size, Size box,
                             Align align) {
    auto* field = autoreleased(new TextField);
    field->placeholder_ = placeholder;
    field->init("", font, size, box, align, VAlign::Top);
    field->show();
    return field;
}

void TextField::show() {
    std::string hidden;
    if (password_)
        for (int i = getCharCount(); i > 0; --i) hidden += "●";
    layOut(text_.empty() ? placeholder_ : password_ ? hidden : text_);
    Label::setColour(text_.empty() ? placeholderColour_ : textColour_);
}

void TextField::setString(const std::string& text) {
    text_ = text;
    show();
}

void TextField::setPlaceholder(const std::string& text) {
    placeholder_ = text;
    show();
}

void TextField::setPlaceholderColour(Colour colour) {
    placeholderColour_ = colour;
    show();
}

void TextField::setColour(Colour colour) {
    textColour_ = colour;
    show();
}

void TextField::setPassword(bool password) {
    password_ = password;
    show();
}

int TextField::getCharCount() const {
    return utf8::length(text_);
}

bool TextField::canAttach() {
    RefPtr<TextFieldDelegate> delegate(delegate_.get());
    return !delegate || !delegate->onTextFieldAttach(this);
}

bool TextField::canDetach() {
    RefPtr<TextFieldDelegate> delegate(delegate_.get());
    return !delegate || !delegate->onTextFieldDetach(this);
}

void TextField::insertText(const char* text, int length) {
    std::string typed(text, size_t(length));
    if (typed.empty()) return;
    RefPtr<TextFieldDelegate> delegate(delegate_.get());
    if (delegate && delegate->onTextFieldInsert(this, typed)) return;
    if (typed == "\n")
        detachKeyboard();
    else
        setString(text_ + typed);
}

void TextField::deleteBackward() {
    auto characters = utf8::split(text_);
    if (characters.empty()) return;
    RefPtr<TextFieldDelegate> delegate(delegate_.get());
    if (delegate && delegate->onTextFieldDelete(this, characters.back())) return;
    characters.pop_back();
    std::string left;
    for (const auto& character : characters) left += character;
    setString(left);
}

void TextField::onExit() {
    letGo();
    Label::onExit();
}
