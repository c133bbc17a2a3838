#pragma once
#include "UI/common/Dialog.h"

// The policy that the web service sent last; the kinds are those of PolicyRequest. Asked for his consent the player
// agrees, which is kept and announced by event 4006, or leaves the game.
class AgreementDlg : public Dialog {
public:
    static AgreementDlg* create(Node* parent, int kind, bool asksConsent);

private:
    AgreementDlg(Node* parent, int kind) : Dialog(parent, 98, -132), kind_(kind) {}
    void addButton(const char* text, float x, float y, void (AgreementDlg::*press)());
    void onBtnLookClick() { close(); }
    void onBtnOKClick();
    void onBtnNOKClick();

    const int kind_;
};
