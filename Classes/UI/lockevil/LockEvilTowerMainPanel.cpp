#include "UI/lockevil/LockEvilTowerMainPanel.h"

#include "UI/common/base/NotBuilt.h"

LockEvilTowerMainPanel* LockEvilTowerMainPanel::create(Node*) {
    return notBuilt("LockEvilTowerMainPanel");
}

void LockEvilTowerMainPanel::gotoLayer(int) {
    notBuilt("LockEvilTowerMainPanel");
}
