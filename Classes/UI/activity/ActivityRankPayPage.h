#pragma once
#include "UI/activity/ActivityPage.h"

// The top-up ranking: on the left the five best and their rewards, on the right what each sum earns.
class ActivityRankPayPage : public ActivityPage {
public:
    static ActivityRankPayPage* create(Dialog* dialog, int activityId);

private:
    explicit ActivityRankPayPage(Dialog* dialog) : ActivityPage(dialog) {}
    void showFrame();
    void showOwnStanding();
    void showPlace(int place, const ItemPackets& items);
    void showTiers(const std::vector<activity::ChargeInfo>& tiers);
};
