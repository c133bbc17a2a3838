/*
 * Puts a quit button in the corner and passes its press on to the delegate, which is held weakly,
 * so a press after the delegate has gone does nothing.
 */
#include "UI/panels/QuitPanel.h"

#include "UI/common/base/UIAdapter.h"
#include "UI/common/kit/ScreenKit.h"
#include "UI/common/widgets/SpriteButton.h"

QuitPanel* QuitPanel::create(Node* parent, QuitPanelDelegate* delegate) {
    auto* panel = autoreleased(new QuitPanel(parent));
    panel->setContentSize(ui().getSize(40, 40));
    ui().dock(panel, 2, 2, DockType_CornerTR);

    const auto quit = [delegate = WeakPtr<QuitPanelDelegate>(delegate)] {
        if (delegate) delegate->onQuitPanelClick();
    };
    putPictureButton(panel, "common/quit.png", quit, {50, 50});
    return panel;
}
