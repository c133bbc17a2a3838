#pragma once
#include "UI/common/base/Dialog.h"

// The player's dragon-soul stones.
class ClanStoneDlg : public Dialog {
public:
    static ClanStoneDlg* create(Node* parent);
};
