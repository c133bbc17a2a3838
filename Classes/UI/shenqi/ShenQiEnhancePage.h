#pragma once
#include "UI/shenqi/ShenQiBasePage.h"
#include "logic/rules/ArtefactRules.h"

// Raises the artefact's skill with one material. The list of materials takes the page's place while it is chosen from.
class ShenQiEnhancePage : public ShenQiBasePage {
public:
    using ShenQiBasePage::ShenQiBasePage;

private:
    void displaySelectItem() override;
    void setChoosing(bool choosing);
    void showMaterial();
    void showChooser();
    void listMaterials(RowList* list);
    void onEnhanceClick();
    void onResult(const std::string& type, int result) override;

    std::vector<ArtefactRules::Material> materials_;
    size_t chosen_ = 0;
    bool choosing_ = false;
};
