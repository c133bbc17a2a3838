#include "UI/panels/ClanLandHotPanel.h"

ClanLandHotPanel* ClanLandHotPanel::create(Node* parent) {
    auto* panel = autoreleased(new ClanLandHotPanel(parent, "home/hot/"));
    panel->setContentSize({});
    return panel;
}

void ClanLandHotPanel::onEventFired(EventType, IPair*) {}
