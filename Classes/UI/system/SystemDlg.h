#pragma once
#include "UI/common/Dialog.h"

// The settings: switches, policies, account.
class SystemDlg : public Dialog {
public:
    static SystemDlg* create(Node* parent);

private:
    using Dialog::Dialog;
};
