#pragma once
#include "UI/common/base/Dialog.h"

class TextField;

// Another name for the player's character, at a price.
class ChangeUserNameDlg : public Dialog {
public:
    static ChangeUserNameDlg* create(Node* parent) { return built(new ChangeUserNameDlg(parent, Level::thirdPopUp)); }
    void init() override;

private:
    using Dialog::Dialog;
    void onBtnBuy();

    TextField* field_ = nullptr;
};
