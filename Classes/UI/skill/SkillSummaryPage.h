#pragma once
#include "UI/skill/SkillPage.h"

// The trumps that a fighter wears, and his skills in the order of their release, which the player changes by
// dragging.
class SkillSummaryPage : public SkillPage {
public:
    static SkillSummaryPage* create(Dialog* dialog, int fighterId);

private:
    using SkillPage::SkillPage;
    void init() override;
    void initLeft();
    void initRight();
    void putTrump(const Equipment& piece, Node* frame);
    void onBtnSkillTouch(int number);
};
