#include "UI/panels/CopyPanel.h"

#include "UI/common/base/UIAdapter.h"
#include "UI/common/dialogs/ChoiceDlg.h"
#include "UI/common/kit/ScreenKit.h"
#include "UI/common/widgets/TextButton.h"
#include "UI/copy/CopyRequests.h"
#include "UI/travel/AutoRun.h"
#include "core/CommonUI.h"
#include "logic/DataManager.h"
#include "logic/records/Map.h"
#include "logic/records/Player.h"

CopyPanel* CopyPanel::create(Node* parent) {
    auto* panel = autoreleased(new CopyPanel(parent, 97, -130));
    panel->init();
    return panel;
}

void CopyPanel::init() {
    UIAdapter* ui = UIAdapter::sharedUIAdapter();
    setContentSize(ui->getSize(283, 40));
    ui->dock(this, 0, 0, DockType_CornerTR);

    const auto put = [&](SpriteButton* button, float x) {
        addChild(button);
        ui->setPosition(button, x, 50);
        addToTouchList(button);
    };
    put(SpriteButton::buttonWithSingleFile([] { CommonUI::sharedCommonUI()->enterScene(SceneType_Home); },
                                           "copy/copyLeave.png"),
        90);
    TextButton* automatic = ui->createCommonButton("自动副本", Press(this, &CopyPanel::onAutoClick));
    put(automatic, 46.2f);
    automatic->setDisableShow(!model().getUser().vipLevel);
    put(ui->createCommonButton("重置副本", Press(this, &CopyPanel::onResetClick)), 69.6f);
}

void CopyPanel::onAutoClick() {
    if (model().getUser().vipLevel)
        offerAutoRun(AutoRun::Dungeon, getParent());
    else
        ChoiceDlg::createForPrompt("抱歉，只有开通VIP，才可以使用便捷的自动副本功能哦");
}

void CopyPanel::onResetClick() {
    ask("确定要重置副本吗?", [](Pair&) { dungeon::requestReset(model().getCurrentCopyInfo().copyId); });
}
