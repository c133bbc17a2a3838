#pragma once
#include "UI/common/base/Dialog.h"

// The reward of the clan land's gathering array.
class ClanTTRewardDlg : public Dialog {
public:
    static ClanTTRewardDlg* create(Node* parent);
};
