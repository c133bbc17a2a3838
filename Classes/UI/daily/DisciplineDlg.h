#pragma once
#include "UI/common/base/Dialog.h"

// The ways to grow stronger, and their rewards.
class DisciplineDlg : public Dialog {
public:
    static DisciplineDlg* create(Node* parent, int tab, bool rewardMark);
};
