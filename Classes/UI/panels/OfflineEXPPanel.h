#pragma once
#include "UI/common/Panel.h"

// What the player has gained while he was away, to be claimed.
class OfflineEXPPanel : public Panel {
public:
    static OfflineEXPPanel* create(Node* parent);

private:
    using Panel::Panel;
};
