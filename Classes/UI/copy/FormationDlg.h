#pragma once
#include "UI/common/base/Dialog.h"

// The entrance of the formation maps.
class FormationDlg : public Dialog {
public:
    static FormationDlg* create(Node* parent);
};
