#include "UI/panels/CopyPanel.h"

CopyPanel* CopyPanel::create(Node* parent) {
    auto* panel = autoreleased(new CopyPanel(parent, 97, -130));
    panel->setContentSize({});
    return panel;
}
