/*
 * Declares the page that presents a soul from its own copy and reports to its delegate when
 * devouring or the choice of a skill is wanted.
 */
#pragma once
#include "UI/fighter/FighterPage.h"
#include "UI/fighter/FighterPageDelegates.h"
#include "logic/rules/SoulRules.h"

// What a fighter's soul is and gives.
class SoulInforPage : public FighterPage {
public:
    static SoulInforPage* create(Dialog* dialog, int fighterId, const SoulInfor& soul,
                                 SoulInforPageDelegate* delegate) {
        return make<SoulInforPage>(dialog, fighterId, soul, delegate);
    }
    SoulInforPage(Dialog* dialog, const Fighter& fighter, const SoulInfor& soul, SoulInforPageDelegate* delegate)
        : FighterPage(dialog, fighter), soul_(soul), delegate_(delegate) {}
    void init() override;

    // Static, so it can be used without a page. The result is a factor: 0.25 makes a bonus of 25
    // on a value of 100.
    static float getExtraSoulAttributeFromSoulSkill(int attribute, const std::list<SoulSkillData>& skills) {
        return SoulRules::skillBonus(attribute, skills);
    }

private:
    void addTier();
    void addLevel();
    void addAttributes();
    // The row selects the skills and is also what the delegate receives when an empty slot is
    // pressed.
    void drawSoulSkill(int row, float y);
    void onBtnSoulLevelupClick();
    void onBtnSoulSkillUploadClick(int itemId);  // shows a skill, with a button that takes it off

    // A copy from the time of creation, which does not follow the model.
    SoulInfor soul_;
    SoulInforPageDelegate* delegate_;  // the dialog
};
