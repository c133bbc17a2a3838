#pragma once
#include <functional>
#include <string>

#include "UI/common/base/TouchHost.h"
#include "base/Handler.h"
#include "input/TextField.h"

class EditBox2;
class Label;
class SpriteButton;

// A number that the player steps or types: minus, number, plus, maximum. The screen owns it as a child and places the
// buttons and the field; each of them may be missing.
//   count_ = CountStepper::create(this, {.highest = [id] { return Bag::count(id); }, .digits = 2});
//   count_->addCutButton(38, 50);
//   guide->add({2004}, count_->addAddButton(66, 50));
//   count_->showIn(field);
class CountStepper : public Node, public TextFieldDelegate {
public:
    struct Limits {
        int lowest = 1;
        // Asked each time, for the pile may shrink. Without one there is no limit.
        std::function<int()> highest = {};
        // Further digits are refused. With 0, one more than the highest number has may be typed.
        int digits = 0;
    };
    enum class Typed { Number, Empty, NoNumber, TooLarge };

    static CountStepper* create(TouchHost* screen, const Limits& limits);

    // Buttons with the common pictures, at percents of the screen.
    SpriteButton* addCutButton(float x, float y);
    SpriteButton* addAddButton(float x, float y);
    SpriteButton* addMaxButton(float x, float y);

    // Where the number is shown and, in the latter two, typed.
    void showIn(Label* label);
    // The stepper becomes the field's delegate.
    void showIn(TextField* field);
    void showIn(EditBox2* box);

    // Saturates and holds to the limits. What was typed counts, also while it has not been read.
    int getCount();
    void setCount(int count);
    void step(int by);
    void setMax();
    // Says what stands in the field, and leaves it so.
    Typed check() const;
    // Says the same and takes it over. The number becomes the nearest one allowed, the lowest without digits.
    Typed read();

    Handler<int> onChange;

    bool onTextFieldInsert(TextField* field, const std::string& text) override;

private:
    explicit CountStepper(TouchHost* screen) : screen_(screen) {}
    SpriteButton* addButton(const char* picture, float x, float y, std::function<void()> act);
    int held(long long count) const;
    Typed parse(int& count) const;
    void show();

    WeakPtr<TouchHost> screen_;
    Limits limits_;
    int count_ = 1;
    WeakPtr<Node> shown_;
    std::function<std::string()> typedText_;
    std::function<void(const std::string&)> setText_;
};
