#pragma once
#include "UI/common/base/Panel.h"
#include "UI/panels/MapDelegates.h"

// The way out of a map, in its upper right corner.
class QuitPanel : public Panel {
public:
    static QuitPanel* create(Node* parent, QuitPanelDelegate* delegate);

private:
    using Panel::Panel;
};
