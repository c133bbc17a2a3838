#pragma once
#include <optional>

#include "UI/shenqi/ShenQiBasePage.h"

// The artefact's four seal slots, or the materials for one of them.
class ShenQiSealSoulPage : public ShenQiBasePage {
public:
    using ShenQiBasePage::ShenQiBasePage;
    void onExit() override;

private:
    void displaySelectItem() override;
    // The head shows that slot's seal, or the artefact.
    void switchTitleDisplay(std::optional<int> slot);
    void showSlots(std::optional<int> slotInHead);
    void drawSlot(RowList* list, Node* row, const god_weapon_info& weapon, int slot);
    void showMaterials(int slot);
    void drawMaterial(RowList* list, Node* row, const Bag::Cell& material);

    void onSealClick(const Bag::Cell& material);
    void onReleaseClick(int slot);
    void onResetClick(int slot);
    void closeQuestion();
    void onResult(const std::string& type, int result) override;

    // The one whose materials were shown last. It stays when another artefact is picked.
    std::optional<int> slot_;
    WeakPtr<Page> question_;
};
