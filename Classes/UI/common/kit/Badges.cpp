/*
 * Hangs a hidden dot on its parent, which places it by percents; without a parent create() returns
 * null.
 */
#include "UI/common/kit/Badges.h"

#include "UI/common/kit/ScreenKit.h"

RedDot::RedDot(Node* parent, const BadgePlace& place) {
    setPicture("daily/red.png");
    setVisible(false);
    parent->addChild(this, place.z);
    ui().setPosition(this, place.x, place.y);
}

RedDot* RedDot::create(Node* parent, const BadgePlace& place) {
    return parent ? autoreleased(new RedDot(parent, place)) : nullptr;
}
