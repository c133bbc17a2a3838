#include "UI/panels/TaskPanel.h"

TaskPanel* TaskPanel::create(Node* parent) {
    auto* panel = autoreleased(new TaskPanel(parent, 97, -130));
    panel->setContentSize({});
    return panel;
}

void TaskPanel::onEventFired(EventType, IPair*) {}
