#include "UI/boss/BossFinishDlg.h"

#include "UI/common/base/NotBuilt.h"

BossFinishDlg* BossFinishDlg::create(Node*) {
    return notBuilt("BossFinishDlg");
}
