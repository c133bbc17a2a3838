#include "UI/boss/AttackBossDlg.h"

#include "UI/common/base/NotBuilt.h"

AttackBossDlg* AttackBossDlg::create(Node*, int, AttackBossDlgDelegate*) {
    return notBuilt("AttackBossDlg");
}
