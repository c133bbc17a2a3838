#pragma once
#include "UI/common/base/Panel.h"

// The ways to fighters, skills and formation on the boss map.
class BossMenuPanel : public Panel {
public:
    static BossMenuPanel* create(Node* parent) { return built(new BossMenuPanel(parent)); }

private:
    explicit BossMenuPanel(Node* parent) : Panel(parent) {}
    void init();
};
