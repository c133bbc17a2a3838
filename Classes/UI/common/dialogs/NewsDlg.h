#pragma once
#include <string>

#include "UI/common/base/Dialog.h"

// The notice on the login screen, from the account's answer.
class NewsDlg : public Dialog {
public:
    static NewsDlg* create(Node* parent) { return built(new NewsDlg(parent)); }
    void init() override;
    void onBtnOKClick() { close(); }

private:
    explicit NewsDlg(Node* parent) : Dialog(parent, Level::feature) {}
};
