#pragma once
#include "UI/common/Dialog.h"

// Another name for the player's character, at a price.
class ChangeUserNameDlg : public Dialog {
public:
    static ChangeUserNameDlg* create(Node* parent);

private:
    using Dialog::Dialog;
};
