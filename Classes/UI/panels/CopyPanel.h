#pragma once
#include "UI/common/Panel.h"

// The buttons of a dungeon: the way out and the automatic run.
class CopyPanel : public Panel {
public:
    static CopyPanel* create(Node* parent);

private:
    using Panel::Panel;
};
