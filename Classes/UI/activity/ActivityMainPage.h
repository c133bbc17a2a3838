#pragma once
#include "UI/activity/ActivityPage.h"

class ActivityDlgDelegate;
struct ActMenuInfo;

// The poster wall, laid out by the login service. A poster may lead to an activity or to the shop.
class ActivityMainPage : public ActivityPage {
public:
    static ActivityMainPage* create(Dialog* dialog, ActivityDlgDelegate* delegate) {
        return built(new ActivityMainPage(dialog, delegate));
    }

private:
    ActivityMainPage(Dialog* dialog, ActivityDlgDelegate* delegate) : ActivityPage(dialog), delegate_(delegate) {}
    void init() override;
    void onBtnCommonClick(const ActMenuInfo& poster);

    ActivityDlgDelegate* delegate_;
};
