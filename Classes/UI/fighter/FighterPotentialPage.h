#pragma once
#include "UI/fighter/FighterPage.h"
#include "logic/rules/FighterRules.h"

// Washes a fighter's potential, on the left, or his aptitude, each with a common pill or a safe one.
class FighterPotentialPage : public FighterPage {
public:
    static FighterPotentialPage* create(Dialog* dialog, int fighterId) {
        return make<FighterPotentialPage>(dialog, fighterId);
    }
    FighterPotentialPage(Dialog* dialog, const Fighter& fighter) : FighterPage(dialog, fighter) {}
    void init() override;

    static std::string getPotNameByType(int type) { return fighter::talentName(type); }
    // On the stage.
    Point getSuccessActionPoint(int mode) const;

private:
    using Wash = FighterRules::Wash;
    struct Choice;

    Node* addChoice(const Choice& choice, Node* selection, Wash& chosen);
    void addGuideSteps(Node* safePill, SpriteButton* wash);
    void washPotential();
    void washAptitude();
    void wash(Wash mode);
};
