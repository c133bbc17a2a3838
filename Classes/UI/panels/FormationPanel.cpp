#include "UI/panels/FormationPanel.h"

FormationPanel* FormationPanel::create(Node* parent) {
    auto* panel = autoreleased(new FormationPanel(parent, 97, -130));
    panel->setContentSize({});
    return panel;
}
