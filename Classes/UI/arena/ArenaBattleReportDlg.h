#pragma once
#include "UI/common/base/Dialog.h"
#include "core/Callback.h"

// The reports of the player's arena battles.
class ArenaBattleReportDlg : public Dialog {
public:
    static ArenaBattleReportDlg* create(Node* parent, Callback answer, Pair& pair);
};
