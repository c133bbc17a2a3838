#include "UI/fighter/FighterDlg.h"

#include "UI/common/base/NotBuilt.h"

FighterDlg* FighterDlg::create(Node*, int, bool) {
    return notBuilt("FighterDlg");
}

FighterDlg* FighterDlg::createWithFighterId(Node*, int, int, bool) {
    return notBuilt("FighterDlg");
}

FighterDlg* FighterDlg::createForExpedition(Node*, int, int) {
    return notBuilt("FighterDlg");
}
