#pragma once
#include "UI/common/base/Dialog.h"

// The activity centre.
class ActivityDlg : public Dialog {
public:
    // Activity 0 is the first tab.
    static ActivityDlg* create(Node* parent, int activityId);
};
