#pragma once
#include "UI/common/base/Dialog.h"

// The gift for time spent online.
class RewardDlg : public Dialog {
public:
    static RewardDlg* create(Node* parent);
};
