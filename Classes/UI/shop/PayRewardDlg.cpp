/*
 * Gathers the tabs this player may see and shows the script page of the chosen one. init takes the
 * first key, builds the tab list and draws the page; a tab change stores the new key and draws
 * again. An event with the right id closes the dialog and opens the shop at its top-up tab.
 */
#include "UI/shop/PayRewardDlg.h"

#include <json/json.h>

#include "UI/activity/ActivityData.h"
#include "UI/common/kit/DialogFrame.h"
#include "UI/common/kit/RedPointManager.h"
#include "UI/common/script/LuaContainers.h"
#include "UI/shop/ShopDlg.h"
#include "core/Account.h"
#include "core/Openers.h"
#include "logic/DataManager.h"
#include "logic/records/Player.h"

static const Opens<&PayRewardDlg::create> opener(openers::payRewardDlg);

namespace {

constexpr int firstTopUp = 0;
constexpr int topUpActivity = 5;  // an activity's type
constexpr int wantsToPay = 101;   // what a script fires as "id"

bool hasNeverPaid() {
    return model().getUser().vipLevel == 0;
}

}  // namespace

void PayRewardDlg::init() {
    registerEvent(EventType_PayRewardDlg);
    DialogFrame::full(this, {.titlePicture = "home/profile/pay_2.png"});

    std::map<int, std::string> titles;
    if (hasNeverPaid()) titles[firstTopUp] = "首充奖励";
    for (const ActInfo& activity : model().getActs())
        if (activity.type == topUpActivity) titles[activity.id] = activity.name;
    // The map is sorted by key: 0, the first top-up, comes before positive activity ids, and of 12
    // and 30 alone 12 is shown.
    if (!titles.empty()) activityId_ = titles.begin()->first;
    TabListPage::create(this, this, titles, activityId_)->registerRedPointEvent();
    refreshPage();

    // Comes after the tab list has registered for red points, so that it can hear these.
    for (const auto& [id, hasNews] : model().getActivityRed())
        if (hasNews) RedPointManager::getInstance()->notify(int(id));
}

void PayRewardDlg::refreshPage() {
    if (page_) page_->removeFromParent();
    if (activityId_ == firstTopUp) {
        // Key 0 is also the value when there are no tabs at all; a player who has paid then sees
        // no page.
        if (!hasNeverPaid()) return;
        page_ = LuaPage::create(this);
        page_->initByLua("FirstPayReward.lua", "FirstPayReward");
    } else if (const ActInfo* shown = activity::find(activityId_); shown && shown->type == topUpActivity) {
        page_ = LuaPage::create(this);
        page_->initByActivity(*shown);
    }
}

// Scripts may name any tab; one that is no activity leaves the current one standing.
void PayRewardDlg::onTabListPageChanged(int key) {
    if (key == firstTopUp || activity::find(key)) activityId_ = key;
    refreshPage();
}

void PayRewardDlg::onEventFired(EventType, IPair* payload) {
    if (!payload || payload->getInt("id") != wantsToPay) return;
    // Fetched and held before close, since the dialog may be gone afterwards and the shop still
    // needs the parent.
    const RefPtr<Node> parent = getParent();
    close();
    ShopDlg::create(parent, ShopDlg::topUpTab);
}
