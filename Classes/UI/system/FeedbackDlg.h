#pragma once
#include "UI/common/Dialog.h"

// A question or suggestion to the makers, of 15 to 200 characters.
class FeedbackDlg : public Dialog {
public:
    static FeedbackDlg* create(Node* parent, int serverId);

private:
    using Dialog::Dialog;
};
