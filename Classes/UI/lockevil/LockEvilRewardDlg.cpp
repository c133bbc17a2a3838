#include "UI/lockevil/LockEvilRewardDlg.h"

#include "UI/common/base/NotBuilt.h"

LockEvilRewardDlg* LockEvilRewardDlg::create(Node*) {
    return notBuilt("LockEvilRewardDlg");
}
