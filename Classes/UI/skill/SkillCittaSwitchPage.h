#pragma once
#include "UI/skill/SkillPage.h"
#include "UI/skill/SkillPageDelegates.h"

class RowList;

// The mind arts of one kind that a fighter knows or could learn from the bag, and the details of the chosen one.
class SkillCittaSwitchPage : public SkillPage {
public:
    // An art that is not in the list chooses the first row.
    static SkillCittaSwitchPage* create(Dialog* dialog, SkillCittaSwitchPageDelegate* delegate, int fighterId, int kind,
                                        int cittaId);

private:
    enum State { Equipped, Learned, InBook };
    struct Option {
        int cittaId;
        State state;
    };

    SkillCittaSwitchPage(Dialog* dialog, SkillCittaSwitchPageDelegate* delegate, int fighterId, int kind, int cittaId);
    void init() override;
    void putList();
    void createSingleCittaOption(Node* row, const Option& option);
    void putCounts();
    void putDetails(const Option& option);
    void putSkillDescription(int skillId);
    void putGains(int cittaId);
    void addGuideSteps(Node* back);
    // The first row that matches, or -1.
    int rowOf(const std::function<bool(const Option&)>& matches) const;

    void onBtnCittaChoose(int row);
    void onBtnOptionClick(const Option& option);
    void onBtnCittaUpdate();
    void onBtnClose();

    WeakPtr<SkillCittaSwitchPageDelegate> delegate_;
    const int kind_;
    int cittaId_;
    int equippedCount_ = 0;
    std::vector<Option> options_;
    RowList* list_ = nullptr;
};
