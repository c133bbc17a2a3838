/*
 * Keeps the typed text apart from what the label lays out. Changes to text, colours or password
 * mode end in show(), which picks the placeholder, a row of dots or the end of the text. Keyboard
 * input arrives in insertText() and deleteBackward(), which ask the delegate first and then go
 * through setString().
 */
#include "input/TextField.h"

#include "base/Utf8.h"
#include "draw/Font.h"
#include "draw/TextLines.h"

// As much of a text's end as the field's box holds: whole lines, or the last characters where one line has room.
static std::string endInBox(const std::string& text, float fontSize, Size box) {
    // A field made without a box has no limit, so its text stays whole.
    if (box.width <= 0 || box.height <= 0) return text;
    Font& font = Font::ofSize(fontSize);
    const std::vector<char32_t> all = utf8::decode(text);
    // Rounds down to whole lines: a height of 50 at a line height of 20 gives 2. Room for 0 or 1
    // takes the branch for a single line.
    const auto room = std::size_t(box.height / font.getLineHeight());
    std::size_t first = 0;
    if (room > 1) {
        const std::vector<TextLine> lines = linesOf(all, font, box.width);
        if (lines.size() > room) first = lines[lines.size() - room].first;
    } else {
        first = all.size();
        // Steps back from the end while characters fit. With width 25 and advances of 10, 15 and 5
        // are left, the third would give -5, and two characters stay.
        for (float left = box.width; first > 0 && all[first - 1] != '\n'; --first)
            if ((left -= font.getAdvance(all[first - 1])) < 0) break;
    }
    return utf8::encode({all.begin() + std::ptrdiff_t(first), all.end()});
}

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
    layOut(text_.empty() ? placeholder_ : endInBox(password_ ? hidden : text_, getFontSize(), getBox()));
    // The label's own setter, because this class's setColour() would store the placeholder's
    // colour as the text's and call show() again without end.
    Label::setColour(text_.empty() ? placeholderColour_ : textColour_);
}

void TextField::setString(const std::string& text) {
    text_ = text;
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
    // A lone line break closes the keyboard; one inside a longer insertion becomes part of the
    // text.
    if (typed == "\n")
        detachKeyboard();
    else
        setString(text_ + typed);
}

void TextField::deleteBackward() {
    auto characters = utf8::split(text_);
    // With nothing to delete the delegate is not asked.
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
