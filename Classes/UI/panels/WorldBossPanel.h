#pragma once
#include "UI/common/Panel.h"
#include "core/EventManager.h"

// The world boss: while it gathers souls, and then its hit points and the way to it.
class WorldBossPanel : public Panel, public EventHandler {
public:
    static WorldBossPanel* create(Node* parent);
    void onEventFired(EventType type, IPair* payload) override;

private:
    using Panel::Panel;
};
