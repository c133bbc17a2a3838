#include "UI/upgrade/UpgradeDlg.h"

#include "UI/common/base/NotBuilt.h"

UpgradeDlg* UpgradeDlg::create(Node*, int) {
    return notBuilt("UpgradeDlg");
}

UpgradeDlg* UpgradeDlg::createWithItemId(Node*, int, int) {
    return notBuilt("UpgradeDlg");
}

UpgradeDlg* UpgradeDlg::createWithGuide(Node*, int, int, bool) {
    return notBuilt("UpgradeDlg");
}
