#pragma once
#include "UI/common/base/Panel.h"

// How the world boss stands.
class BossStatusPanel : public Panel {
public:
    static BossStatusPanel* create(Node* parent);
};
