#pragma once
#include "UI/common/base/Dialog.h"

// The clans, for a player who has none.
class ClanListDlg : public Dialog {
public:
    static ClanListDlg* create(Node* parent);
};
