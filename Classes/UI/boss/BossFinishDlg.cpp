/*
 * Shows a small notice that the challenge is over; it has no close button, and its confirm button
 * leads to the home scene.
 */
#include "UI/boss/BossFinishDlg.h"

#include "UI/common/kit/DialogFrame.h"
#include "UI/common/kit/ScreenKit.h"
#include "core/CommonUI.h"

BossFinishDlg* BossFinishDlg::create(Node* parent) {
    auto* dialog = autoreleased(new BossFinishDlg(parent));
    DialogFrame::small(dialog, {.size = {120, 60}, .closeButton = false});
    putText(dialog, "挑战已经结束", {50, 70});
    putButton(dialog, "确定", [] { CommonUI::sharedCommonUI()->enterScene(SceneType_Home); }, {50, 30});
    return dialog;
}
