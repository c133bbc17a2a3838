#pragma once
#include "UI/common/base/Panel.h"

// The buttons of a formation map: the way out and the automatic run.
class FormationPanel : public Panel {
public:
    static FormationPanel* create(Node* parent) { return built(new FormationPanel(parent)); }

private:
    using Panel::Panel;

    void init();
};
