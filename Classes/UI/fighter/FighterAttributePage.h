#pragma once
#include "UI/fighter/FighterPage.h"
#include "UI/fighter/FighterPageDelegates.h"

// A fighter's attributes as the server has computed them, and his power.
class FighterAttributePage : public FighterPage {
public:
    static FighterAttributePage* create(Dialog* dialog, FighterAttributePageDelegate* delegate, int fighterId) {
        return make<FighterAttributePage>(dialog, fighterId, delegate);
    }
    FighterAttributePage(Dialog* dialog, const Fighter& fighter, FighterAttributePageDelegate* delegate)
        : FighterPage(dialog, fighter), delegate_(delegate) {}
    void init() override;

private:
    void showInChat();
    void addBox(float x, const char* title, const std::vector<std::string>& lines);

    FighterAttributePageDelegate* delegate_;  // the dialog
};
