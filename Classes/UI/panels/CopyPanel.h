#pragma once
#include "UI/common/base/Panel.h"

// The buttons of a dungeon: the way out, the automatic run and a new beginning.
class CopyPanel : public Panel {
public:
    static CopyPanel* create(Node* parent) { return built(new CopyPanel(parent)); }

private:
    using Panel::Panel;

    void init();
    void onAutoClick();
    void onResetClick();
};
