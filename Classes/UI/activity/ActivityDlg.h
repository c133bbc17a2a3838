#pragma once
#include "UI/activity/ActivityDlgDelegate.h"
#include "UI/common/base/Dialog.h"
#include "UI/common/widgets/TabListPage.h"
#include "core/Account.h"

// The activity centre: the poster wall, and a tab for each activity that the login announced.
class ActivityDlg : public Dialog, public EventHandler, public ActivityDlgDelegate, public TabListPageDelegate {
public:
    // Activity 0 is the poster wall; so is one that has no tab.
    static ActivityDlg* create(Node* parent, int activityId);

    void onEventFired(EventType type, IPair* payload) override;
    void onTabListPageChanged(int key) override;
    void onBtnCouponItemClickOnLoginRewardPageCallBack(int day) override;
    void onBtnTabSwitchCallBack(int activityId) override;

private:
    explicit ActivityDlg(Node* parent) : Dialog(parent, Level::feature, /*sound*/ true, /*slidesIn*/ true) {}
    using Dialog::init;
    void init(int activityId);
    void refreshTab(int selected, int playerLevel);
    void refreshPage();
    Page* createNativePage();
    void onBtnCloseClick();

    ActInfo activity_;  // as it was when its tab was chosen
    int rewardDay_ = 0;
    TabListPage* tabs_ = nullptr;
    WeakPtr<Page> page_;  // a script may remove its own
};
