#include "UI/clan/land/ClanDealerDlg.h"

#include "UI/common/base/NotBuilt.h"

ClanDealerDlg* ClanDealerDlg::create(Node*) {
    return notBuilt("ClanDealerDlg");
}
