#pragma once
#include "UI/common/Panel.h"
#include "core/EventManager.h"

// What the player should do next. A tap leads him there.
class TaskPanel : public Panel, public EventHandler {
public:
    static TaskPanel* create(Node* parent);
    void onEventFired(EventType type, IPair* payload) override;

private:
    using Panel::Panel;
};
