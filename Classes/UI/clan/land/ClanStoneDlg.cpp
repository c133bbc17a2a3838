#include "UI/clan/land/ClanStoneDlg.h"

#include "UI/common/base/NotBuilt.h"

ClanStoneDlg* ClanStoneDlg::create(Node*) {
    return notBuilt("ClanStoneDlg");
}
