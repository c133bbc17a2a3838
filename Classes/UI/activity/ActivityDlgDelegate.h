#pragma once

// What the pages of the activity centre ask of it. Either call replaces the page that makes it.
class ActivityDlgDelegate {
public:
    virtual ~ActivityDlgDelegate() = default;
    virtual void onBtnCouponItemClickOnLoginRewardPageCallBack(int day) = 0;
    virtual void onBtnTabSwitchCallBack(int activityId) = 0;
};
