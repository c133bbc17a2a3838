/*
 * Declares a page that works on its own copy of a soul and tells its delegate when the player
 * wants to go back.
 */
#pragma once
#include "UI/fighter/FighterPage.h"
#include "UI/fighter/FighterPageDelegates.h"

// Feeds a soul with the spirits of monsters, which raise its strength.
class SoulEnhancePage : public FighterPage {
public:
    static SoulEnhancePage* create(Dialog* dialog, int fighterId, const SoulInfor& soul,
                                   SoulEnhancePageDelegate* delegate) {
        return make<SoulEnhancePage>(dialog, fighterId, soul, delegate);
    }
    SoulEnhancePage(Dialog* dialog, const Fighter& fighter, const SoulInfor& soul, SoulEnhancePageDelegate* delegate)
        : FighterPage(dialog, fighter), soul_(soul), delegate_(delegate) {}
    void init() override;

private:
    void addStrength();
    void addMaterials();

    // Copied when the page is made, so a later change of the model's soul does not show here.
    SoulInfor soul_;
    SoulEnhancePageDelegate* delegate_;  // the dialog
};
