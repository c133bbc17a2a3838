#include "UI/panels/NPCPanel.h"

NPCPanel* NPCPanel::create(Node* parent) {
    auto* panel = autoreleased(new NPCPanel(parent));
    panel->setContentSize({});
    return panel;
}

void NPCPanel::RemoveSelfOnly() {
    slideOut();
}

void NPCPanel::onEventFired(EventType, IPair*) {}
