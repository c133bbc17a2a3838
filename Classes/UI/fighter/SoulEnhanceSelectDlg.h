#pragma once
#include "UI/common/base/Dialog.h"
#include "base/Handler.h"
#include "logic/Bag.h"

class CountStepper;

// Asks how many of a material a soul is to devour.
class SoulEnhanceSelectDlg : public Dialog {
public:
    static SoulEnhanceSelectDlg* create(Node* parent, const Bag::Cell& material, Handler<int> devour);

private:
    SoulEnhanceSelectDlg(Node* parent, Handler<int> devour)
        : Dialog(parent, Level::thirdPopUp), devour_(std::move(devour)) {}
    void build(const Bag::Cell& material);
    void onBtnConfirmClick();

    Handler<int> devour_;
    CountStepper* count_ = nullptr;
};
