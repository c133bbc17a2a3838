/*
 * Makes a panel with no size or content that ignores the events it receives.
 */
#include "UI/panels/AutoFightPanel.h"

AutoFightPanel* AutoFightPanel::create(Node* parent, const NpcObject&) {
    auto* panel = autoreleased(new AutoFightPanel(parent, 97, -130));
    panel->setContentSize({});
    return panel;
}

void AutoFightPanel::onEventFired(EventType, IPair*) {}
