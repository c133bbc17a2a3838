/*
 * Stacks up to three shortcut buttons in a column and adds light, marks and a count to them
 * according to the day's activities.
 */
#include "UI/panels/ClanLandHotPanel.h"

#include "UI/activity/ActivityDlg.h"
#include "UI/common/kit/ScreenKit.h"
#include "UI/daily/DailyDlg.h"
#include "UI/shop/ShopDlg.h"
#include "logic/NewbieLogic.h"
#include "logic/records/Daily.h"
#include "logic/rules/ActivityRules.h"

constexpr float cell = 42;

ClanLandHotPanel* ClanLandHotPanel::create(Node* parent) {
    auto* panel = autoreleased(new ClanLandHotPanel(parent));
    // Sized for all three entries, 3 * 42 = 126 units high, even when one of them is hidden.
    panel->setContentSize(ui().getSize(cell, cell * float(panel->features_.size())));
    // Below the button that hangs on the profile card.
    ui().dock(panel, 0, 106, DockType_CornerTL);
    panel->refreshUI();
    // The boss as it is now; this map hears nothing of its coming and going.
    panel->showBossTip();
    return panel;
}

ClanLandHotPanel::ClanLandHotPanel(Node* parent) : HotButtonPanel(parent) {
    features_ = {{"activity", {}, opens<ActivityDlg>(/*activityId*/ 0)},
                 {"shop", {}, opens<ShopDlg>(ShopDlg::firstTab)},
                 {"dailytask", when(&NewbieLogic::isDailyTaskMenuOpen), opens<DailyDlg>(/*tab*/ 0)}};
}

// Places only the buttons that show returns, from the top down without gaps: middles at 105, 63
// and 21. The light is put out first, because it is lit again only if the daily button is shown
// and a boss is active.
void ClanLandHotPanel::refreshUI() {
    hideLight();
    const float u = ui().getSize(cell);
    Point at{u / 2, getContentSize().height - u / 2};
    for (const std::string& key : show(features_)) {
        getButton(key)->setPosition(at);
        if (key == "dailytask" && ActivityRules::activeBoss()) showLight(at);
        at.y -= u;
    }
    addDailyMarks();
    showDailyCount(ActivityRules::countDue());
}
