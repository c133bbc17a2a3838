#include "UI/clan/land/ClanTTRewardDlg.h"

#include "UI/common/base/NotBuilt.h"

ClanTTRewardDlg* ClanTTRewardDlg::create(Node*) {
    return notBuilt("ClanTTRewardDlg");
}
