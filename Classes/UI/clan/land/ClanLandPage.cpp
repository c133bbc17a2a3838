#include "UI/clan/land/ClanLandPage.h"

#include "UI/common/base/NotBuilt.h"

ClanLandPage* ClanLandPage::create(Dialog*) {
    return notBuilt("ClanLandPage");
}
