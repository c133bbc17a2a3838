#pragma once
#include "UI/fighter/FighterPage.h"
#include "logic/rules/FighterRules.h"

// A fighter's three talents. A wash draws those anew that the player has not locked.
class FighterTalentPage : public FighterPage {
public:
    static FighterTalentPage* create(Dialog* dialog, int fighterId) {
        return make<FighterTalentPage>(dialog, fighterId);
    }
    FighterTalentPage(Dialog* dialog, const Fighter& fighter) : FighterPage(dialog, fighter) {}
    void init() override;

    // The locks outlive the page, which every wash replaces.
    static void resetLastLock();

private:
    void addMaterial(int itemId, float y, const char* name, const char* purpose);
    void createTalentIcon(int row, FighterRules::Talent talent);
    void showLocks();
    void onTouchLock(int row);
    void onTouchConfirm();

    // Null for a row without a talent.
    std::array<Node*, FighterRules::talentRows> lockable_{}, locked_{};
};
