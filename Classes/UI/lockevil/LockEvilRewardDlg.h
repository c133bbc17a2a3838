#pragma once
#include "UI/common/base/Dialog.h"

// The reward for guarding a layer of the lock-evil tower, or for losing it. Taking it is the only way out.
class LockEvilRewardDlg : public Dialog {
public:
    static LockEvilRewardDlg* create(Node* parent) { return built(new LockEvilRewardDlg(parent)); }

private:
    explicit LockEvilRewardDlg(Node* parent) : Dialog(parent, Level::feature) {}
    void init() override;
    void take();
};
