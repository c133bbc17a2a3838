#include "UI/panels/HotPanel.h"

HotPanel* HotPanel::create(Node* parent) {
    auto* panel = autoreleased(new HotPanel(parent, "home/hot/", 2));
    panel->setContentSize({});
    return panel;
}

void HotPanel::onEventFired(EventType, IPair*) {}
