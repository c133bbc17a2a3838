#pragma once
#include "UI/common/Panel.h"
#include "core/EventManager.h"

// Messages that cross the top of the window, one after the other.
class GmPanel : public Panel, public EventHandler {
public:
    static GmPanel* create(Node* parent);
    // Answers whether there is one already.
    void onEventFired(EventType type, IPair* payload) override;

private:
    using Panel::Panel;
};
