#pragma once
#include "UI/common/base/Dialog.h"
#include "UI/common/widgets/EditBox2.h"
#include "core/Pair.h"

// A short message that is sent to everybody with a loudspeaker item; the item's Pair has "eqId".
class ItemInputDlg : public Dialog {
public:
    static ItemInputDlg* create(Node* parent, const Pair& item);
    void onBtnOkClick();

private:
    explicit ItemInputDlg(Node* parent) : Dialog(parent, Level::popUp) {}

    int eqId_ = 0;
    EditBox2* editBox_ = nullptr;
};
