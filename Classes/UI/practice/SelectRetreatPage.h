#pragma once
#include "UI/common/base/Page.h"
#include "logic/rules/RetreatRules.h"

class CountStepper;
class Label;
class SpriteButton;

// Asks on which ground a fighter is to go into retreat, and for how long. It covers its dialog.
class SelectRetreatPage : public Page {
public:
    static SelectRetreatPage* create(Dialog* dialog, int fighterId) {
        return built(new SelectRetreatPage(dialog, fighterId));
    }
    void init() override;
    bool onTouchBegan(Touch& touch) override;

private:
    SelectRetreatPage(Dialog* dialog, int fighterId) : Page(dialog, /*z*/ 20), fighterId_(fighterId) {}
    SpriteButton* addGround(RetreatRules::Ground ground);
    void addHours();
    void chooseGround(RetreatRules::Ground ground);
    void updateLabels();
    int expPerHour(RetreatRules::Ground ground) const;
    unsigned price() const;
    void onOkClick();

    int fighterId_;
    RetreatRules::Ground ground_ = RetreatRules::Advanced;
    Node* selection_ = nullptr;
    CountStepper* hours_ = nullptr;
    Label* sum_ = nullptr;
};
