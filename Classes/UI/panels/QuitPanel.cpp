#include "UI/panels/QuitPanel.h"

QuitPanel* QuitPanel::create(Node* parent, QuitPanelDelegate*) {
    auto* panel = autoreleased(new QuitPanel(parent, 97, -130));
    panel->setContentSize({});
    return panel;
}
