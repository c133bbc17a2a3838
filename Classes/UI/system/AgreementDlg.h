#pragma once
#include "UI/common/Dialog.h"

// The text that the web service sent last. Kind 1 is the privacy policy, 2 the user agreement, 3 one opened from the
// settings. Asked for his consent the player agrees, which is kept and announced by event 4006, or leaves the game.
class AgreementDlg : public Dialog {
public:
    static AgreementDlg* create(Node* parent, int kind, bool asksConsent);

private:
    using Dialog::Dialog;
};
