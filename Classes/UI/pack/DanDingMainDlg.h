#pragma once
#include "UI/common/base/Dialog.h"

// The cauldron.
class DanDingMainDlg : public Dialog {
public:
    static DanDingMainDlg* create(Node* parent);
};
