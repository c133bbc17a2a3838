#pragma once
#include "UI/activity/ActivityPage.h"

class ActivityDlgDelegate;

// The reward for logging in: that of every day, the gifts of certain days on a timeline, and one day's items.
class ActivityLoginRewardPage : public ActivityPage {
public:
    // A day without a gift selects the first that has one.
    static ActivityLoginRewardPage* create(Dialog* dialog, ActivityDlgDelegate* delegate, int activityId,
                                           int selectedDay);

private:
    ActivityLoginRewardPage(Dialog* dialog, ActivityDlgDelegate* delegate, int activityId);
    void showDailyRewards();
    void showTimeline();
    void showGift(int day, float x);
    void showItemsOf(int day);
    void showToday();

    ActivityDlgDelegate* delegate_;
    activity::LoginRewards rewards_;
};
