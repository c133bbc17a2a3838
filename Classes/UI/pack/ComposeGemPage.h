#pragma once
#include "UI/pack/ComposePage.h"

class Label;

// Three gems make one of the next level. The choice's type is that level.
class ComposeGemPage : public ComposePage {
public:
    static ComposeGemPage* create(ComposeDlg* dialog, const ComposeChoice& choice) {
        return built(new ComposeGemPage(dialog, choice));
    }

private:
    using ComposePage::ComposePage;
    void init() override;
    void showMaterials();
    void showAmulet();

    void onBtnTouchAmulet();
    // Tells the player when there is none.
    bool hasGem() const;
    int getMaxCount() const;
    void onBtnCut() override;
    void onBtnAdd() override;
    void onBtnMax() override;
    void onBtnComfirm() override;

    bool withCharm_ = false;
    Node *switch_ = nullptr, *off_ = nullptr, *knob_ = nullptr;
    Label *status_ = nullptr, *hint_ = nullptr;
};
