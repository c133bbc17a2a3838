#include "UI/boss/BossStatusPanel.h"

#include "UI/common/base/NotBuilt.h"

BossStatusPanel* BossStatusPanel::create(Node*) {
    return notBuilt("BossStatusPanel");
}
