#pragma once
#include "UI/common/base/Panel.h"

// The layers of the lock-evil tower.
class LockEvilTowerMainPanel : public Panel {
public:
    static LockEvilTowerMainPanel* create(Node* parent);
    // Asks for the layer; needs no panel.
    static void gotoLayer(int layer);
};
