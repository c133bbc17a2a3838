#pragma once

// What the pages of the activity centre ask of it. Either call replaces the page that makes it.
class ActivityDlgDelegate {
public:
    virtual ~ActivityDlgDelegate() = default;
    // To show the login rewards with this day's gift chosen.
    virtual void onBtnCouponItemClickOnLoginRewardPageCallBack(int day) = 0;
    virtual void onBtnTabSwitchCallBack(int activityId) = 0;
};
