#include "UI/panels/QuitPanel.h"

#include "UI/common/base/UIAdapter.h"
#include "UI/common/widgets/SpriteButton.h"

QuitPanel* QuitPanel::create(Node* parent, QuitPanelDelegate* delegate) {
    UIAdapter* ui = UIAdapter::sharedUIAdapter();
    auto* panel = autoreleased(new QuitPanel(parent, 97, -130));
    panel->setContentSize(ui->getSize(40, 40));
    ui->dock(panel, 2, 2, DockType_CornerTR);

    const auto quit = [delegate = WeakPtr<QuitPanelDelegate>(delegate)] {
        if (delegate) delegate->onQuitPanelClick();
    };
    auto* button = SpriteButton::buttonWithSingleFile(quit, "common/quit.png");
    panel->addChild(button);
    ui->setPosition(button, 50, 50);
    panel->addToTouchList(button);
    return panel;
}
