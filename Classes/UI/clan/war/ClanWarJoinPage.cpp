#include "UI/clan/war/ClanWarJoinPage.h"

#include "UI/common/base/NotBuilt.h"

ClanWarJoinPage* ClanWarJoinPage::create(Dialog*) {
    return notBuilt("ClanWarJoinPage");
}
