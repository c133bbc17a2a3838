#pragma once
#include <array>

#include "UI/common/kit/TickBox.h"
#include "UI/upgrade/UpgradePage.h"
#include "logic/rules/InheritRules.h"

// Moves what the player ticks from one piece of gear to a better one.
class UpgradeInheritPage : public UpgradeTwoPiecesPage {
public:
    UpgradeInheritPage(Dialog* dialog, UpgradeDelegate* delegate, int source, int target);
    void init() override;

private:
    struct Row {
        Label *before = nullptr, *after = nullptr;
    };
    void addRow(Node* frame, int option);
    void showValues();
    void onPiecesChanged() override;
    void onInherited();
    InheritRules::State check(int option) const;
    void onBtnCheckClick(int option);
    void onBtnPreviewClick();
    void onBtnInstructionClick();
    void onBtnInheritClick();

    std::array<Row, 4> rows_;  // by option
    Ticks ticks_;
};
