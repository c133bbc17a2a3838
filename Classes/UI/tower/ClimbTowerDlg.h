#pragma once
#include "UI/common/base/Dialog.h"

// The tower challenge.
class ClimbTowerDlg : public Dialog {
public:
    static ClimbTowerDlg* create(Node* parent, bool keepQuick);
};
