#include "UI/panels/NumberBadge.h"

#include "UI/common/base/UIAdapter.h"

NumberBadge* NumberBadge::create(Node* button, const BadgePlace& place) {
    UIAdapter* ui = UIAdapter::sharedUIAdapter();
    auto* badge = autoreleased(new NumberBadge);
    badge->setPicture("common/num_bg.png");
    badge->setVisible(false);
    button->addChild(badge, place.z);
    ui->setPosition(badge, place.x, place.y);
    badge->label_ = ui->createTextLabel("", 50, 9, 9);
    badge->addChild(badge->label_, 4);
    ui->setPosition(badge->label_, 50, 50);
    return badge;
}

void NumberBadge::show(int number) {
    setVisible(number >= 1);
    label_->setString(std::to_string(number));
}
