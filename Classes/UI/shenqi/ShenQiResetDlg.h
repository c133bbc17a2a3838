#pragma once
#include "UI/common/base/Dialog.h"
#include "UI/shenqi/ShenQiRequests.h"

// Asks whether a seal's attributes are to be rolled again. A player without the charm for it is taken to the shop.
class ShenQiResetDlg : public Dialog {
public:
    // Over the artefact dialog. `seal` is the material in that slot.
    static ShenQiResetDlg* create(Node* owner, shenqi::Piece artefact, int slot, int seal) {
        return built(new ShenQiResetDlg(owner, artefact, slot, seal));
    }
    void init() override;

private:
    ShenQiResetDlg(Node* owner, shenqi::Piece artefact, int slot, int seal);
    void onBtnResetClick();

    const shenqi::Piece artefact_;
    const int slot_, seal_;
};
