#pragma once
#include "UI/common/base/Dialog.h"

// The player's own clan.
class ClanDlg : public Dialog {
public:
    static ClanDlg* create(Node* parent);
    // Selects the tab with this key, if there is one.
    void InitializeState(int key);
};
