#pragma once
#include "UI/common/base/Dialog.h"

// The fighters who are practising.
class PracticingDlg : public Dialog {
public:
    static PracticingDlg* create(Node* parent);
};
