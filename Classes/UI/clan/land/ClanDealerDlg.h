#pragma once
#include "UI/common/base/Dialog.h"

// The shop of the merchant who visits the clan land.
class ClanDealerDlg : public Dialog {
public:
    static ClanDealerDlg* create(Node* parent);
};
