#pragma once
#include "UI/common/base/Dialog.h"
#include "core/Callback.h"

// The player's last duels, as they stood when it opened. Each can be watched again.
class ArenaBattleReportDlg : public Dialog {
public:
    // CommonUI opens such windows with a pair of values. This one needs none.
    static ArenaBattleReportDlg* create(Node* parent, Callback closed, Pair& unused);

private:
    ArenaBattleReportDlg(Node* parent, Callback closed);
    void init() override;
    void onBtnCloseClick();

    Callback closed_;
};
