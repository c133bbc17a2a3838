#pragma once
#include "UI/common/base/Dialog.h"

// Sends fighters into retreat for experience.
class RetreatMainDlg : public Dialog {
public:
    static RetreatMainDlg* create(Node* parent);
};
