#include "UI/panels/LandDirectPanel.h"

LandDirectPanel* LandDirectPanel::create(Node* parent, LandInfoNodeDelegate*) {
    auto* panel = autoreleased(new LandDirectPanel(parent, 97, -130));
    panel->setContentSize({});
    return panel;
}
