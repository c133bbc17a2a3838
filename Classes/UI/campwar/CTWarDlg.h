#pragma once
#include "UI/common/base/Dialog.h"

// The war between the camps.
class CTWarDlg : public Dialog {
public:
    static CTWarDlg* create(Node* parent);
};
