#pragma once
#include <vector>

#include "UI/common/base/Page.h"

class RowList;

class FighterListPageDelegate {
public:
    // By a tap on another fighter; not when the page is built.
    virtual void onFighterListPageFighterChanged(unsigned short fighterId) = 0;

protected:
    ~FighterListPageDelegate() = default;
};

// The column of portraits on the left of the fighter dialog and of the skill dialog. Its owner builds a new one when
// the party changes, which opens where the last one was tapped.
class FighterListPage : public Page {
public:
    // Fighter 0 is the first one.
    static FighterListPage* create(Dialog* dialog, FighterListPageDelegate* delegate, unsigned short fighterId) {
        return built(new FighterListPage(dialog, delegate, fighterId));
    }
    // The next list opens at its top.
    static void forgetPlace();

private:
    FighterListPage(Dialog* dialog, FighterListPageDelegate* delegate, int fighterId);
    void init() override;
    void buildRow(Node* row, int index);
    void addGuideSteps();
    void onRowClick(int index);
    void onBtnRecruitClick();

    WeakPtr<FighterListPageDelegate> delegate_;
    int fighterId_;
    std::vector<int> ids_;
    RowList* list_ = nullptr;
};
