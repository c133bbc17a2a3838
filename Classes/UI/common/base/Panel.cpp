#include "UI/common/base/Panel.h"

#include "input/Touches.h"

Panel::Panel() {
    setContentSize({});
}

Panel::Panel(Node* parent, int z, int priority) : Panel() {
    if (parent) parent->addChild(this, z);
    takeTouches(priority);
}

bool Panel::onTouchBegan(Touch& touch) {
    if (!getBox().contains(touch.current)) return false;
    bool claimed = touchList().began(touch);
    return claimed || blockAll_;
}

void Panel::onExit() {
    uncover();
    TouchHost::onExit();
}

void Panel::uncover() {
    // The player's card, say, is made anew with each gain, far from the button that he presses for it.
    touches::restUnderFingerIn(getBox());
}

Rect Panel::getBox() const {
    return {convertToWorld({}), getContentSize()};
}
