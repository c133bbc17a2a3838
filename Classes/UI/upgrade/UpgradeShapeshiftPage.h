#pragma once
#include "UI/upgrade/UpgradePage.h"

// Moves rank, melt level and extra attributes from one shapeshift trump to another.
class UpgradeShapeshiftPage : public UpgradeTwoPiecesPage {
public:
    UpgradeShapeshiftPage(Dialog* dialog, UpgradeDelegate* delegate, int source, int target);
    void init() override;

private:
    void onBtnShapeshiftClick();
};
