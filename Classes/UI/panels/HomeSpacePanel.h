#pragma once
#include "UI/panels/MapDelegates.h"
#include "scene/Layer.h"

// Catches the taps on the home map that nothing else takes, unless the tutorial points somewhere.
class HomeSpacePanel : public Layer {
public:
    static HomeSpacePanel* create(Node* parent, HomeSpacePanelDelegate* delegate);

    bool onTouchBegan(Touch& touch) override;
    void onTouchEnded(Touch& touch) override;
    void onEnter() override;
    void onExit() override;

private:
    explicit HomeSpacePanel(HomeSpacePanelDelegate* delegate) : delegate_(delegate) {}

    WeakPtr<HomeSpacePanelDelegate> delegate_;
};
