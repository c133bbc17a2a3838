#pragma once
#include "UI/activity/ActivityPage.h"

struct VipActive;

// The player's next VIP level: what it still costs, what it allows, and its gift.
class ActivityVipPage : public ActivityPage {
public:
    static ActivityVipPage* create(Dialog* dialog) { return built(new ActivityVipPage(dialog)); }

private:
    explicit ActivityVipPage(Dialog* dialog) : ActivityPage(dialog) {}
    void init() override;
    void showGoal(const VipActive& next);
    void showProgress(const VipActive& next);
    void showPrivileges(const VipActive& next);
    void showGift(const VipActive& next);

    bool isAtTop() const;
    std::string levelWord() const;

    int level_ = 0;  // the next one
};
