#pragma once
#include "UI/common/base/Dialog.h"

// The artefacts.
class ShenQiMainDlg : public Dialog {
public:
    // Tabs: 1 smelt, 2 enhance, 3 seal, 4 exchange.
    static ShenQiMainDlg* create(Node* parent, int tab);
};
