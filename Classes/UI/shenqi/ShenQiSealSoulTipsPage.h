#pragma once
#include "UI/common/base/Page.h"
#include "UI/shenqi/ShenQiRequests.h"

// Asks whether a seal is to be released, and offers the charm that this costs to a player without one. The dialog
// around it stays in use.
class ShenQiSealSoulTipsPage : public Page {
public:
    // `seal` is the material in that slot.
    static ShenQiSealSoulTipsPage* create(Dialog* dialog, shenqi::Piece artefact, int slot, int seal);

private:
    ShenQiSealSoulTipsPage(Dialog* dialog, shenqi::Piece artefact, int slot);
    void build(int seal);
    void onOkBtnClick();

    const shenqi::Piece artefact_;
    const int slot_;
};
