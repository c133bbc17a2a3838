#pragma once
#include "UI/fighter/FighterPage.h"

struct Item_Pack;

// The soul sea: ten balls that a gifted fighter lights one after another.
class FighterHunHaiPage : public FighterPage {
public:
    static FighterHunHaiPage* create(Dialog* dialog, int fighterId) {
        return make<FighterHunHaiPage>(dialog, fighterId);
    }
    FighterHunHaiPage(Dialog* dialog, const Fighter& fighter) : FighterPage(dialog, fighter) {}
    void init() override;

private:
    void addBall(int index, const std::string& bonus);
    void addCost(const Item_Pack& cost);
    void onBtnHunHaiEnhanceClick(const Item_Pack& cost);
};
