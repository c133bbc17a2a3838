/*
 * Puts the buttons of a formation map into the top left corner: one enters the home scene, the
 * other offers the automatic run.
 */
#include "UI/panels/FormationPanel.h"

#include "UI/common/base/UIAdapter.h"
#include "UI/common/kit/ScreenKit.h"
#include "UI/common/widgets/TextButton.h"
#include "UI/idle/AutoRun.h"
#include "core/CommonUI.h"
#include "logic/DataManager.h"
#include "logic/records/Player.h"

void FormationPanel::init() {
    setContentSize(ui().getSize(283, 40));
    ui().dock(this, 0, 0, DockType_CornerTL);

    putButton(this, "离开阵图", [] { CommonUI::sharedCommonUI()->enterScene(SceneType_Home); }, {20, 50});
    // Only for players with a VIP level other than 0. It is read once, so a level gained while the
    // panel stands adds no button.
    if (model().getUser().vipLevel)
        putButton(this, "自动阵图", Press(this, [this] { offerAutoRun(AutoRun::Formation, getParent()); }), {60, 50});
}
