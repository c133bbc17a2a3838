#include "UI/panels/GmPanel.h"

GmPanel* GmPanel::create(Node* parent) {
    auto* panel = autoreleased(new GmPanel(parent, 150, -130));
    panel->setContentSize({});
    return panel;
}

void GmPanel::onEventFired(EventType, IPair*) {}
