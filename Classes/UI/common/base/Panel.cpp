/*
 * Claims touches inside a panel's box, offering them to its controls first.
 */
#include "UI/common/base/Panel.h"

Panel::Panel() {
    setContentSize({});
}

Panel::Panel(Node* parent, int z, int priority) : Panel() {
    if (parent) parent->addChild(this, z);
    takeTouches(priority);
}

bool Panel::onTouchBegan(Touch& touch) {
    if (!getBox().contains(touch.current)) return false;
    // The controls are asked even when blockAll_ claims the touch anyway.
    bool claimed = touchList().began(touch);
    return claimed || blockAll_;
}

Rect Panel::getBox() const {
    return {convertToWorld({}), getContentSize()};
}
