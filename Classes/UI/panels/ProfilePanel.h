#pragma once
#include "UI/common/Panel.h"
#include "core/EventManager.h"

// The player's card: portrait, level, money, buffs, mail.
class ProfilePanel : public Panel, public EventHandler {
public:
    static ProfilePanel* create(Node* parent);
    void onEventFired(EventType type, IPair* payload) override;

private:
    using Panel::Panel;
};
