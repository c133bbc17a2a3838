#pragma once
#include <functional>

#include "input/Keys.h"
#include "scene/Motion.h"
#include "scene/Node.h"

// Raises a dialog while a field on it is typed in, and always brings it home. Child of the node it moves.
class KeyboardLift : public Node, public KeyboardDelegate {
public:
    // The raise in points for a keyboard's height; a keyboard of height 0 moves nothing.
    using Raise = std::function<float(float keyboardHeight)>;

    static KeyboardLift* create(Node* moved, float raise, float seconds = 0.33f);
    static KeyboardLift* create(Node* moved, Raise raise, float seconds = 0.33f);

    // After the keyboard has gone.
    std::function<void()> onClosed;

    void onKeyboardWillShow(const KeyboardNotice& notice) override;
    void onKeyboardWillHide(const KeyboardNotice& notice) override;
    void onEnter() override;
    void onExit() override;

private:
    KeyboardLift(Raise raise, float seconds) : raise_(std::move(raise)), seconds_(seconds) {}
    void moveTo(Point place);

    Raise raise_;
    float seconds_;
    Point home_;
    bool raised_ = false;
    WeakPtr<Motion> moving_;
};
