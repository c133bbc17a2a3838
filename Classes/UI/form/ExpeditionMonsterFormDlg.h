#pragma once
#include "UI/form/FormEditor.h"

// The line-up against a point of the expedition, where wounds and deaths last from one battle to the next.
class ExpeditionMonsterFormDlg : public FormEditor {
public:
    static ExpeditionMonsterFormDlg* create(Node* parent, std::uint8_t target, bool battleButton);

private:
    ExpeditionMonsterFormDlg(Node* parent, std::uint8_t target);
    Placing saved() const override;
    void save() override;
    void sortFighters(std::vector<std::uint16_t>& ids) const override;
    bool canLeaveList(std::uint16_t fighterId) const override;
    void markHead(Node* head, std::uint16_t fighterId) override;
    void onBtnBattleClicked();

    std::uint8_t target_;
};
