#pragma once
#include "UI/fighter/FighterPage.h"

// The three classes of which a fighter's soul takes one when it opens.
class SoulChoosePage : public FighterPage {
public:
    static SoulChoosePage* create(Dialog* dialog, int fighterId) { return make<SoulChoosePage>(dialog, fighterId); }
    SoulChoosePage(Dialog* dialog, const Fighter& fighter) : FighterPage(dialog, fighter) {}
    void init() override;

private:
    void addClass(int soulClass, float left, const char* description);
};
