/*
 * Raises its parent node when the keyboard appears and sends it home when the keyboard goes. It is
 * registered with the keyboard between onEnter and onExit. Both notices go through moveTo, which
 * stops a running motion before starting the next, and home_ holds the place that raises are
 * counted from.
 */
#include "UI/common/kit/KeyboardLift.h"

#include "scene/Motions.h"

KeyboardLift* KeyboardLift::create(Node* moved, float raise, float seconds) {
    return create(moved, Raise([raise](float) { return raise; }), seconds);
}

KeyboardLift* KeyboardLift::create(Node* moved, Raise raise, float seconds) {
    auto* lift = autoreleased(new KeyboardLift(std::move(raise), seconds));
    if (moved) moved->addChild(lift);
    return lift;
}

void KeyboardLift::onEnter() {
    Node::onEnter();
    keyboard::addDelegate(this);
}

void KeyboardLift::onExit() {
    keyboard::removeDelegate(this);
    if (std::exchange(raised_, false) && getParent()) getParent()->setPosition(home_);
    Node::onExit();
}

void KeyboardLift::moveTo(Point place) {
    if (moving_) getParent()->stopMotion(moving_);
    moving_ = getParent()->runMotion(MoveTo::create(seconds_, place));
}

void KeyboardLift::onKeyboardWillShow(const KeyboardNotice& notice) {
    if (notice.rectangle.height <= 0) return;
    // One that is still on its way back knows where home is.
    if (!raised_ && (!moving_ || moving_->isDone())) home_ = getParent()->getPosition();
    raised_ = true;
    // Counted from home_, not from the present position, so a second notice with another height
    // replaces the first raise instead of adding to it.
    moveTo(home_ + Point(0, raise_(notice.rectangle.height)));
}

void KeyboardLift::onKeyboardWillHide(const KeyboardNotice&) {
    if (std::exchange(raised_, false)) moveTo(home_);
    if (auto closed = onClosed) closed();
}
