#pragma once
#include "UI/common/Panel.h"
#include "core/EventManager.h"

// The way to the chat, and its newest line.
class ChatPanel : public Panel, public EventHandler {
public:
    static ChatPanel* create(Node* parent);
    void onEventFired(EventType type, IPair* payload) override;

private:
    using Panel::Panel;
};
