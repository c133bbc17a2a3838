/*
 * Puts three buttons into the top right corner of a dungeon and asks back before a reset.
 */
#include "UI/panels/CopyPanel.h"

#include "UI/common/base/UIAdapter.h"
#include "UI/common/dialogs/ChoiceDlg.h"
#include "UI/common/kit/ScreenKit.h"
#include "UI/common/widgets/TextButton.h"
#include "UI/copy/CopyRequests.h"
#include "UI/idle/AutoRun.h"
#include "core/CommonUI.h"
#include "logic/DataManager.h"
#include "logic/records/Copy.h"
#include "logic/records/Player.h"

void CopyPanel::init() {
    setContentSize(ui().getSize(283, 40));
    ui().dock(this, 0, 0, DockType_CornerTR);

    putPictureButton(this, "copy/copyLeave.png", [] { CommonUI::sharedCommonUI()->enterScene(SceneType_Home); },
                     {90, 50});
    // The look follows the VIP level at the time of building, while onAutoClick checks the level
    // again at each press and explains a refusal.
    putButton(this, "自动副本", Press(this, &CopyPanel::onAutoClick), {46.2f, 50})
        ->setDisableShow(!model().getUser().vipLevel);
    putButton(this, "重置副本", Press(this, &CopyPanel::onResetClick), {69.6f, 50});
}

void CopyPanel::onAutoClick() {
    if (model().getUser().vipLevel)
        offerAutoRun(AutoRun::Dungeon, getParent());
    else
        ChoiceDlg::createForPrompt("抱歉，只有开通VIP，才可以使用便捷的自动副本功能哦");
}

void CopyPanel::onResetClick() {
    // Reads the dungeon's number on confirmation, so the request names the dungeon that is current
    // then.
    ask("确定要重置副本吗?", [] { dungeon::requestReset(model().getCurrentCopyInfo().copyId); });
}
