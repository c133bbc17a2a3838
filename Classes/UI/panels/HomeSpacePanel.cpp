#include "UI/panels/HomeSpacePanel.h"

HomeSpacePanel* HomeSpacePanel::create(Node* parent, HomeSpacePanelDelegate*) {
    auto* panel = autoreleased(new HomeSpacePanel);
    parent->addChild(panel, 96);
    return panel;
}
