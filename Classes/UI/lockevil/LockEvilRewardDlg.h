#pragma once
#include "UI/common/base/Dialog.h"

// The reward for guarding a layer of the lock-evil tower.
class LockEvilRewardDlg : public Dialog {
public:
    static LockEvilRewardDlg* create(Node* parent);
};
