#pragma once
#include "UI/upgrade/UpgradePage.h"

// The four souls of a piece, and what the next infusion costs.
class UpgradeSoulDlg : public UpgradePage {
public:
    using UpgradePage::UpgradePage;
    void init() override;

private:
    void addSoul(int slot, Point place);
    void addMaterials();
    void onBtnSoulOperate(upgrade::SoulOperation operation);

    bool materialsEnough_ = true;
};
