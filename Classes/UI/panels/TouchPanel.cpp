#include "UI/panels/TouchPanel.h"

TouchPanel* TouchPanel::create(Node* parent) {
    auto* panel = autoreleased(new TouchPanel);
    parent->addChild(panel, 120);
    return panel;
}
