#include "UI/clan/war/ClanBattleDlg.h"

#include "UI/common/base/NotBuilt.h"

ClanBattleDlg* ClanBattleDlg::create(Node*) {
    return notBuilt("ClanBattleDlg");
}
