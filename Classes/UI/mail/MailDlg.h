#pragma once
#include "UI/common/base/Dialog.h"

// The mailbox.
class MailDlg : public Dialog {
public:
    static MailDlg* create(Node* parent);
};
