#include "UI/panels/ProfilePanel.h"

ProfilePanel* ProfilePanel::create(Node* parent) {
    auto* panel = autoreleased(new ProfilePanel(parent, 97, -130));
    panel->setContentSize({});
    return panel;
}

void ProfilePanel::onEventFired(EventType, IPair*) {}
