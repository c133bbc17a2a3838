#pragma once
#include "UI/skill/SkillPage.h"

class RowList;
class ScrollView;
class SimpleProgressBar2;

// The runes of a fighter's skills. Three panels stand side by side, of which two are in sight: the skills, the chosen
// one's rune, and the materials. Unlike the other pages it redraws itself, so that the choice survives an answer.
class SkillFuWenPage : public SkillPage {
public:
    static SkillFuWenPage* create(Dialog* dialog, int fighterId);

    // The server has told something about runes.
    void onMsg(const IPair& news);

private:
    using SkillPage::SkillPage;
    void init() override;
    void initLeft(Node* panel);
    void initCenter(Node* panel);
    void initRight(Node* panel);
    void putSkill(Node* parent, const SkillRules::RuneSkill& skill, Press press, Point place);
    void showFuWenArea();
    void showProgress(const FuWenInfo* rune);
    void showMaterials();
    // 0 while none is chosen.
    int getSkillClass() const { return SkillRules::classOf(chosen_.skillId); }
    bool refusesWithoutSkill() const;

    void onBtnSkillClick(const SkillRules::RuneSkill& skill);
    void onTipClick();
    void onBtnForgeClick();
    void onItemsClick(int index);
    void onBtnUnsealClick();
    void onDestroyFuWenClick();

    SkillRules::RuneSkill chosen_;
    std::vector<Bag::Cell> materials_;
    bool showsMaterials_ = false;
    ScrollView* view_ = nullptr;
    Node* plate_ = nullptr;
    SimpleProgressBar2* bar_ = nullptr;
    Label* barLabel_ = nullptr;
    TextButton *meltButton_ = nullptr, *disperseButton_ = nullptr;
    RowList* list_ = nullptr;
};
