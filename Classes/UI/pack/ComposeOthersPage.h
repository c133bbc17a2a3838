#pragma once
#include "UI/pack/ComposePage.h"
#include "logic/rules/ComposeRules.h"

// Composes books, formation items, trumps, souls, spirits and artefacts. The materials stand in a ring around the
// result.
class ComposeOthersPage : public ComposePage {
public:
    static ComposeOthersPage* create(ComposeDlg* dialog, eComposeType kind, const ComposeChoice& choice);

private:
    using ComposePage::ComposePage;
    void build(eComposeType kind);
    void showRecipe();

    void onBtnAdd() override;
    void onBtnMax() override;
    void onBtnComfirm() override;

    ComposeRules::Recipe recipe_;
};
