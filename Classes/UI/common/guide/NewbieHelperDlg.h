#pragma once
#include "UI/common/base/Dialog.h"

// The greeting with which the tutorial begins.
class NewbieHelperDlg : public Dialog {
public:
    static NewbieHelperDlg* create(Node* parent) { return built(new NewbieHelperDlg(parent)); }
    void init() override;
    void onBtnOKClick() { close(); }

private:
    explicit NewbieHelperDlg(Node* parent) : Dialog(parent, Level::feature, /*sound*/ false) {}
};
