#pragma once
#include "UI/common/base/Dialog.h"

// Signing up for the clan war's battlefields.
class ClanBattleDlg : public Dialog {
public:
    static ClanBattleDlg* create(Node* parent);
};
