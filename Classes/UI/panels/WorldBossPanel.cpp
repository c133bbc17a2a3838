#include "UI/panels/WorldBossPanel.h"

WorldBossPanel* WorldBossPanel::create(Node* parent) {
    auto* panel = autoreleased(new WorldBossPanel(parent, 97, -130));
    panel->setContentSize({});
    return panel;
}

void WorldBossPanel::onEventFired(EventType, IPair*) {}
