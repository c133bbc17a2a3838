#pragma once
#include "UI/activity/ActivityPage.h"

// An activity that is a web page. The device's view goes with this page.
class ActivityWebPage : public ActivityPage {
public:
    static ActivityWebPage* create(Dialog* dialog, int activityId);

private:
    explicit ActivityWebPage(Dialog* dialog) : ActivityPage(dialog) {}
};
