#include "UI/clan/ClanDlg.h"

#include "UI/common/base/NotBuilt.h"

ClanDlg* ClanDlg::create(Node*) {
    return notBuilt("ClanDlg");
}

void ClanDlg::InitializeState(int) {
    notBuilt("ClanDlg");
}
