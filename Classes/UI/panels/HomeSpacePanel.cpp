/*
 * Hands taps on free space to its delegate, and is registered for touches only between onEnter()
 * and onExit().
 */
#include "UI/panels/HomeSpacePanel.h"

#include "input/Touches.h"
#include "logic/NewbieLogic.h"

static bool isTutorialPointing() {
    return NewbieLogic::sharedNewbieLogic()->getPointerID() != 0;
}

HomeSpacePanel* HomeSpacePanel::create(Node* parent, HomeSpacePanelDelegate* delegate) {
    auto* panel = autoreleased(new HomeSpacePanel(delegate));
    parent->addChild(panel, 96);  // below the panels
    return panel;
}

void HomeSpacePanel::onEnter() {
    Layer::onEnter();
    // After all dialogs and panels.
    touches::add(this, -128, /*swallows*/ true);
}

void HomeSpacePanel::onExit() {
    touches::remove(this);
    Layer::onExit();
}

bool HomeSpacePanel::onTouchBegan(Touch&) {
    return !isTutorialPointing();
}

void HomeSpacePanel::onTouchEnded(Touch&) {
    // Asked again at the end, since the tutorial may have begun to point during the touch. The
    // weak pointer is empty once the delegate is gone.
    if (!isTutorialPointing() && delegate_) delegate_->onHomeSpacePanelClick();
}
