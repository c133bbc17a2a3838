/*
 * Keeps a number within limits while buttons step it and a field may be typed into. The number
 * lives twice, in count_ and as text in the field, and parse() brings them together: typed text
 * goes before count_. Changes by button, read() or setCount() end in setCount(), which holds the
 * number to the limits, writes it back and tells onChange.
 */
#include "UI/common/kit/CountStepper.h"

#include <algorithm>
#include <climits>

#include "UI/common/kit/ScreenKit.h"
#include "UI/common/widgets/EditBox2.h"

CountStepper* CountStepper::create(TouchHost* screen, const Limits& limits) {
    auto* stepper = autoreleased(new CountStepper(screen));
    stepper->limits_ = limits;
    stepper->count_ = stepper->held(limits.lowest);
    if (screen) screen->addChild(stepper);
    return stepper;
}

// --- What the player sees

SpriteButton* CountStepper::addButton(const char* picture, float x, float y, std::function<void()> act) {
    return screen_ ? putPictureButton(screen_.get(), picture, {this, std::move(act)}, {x, y}) : nullptr;
}

SpriteButton* CountStepper::addCutButton(float x, float y) {
    return addButton("common/cut.png", x, y, [this] { step(-1); });
}

SpriteButton* CountStepper::addAddButton(float x, float y) {
    return addButton("common/add.png", x, y, [this] { step(1); });
}

SpriteButton* CountStepper::addMaxButton(float x, float y) {
    return addButton("common/max.png", x, y, [this] { setMax(); });
}

void CountStepper::showIn(Label* label) {
    shown_ = label;
    // The bare pointer is guarded by shown_, which show() and parse() ask before they call these
    // functions.
    setText_ = [label](const std::string& text) { label->setString(text); };
    typedText_ = {};
    show();
}

void CountStepper::showIn(TextField* field) {
    shown_ = field;
    setText_ = [field](const std::string& text) { field->setString(text); };
    typedText_ = [field] { return field->getString(); };
    field->setDelegate(this);
    // A placeholder that says the same makes room for what is typed.
    if (field->getPlaceholder() != std::to_string(count_)) show();
}

void CountStepper::showIn(EditBox2* box) {
    shown_ = box;
    setText_ = [box](const std::string& text) { box->setText(text); };
    typedText_ = [box] { return box->getText(); };
    if (limits_.digits > 0) box->setMaxLength(limits_.digits);
    show();
}

void CountStepper::show() {
    if (shown_) setText_(std::to_string(count_));
}

// --- Typing

bool CountStepper::onTextFieldInsert(TextField* field, const std::string& text) {
    if (text == "\n") return false;
    // True refuses the text. With digits = 2, a field that already has two characters takes no
    // more.
    if (limits_.digits > 0) return field->getCharCount() >= limits_.digits;
    // One digit more than the highest number has says "too many"; further ones would only run out of the field.
    return limits_.highest && field->getCharCount() > int(std::to_string(limits_.highest()).size());
}

// --- The number

// A highest number below the lowest one wins: there is nothing left to take.
int CountStepper::held(long long count) const {
    long long highest = limits_.highest ? limits_.highest() : INT_MAX;
    // With a lowest of 1 and a highest of 0, a count of 5 gives min(max(5, 1), 0) = 0. std::clamp
    // does not allow such crossed limits.
    return int(std::min(std::max<long long>(count, limits_.lowest), highest));
}

CountStepper::Typed CountStepper::parse(int& count) const {
    // Stays the result for a label, which has no text to read back.
    count = held(count_);
    if (!shown_ || !typedText_) return Typed::Number;
    std::string text = typedText_();
    count = held(limits_.lowest);
    if (text.empty()) return Typed::Empty;
    if (text.find_first_not_of("0123456789") != std::string::npos) return Typed::NoNumber;
    if (limits_.digits > 0) text.resize(std::min(text.size(), size_t(limits_.digits)));
    long long typed = 0;
    // Capped at every digit, so a long row of digits cannot overflow the sum.
    for (char digit : text) typed = std::min<long long>(typed * 10 + (digit - '0'), INT_MAX);
    count = held(typed);
    // With a highest of 50, a typed 70 gives 50 and TooLarge. A typed 0 with a lowest of 1 is
    // raised to 1 and still passes as Number.
    return typed > count ? Typed::TooLarge : Typed::Number;
}

int CountStepper::getCount() {
    int count;
    parse(count);
    return count;
}

CountStepper::Typed CountStepper::check() const {
    int count;
    return parse(count);
}

CountStepper::Typed CountStepper::read() {
    int count;
    Typed typed = parse(count);
    setCount(count);
    return typed;
}

void CountStepper::setCount(int count) {
    int before = count_;
    count_ = held(count);
    // Written even if the number is the same, for the field may hold other text, such as 70 where
    // 50 is held.
    show();
    if (count_ != before) onChange(count_);
}

void CountStepper::step(int by) {
    // Starts from what is typed: 70 with a highest of 50 counts as 50, and minus gives 49. The
    // wider type keeps INT_MAX + 1 from overflowing before it is held.
    setCount(held((long long)getCount() + by));
}

void CountStepper::setMax() {
    if (limits_.highest) setCount(limits_.highest());
}
