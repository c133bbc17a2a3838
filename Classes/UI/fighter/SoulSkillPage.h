#pragma once
#include "UI/fighter/FighterPage.h"
#include "UI/fighter/FighterPageDelegates.h"

// The soul skills in the bag that belong to one row of a soul. A tap puts one on.
class SoulSkillPage : public FighterPage {
public:
    static SoulSkillPage* create(Dialog* dialog, int fighterId, int row, SoulSkillPageDelegate* delegate) {
        return make<SoulSkillPage>(dialog, fighterId, row, delegate);
    }
    SoulSkillPage(Dialog* dialog, const Fighter& fighter, int row, SoulSkillPageDelegate* delegate)
        : FighterPage(dialog, fighter), row_(row), delegate_(delegate) {}
    void init() override;

private:
    void onBtnCombineClick();

    int row_;
    SoulSkillPageDelegate* delegate_;  // the dialog
};
