#include "UI/fighter/FighterListPage.h"

#include "UI/common/base/NotBuilt.h"

FighterListPage* FighterListPage::create(Dialog*, FighterListPageDelegate*, unsigned short) {
    return notBuilt("FighterListPage");
}
