#include "UI/panels/ChatPanel.h"

ChatPanel* ChatPanel::create(Node* parent) {
    auto* panel = autoreleased(new ChatPanel(parent, 97, -130));
    panel->setContentSize({});
    return panel;
}

void ChatPanel::onEventFired(EventType, IPair*) {}
