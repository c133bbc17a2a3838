#pragma once
#include "UI/common/base/Page.h"

class FighterListPageDelegate {
public:
    virtual void onFighterListPageFighterChanged(unsigned short fighterId) = 0;

protected:
    ~FighterListPageDelegate() = default;
};

// The column of portraits on the left of the fighter dialog and of the skill dialog.
class FighterListPage : public Page {
public:
    static FighterListPage* create(Dialog* dialog, FighterListPageDelegate* delegate, unsigned short fighterId);
};
