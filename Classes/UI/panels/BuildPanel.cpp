#include "UI/panels/BuildPanel.h"

BuildPanel* BuildPanel::create(Node* parent, int) {
    auto* panel = autoreleased(new BuildPanel(parent));
    panel->setContentSize({});
    return panel;
}

void BuildPanel::RemoveSelf() {
    slideOut();
}

void BuildPanel::onEventFired(EventType, IPair*) {}
