#include "UI/tower/ClimbTowerDlg.h"

#include "UI/common/base/NotBuilt.h"

ClimbTowerDlg* ClimbTowerDlg::create(Node*, bool) {
    return notBuilt("ClimbTowerDlg");
}
