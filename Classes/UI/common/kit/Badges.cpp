#include "UI/common/kit/Badges.h"

#include "UI/common/kit/RedPointManager.h"
#include "UI/common/kit/ScreenKit.h"
#include "core/Pair.h"

RedDot::RedDot(Node* parent, const BadgePlace& place) {
    setPicture("daily/red.png");
    setVisible(false);
    parent->addChild(this, place.z);
    ui().setPosition(this, place.x, place.y);
}

RedDot* RedDot::create(Node* parent, const BadgePlace& place) {
    return parent ? autoreleased(new RedDot(parent, place)) : nullptr;
}

CountBadge::CountBadge(Node* button, const std::string& panelKey, const std::string& dialogKey, const BadgePlace& place)
    : RedDot(button, place), panelKey_(panelKey), dialogKey_(dialogKey) {
    registerEvent(EventType_PanelBtnRedCount);
    refresh();
}

CountBadge* CountBadge::create(Node* button, const std::string& panelKey, const std::string& dialogKey,
                               const BadgePlace& place) {
    return button ? autoreleased(new CountBadge(button, panelKey, dialogKey, place)) : nullptr;
}

void CountBadge::refresh() {
    setVisible(RedPointManager::getInstance()->searchPanelBtnRedCount(panelKey_, dialogKey_) >= 1);
}

void CountBadge::onEventFired(EventType, IPair* payload) {
    if (payload->getString("panel") == panelKey_) refresh();
}
