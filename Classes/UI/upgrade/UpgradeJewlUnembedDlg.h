#pragma once
#include "UI/common/base/Dialog.h"
#include "core/Callback.h"

// Says which stone takes the gem "jewlId" out of the hole "slot". It hands back "slot", and "detachType": 1 for the
// fine stone.
class UpgradeJewlUnembedDlg : public Dialog {
public:
    static UpgradeJewlUnembedDlg* create(Node* parent, Callback answer, Pair& gem) {
        return built(new UpgradeJewlUnembedDlg(parent, std::move(answer), gem));
    }
    void init() override;

private:
    UpgradeJewlUnembedDlg(Node* parent, Callback answer, const Pair& gem);
    void addStoneChoice();
    void onBtnOKClick(bool fineStone);

    Callback answer_;
    int slot_, gem_;
};
