#pragma once
#include "UI/fighter/FighterPage.h"
#include "UI/fighter/FighterPageDelegates.h"
#include "logic/rules/FighterRules.h"

// How many pills of each kind a fighter has eaten. A tap feeds him one more.
class FighterPillsPage : public FighterPage {
public:
    static FighterPillsPage* create(Dialog* dialog, FighterPillsPageDelegate* delegate, int fighterId) {
        return make<FighterPillsPage>(dialog, fighterId, delegate);
    }
    FighterPillsPage(Dialog* dialog, const Fighter& fighter, FighterPillsPageDelegate* delegate)
        : FighterPage(dialog, fighter), delegate_(delegate) {}
    void init() override;

private:
    void addSlot(const FighterRules::Pill& pill, Point place);
    void usePill(const FighterRules::Pill& pill);

    FighterPillsPageDelegate* delegate_;  // the dialog
};
