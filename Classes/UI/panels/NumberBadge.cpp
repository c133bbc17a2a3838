/*
 * Hangs a small counter on a button; create() leaves it hidden and empty, so it takes a call of
 * show() to make it appear.
 */
#include "UI/panels/NumberBadge.h"

#include "UI/common/base/UIAdapter.h"
#include "UI/common/kit/ScreenKit.h"

NumberBadge* NumberBadge::create(Node* button, const BadgePlace& place) {
    auto* badge = autoreleased(new NumberBadge);
    badge->setPicture("common/num_bg.png");
    badge->setVisible(false);
    put(button, badge, {place.x, place.y}, place.z);
    badge->label_ = ui().createTextLabel("", 50, 9, 9);
    put(badge, badge->label_, {50, 50}, 4);
    return badge;
}

void NumberBadge::show(int number) {
    // At 0 or below the badge vanishes, though the label is still written.
    setVisible(number >= 1);
    label_->setString(std::to_string(number));
}
