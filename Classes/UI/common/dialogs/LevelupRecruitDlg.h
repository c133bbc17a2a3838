#pragma once
#include "UI/common/base/Dialog.h"

// Shown at levels 20 and 30: a new fighter can be recruited, and of which class is best.
class LevelupRecruitDlg : public Dialog {
public:
    static LevelupRecruitDlg* create(Node* parent) { return built(new LevelupRecruitDlg(parent)); }
    void init() override;
    void onBtnCloseClick() { close(); }
    void onBtnOpenClick();

private:
    explicit LevelupRecruitDlg(Node* parent) : Dialog(parent, Level::popUp) {}
};
