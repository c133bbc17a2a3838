#include "UI/panels/OfflineEXPPanel.h"

OfflineEXPPanel* OfflineEXPPanel::create(Node* parent) {
    auto* panel = autoreleased(new OfflineEXPPanel(parent, 97, -130));
    panel->setContentSize({});
    return panel;
}
