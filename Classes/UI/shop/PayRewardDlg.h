#pragma once
#include "UI/common/base/Dialog.h"
#include "UI/common/widgets/TabListPage.h"

// The reward for the first top-up, and the top-up activities.
class PayRewardDlg : public Dialog, public TabListPageDelegate {
public:
    static PayRewardDlg* create(Node* parent);
};
