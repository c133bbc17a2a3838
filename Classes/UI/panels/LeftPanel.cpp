#include "UI/panels/LeftPanel.h"

LeftPanel* LeftPanel::create(Node* parent) {
    auto* panel = autoreleased(new LeftPanel(parent, "home/left/"));
    panel->setContentSize({});
    return panel;
}

void LeftPanel::onEventFired(EventType, IPair*) {}
