#include "UI/panels/FlexMenuPanel.h"

FlexMenuPanel* FlexMenuPanel::create(Node* parent) {
    auto* panel = autoreleased(new FlexMenuPanel(parent, "home/flexmenu/"));
    panel->setContentSize({});
    return panel;
}

void FlexMenuPanel::onEventFired(EventType, IPair*) {}
