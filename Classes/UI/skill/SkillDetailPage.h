#pragma once
#include "UI/skill/SkillPage.h"
#include "UI/skill/SkillPageDelegates.h"

class GuideSteps;

// The mind arts that a fighter has equipped: a row of skill arts and two rows of gain arts.
class SkillDetailPage : public SkillPage {
public:
    static SkillDetailPage* create(Dialog* dialog, SkillDetailPageDelegate* delegate, int fighterId);

    // The middle of the slot that was touched last, in points of the page.
    Point getTouchPoint() const { return touchPoint_; }

private:
    SkillDetailPage(Dialog* dialog, SkillDetailPageDelegate* delegate, int fighterId);
    void init() override;
    void putSlots(int kind, int first, int count, int open);
    SpriteButton* createSingleCittaIcon(Node* slot, int cittaId);
    void onBtnCittaSwitch(int kind, int cittaId = 0);
    void onBtnCittaUpdate(Node* sender);

    WeakPtr<SkillDetailPageDelegate> delegate_;
    GuideSteps* guide_ = nullptr;
    Point touchPoint_;
    // One for each page: the answer brings a new one.
    bool upgradeAllowed_ = true;
};
