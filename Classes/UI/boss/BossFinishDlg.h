#pragma once
#include "UI/common/base/Dialog.h"

// Says that the world boss is over.
class BossFinishDlg : public Dialog {
public:
    static BossFinishDlg* create(Node* parent);

private:
    explicit BossFinishDlg(Node* parent) : Dialog(parent, Level::feature) {}
};
