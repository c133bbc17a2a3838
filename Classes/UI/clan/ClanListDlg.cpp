#include "UI/clan/ClanListDlg.h"

#include "UI/common/base/NotBuilt.h"

ClanListDlg* ClanListDlg::create(Node*) {
    return notBuilt("ClanListDlg");
}
