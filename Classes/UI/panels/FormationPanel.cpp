#include "UI/panels/FormationPanel.h"

#include "UI/common/base/UIAdapter.h"
#include "UI/common/widgets/TextButton.h"
#include "UI/travel/AutoRun.h"
#include "core/CommonUI.h"
#include "logic/DataManager.h"
#include "logic/records/Player.h"

FormationPanel* FormationPanel::create(Node* parent) {
    auto* panel = autoreleased(new FormationPanel(parent, 97, -130));
    panel->init();
    return panel;
}

void FormationPanel::init() {
    UIAdapter* ui = UIAdapter::sharedUIAdapter();
    setContentSize(ui->getSize(283, 40));
    ui->dock(this, 0, 0, DockType_CornerTL);

    const auto addButton = [&](const char* text, float x, Press press) {
        TextButton* button = ui->createCommonButton(text, std::move(press));
        addChild(button);
        ui->setPosition(button, x, 50);
        addToTouchList(button);
    };
    addButton("离开阵图", 20, [] { CommonUI::sharedCommonUI()->enterScene(SceneType_Home); });
    if (model().getUser().vipLevel)
        addButton("自动阵图", 60, Press(this, [this] { offerAutoRun(AutoRun::Formation, getParent()); }));
}
