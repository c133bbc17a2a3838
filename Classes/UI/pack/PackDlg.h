#pragma once
#include "UI/common/base/Dialog.h"

// The bag.
class PackDlg : public Dialog {
public:
    static PackDlg* create(Node* parent);
};
