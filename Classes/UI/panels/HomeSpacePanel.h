#pragma once
#include "UI/panels/MapDelegates.h"
#include "scene/Layer.h"

// Catches the taps on the home map that nothing else takes.
class HomeSpacePanel : public Layer {
public:
    static HomeSpacePanel* create(Node* parent, HomeSpacePanelDelegate* delegate);

private:
    HomeSpacePanel() = default;
};
