#pragma once
#include "UI/common/base/Dialog.h"
#include "core/Callback.h"

class Label;

// Asks whether three gems "src_jewlId" are to become one "jewlId". It hands both back, with "useItem" for the charm and
// with how many of the three are "binding" and "unbinding".
class UpgradeJewlUpgardeDlg : public Dialog {
public:
    static UpgradeJewlUpgardeDlg* create(Node* parent, Callback answer, Pair& gems) {
        return built(new UpgradeJewlUpgardeDlg(parent, std::move(answer), gems));
    }
    void init() override;

private:
    UpgradeJewlUpgardeDlg(Node* parent, Callback answer, const Pair& gems);
    void onBtnUseItemClick();
    void onBtnUpgradeClick();

    Callback answer_;
    Pair values_;
    bool usesCharm_ = false;
    Node* tick_ = nullptr;
    Label* charmText_ = nullptr;
};
