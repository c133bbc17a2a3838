#pragma once
#include "UI/skill/SkillPage.h"
#include "UI/skill/SkillPageDelegates.h"

// The meridian map, and beside it what the chosen acupoint costs and gives.
class SkillAcupointPage : public SkillPage {
public:
    static SkillAcupointPage* create(Dialog* dialog, SkillAcupointPageDelegate* delegate, int fighterId, int acupoint);

    // Where the effects of a raise belong, in points of the page.
    Point getLastPoint() const;
    Point getLevelMarkPoint() const;

private:
    SkillAcupointPage(Dialog* dialog, SkillAcupointPageDelegate* delegate, int fighterId, int acupoint);
    void init() override;
    void putAcupoints();
    void putAcupointInfo();
    void addGuideSteps(Node* replenish, Node* raise);
    void onBtnAcupointClick(Node* sender);
    void onBtnAcuUpdateClick();

    WeakPtr<SkillAcupointPageDelegate> delegate_;
    // The chosen one, and its level as drawn.
    const int acupoint_, level_;
};
