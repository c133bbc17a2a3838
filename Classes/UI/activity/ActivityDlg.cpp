/*
 * Keeps a copy of the chosen activity and builds the tabs and the page from it. A choice of tab, a
 * poster or a gift changes that state first, and then refreshPage() replaces the whole page. The
 * activity's type decides between a script, a web page and a native page, and for the native ones
 * its id decides which. Events from the server close the dialog, raise badges or rebuild the page.
 */
#include "UI/activity/ActivityDlg.h"

#include <climits>

#include "UI/activity/ActivityData.h"
#include "UI/activity/ActivityLoginRewardPage.h"
#include "UI/activity/ActivityMainPage.h"
#include "UI/activity/ActivityRankPayPage.h"
#include "UI/activity/ActivityVipPage.h"
#include "UI/activity/ActivityWebPage.h"
#include "UI/common/kit/DialogFrame.h"
#include "UI/common/kit/RedPointManager.h"
#include "UI/common/kit/ScreenKit.h"
#include "UI/common/script/LuaContainers.h"
#include "core/Network.h"
#include "logic/DataManager.h"
#include "platform/PlatformLogic.h"

namespace {

// Lower types have a native page; higher ones belong to other screens.
enum Type { WebType = 2, ScriptType = 3 };
// The ids that createNativePage() tells apart. Another id of a native type falls through to the
// poster wall.
enum Id { Home = 0, Vip = 2, LoginReward = 3, TopUpRank = 5 };

bool hasTab(const ActInfo& activity, int playerLevel) {
    return activity.type <= ScriptType && activity.level <= playerLevel;
}

// This only raises badges. A status of 0 sends nothing, so no badge is taken down here.
void showBadges() {
    for (const auto& [id, status] : model().getActivityRed())
        if (status) RedPointManager::getInstance()->notify(int(id));
}

}  // namespace

ActivityDlg* ActivityDlg::create(Node* parent, int activityId) {
    auto* dialog = autoreleased(new ActivityDlg(parent));
    dialog->init(activityId);
    return dialog;
}

void ActivityDlg::init(int activityId) {
    for (EventType type : {EventType_ActResult, EventType_Connect, EventType_ActRed}) registerEvent(type);
    DialogFrame::full(this, {.titlePicture = "common/title/activity.png",
                             .closeButtonOnBackground = true,
                             .close = {this, &ActivityDlg::onBtnCloseClick}});
    const ActInfo* wanted = activity::find(activityId);
    // Otherwise activity_ keeps its default value, which stands for the poster wall, as in
    // onTabListPageChanged().
    if (activityId != Home && wanted && hasTab(*wanted, model().getUserLevel())) activity_ = *wanted;
    refreshTab(activity_.id, model().getUserLevel());
    // The tabs register before showBadges() runs, so that its notices find them listening.
    tabs_->registerRedPointEvent();
    refreshPage();
    showBadges();
}

void ActivityDlg::refreshTab(int selected, int playerLevel) {
    std::map<int, std::string> titles{{Home, "活动首页"}};
    std::list<int> order;
    // The map sorts by id, so the model's order is kept apart in a list. emplace() refuses an id
    // that is already there: a second activity with the same id, or one with the id of Home, gets
    // no tab of its own.
    for (const ActInfo& activity : model().getActs())
        if (hasTab(activity, playerLevel) && titles.emplace(activity.id, activity.name).second)
            order.push_back(activity.id);
    removeChild(tabs_);
    tabs_ = TabListPage::create(this, this, titles, selected);
    tabs_->setOrders(order);
}

void ActivityDlg::refreshPage() {
    removeChild(page_);
    if (activity_.type == ScriptType) {
        LuaPage* page = LuaPage::create(this);
        // page_ is set before the script runs, because the script may remove the page at once. The
        // weak pointer then becomes empty instead of dangling.
        page_ = page;
        page->initByActivity(activity_);
    } else if (activity_.type == WebType) {
        page_ = ActivityWebPage::create(this, activity_.id);
    } else {
        page_ = createNativePage();
    }
}

Page* ActivityDlg::createNativePage() {
    switch (activity_.id) {
        case LoginReward:
            return ActivityLoginRewardPage::create(this, this, LoginReward, rewardDay_);
        case Vip:
            return ActivityVipPage::create(this);
        case TopUpRank:
            return ActivityRankPayPage::create(this, TopUpRank);
        default:
            return ActivityMainPage::create(this, this);
    }
}

// A key that is no longer announced leaves activity_ as it was, and the same activity's page is
// built again.
void ActivityDlg::onTabListPageChanged(int key) {
    if (key == Home)
        activity_ = {};
    else if (const ActInfo* chosen = activity::find(key))
        activity_ = *chosen;
    refreshPage();
}

void ActivityDlg::onBtnCouponItemClickOnLoginRewardPageCallBack(int day) {
    // The day is kept when the tab changes, so the login rewards open with it again later.
    rewardDay_ = day;
    refreshPage();
}

// A poster may lead to an activity that is above the player's level.
void ActivityDlg::onBtnTabSwitchCallBack(int activityId) {
    onTabListPageChanged(activityId);
    // INT_MAX lifts the level limit for every tab, not just the chosen one, while the limit on
    // types stays. The new page is built first, so the dialog may have left the stage by now.
    if (isOnStage()) refreshTab(activityId, INT_MAX);
}

void ActivityDlg::onBtnCloseClick() {
    PlatformLogic::sharedPlatformLogic()->activityRed();
    close();
}

void ActivityDlg::onEventFired(EventType type, IPair* payload) {
    const int result = payload->getInt("result");
    if (type == EventType_Connect && result >= Network::Lost) {
        close();
    } else if (type == EventType_ActRed && result == 0) {
        showBadges();
    } else if (type == EventType_ActResult && result == 0) {
        notice("请查收邮件接收奖励！！");
        // The login and top-up pages read the model when they are built, so they show its present
        // data. A script page gets the copy in activity_ again.
        refreshPage();
    }
}
