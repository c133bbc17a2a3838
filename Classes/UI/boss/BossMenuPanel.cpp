#include "UI/boss/BossMenuPanel.h"

#include "UI/common/base/NotBuilt.h"

BossMenuPanel* BossMenuPanel::create(Node*) {
    return notBuilt("BossMenuPanel");
}
