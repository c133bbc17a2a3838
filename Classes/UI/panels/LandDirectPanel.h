#pragma once
#include "UI/common/Panel.h"
#include "UI/panels/MapDelegates.h"

// What the player might do next on the clan land. A tap leads him there.
class LandDirectPanel : public Panel {
public:
    static LandDirectPanel* create(Node* parent, LandInfoNodeDelegate* land);

private:
    using Panel::Panel;
};
