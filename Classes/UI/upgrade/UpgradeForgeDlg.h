#pragma once
#include "UI/upgrade/UpgradePage.h"

// Turns a piece into its next form, for the materials in the ring around it.
class UpgradeForgeDlg : public UpgradePage {
public:
    using UpgradePage::UpgradePage;
    void init() override;
    void onRepRecv(EventType type, IPair* result) override;

private:
    void addMaterials();
    ItemInfo result() const;
    int getEqPos() const;
    void onBtnChooseItemClick() override;
    void onBtnPreviewClick();
    void onBtnForge();

    bool materialsEnough_ = true;
};
