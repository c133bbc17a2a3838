#pragma once
#include "UI/common/base/Dialog.h"

// The policy that the web service sent last; the kinds are those of PolicyRequest. Asked for his consent the player
// agrees, which is kept and announced by EventType_LoginScene, or leaves the game.
class AgreementDlg : public Dialog {
public:
    static AgreementDlg* create(Node* parent, int kind, bool asksConsent);

protected:
    // It also opens over the settings, and gets the touches before them.
    AgreementDlg(Node* parent, int kind, int priority = Level::popUp.priority)
        : Dialog(parent, Level{.z = Level::feature.z, .priority = priority}), kind_(kind) {}
    void addButtons(bool asksConsent);

private:
    void addButton(const char* text, float x, float y, void (AgreementDlg::*press)());
    void onBtnLookClick() { close(); }
    void onBtnOKClick();
    void onBtnNOKClick();

    const int kind_;
};

// The same with web pages in place of the text that was sent. It came with the game, and nothing opens it.
class MorvaneAgreementDlg : public AgreementDlg {
public:
    static MorvaneAgreementDlg* create(Node* parent, int kind, bool asksConsent);

private:
    MorvaneAgreementDlg(Node* parent, int kind) : AgreementDlg(parent, kind, Level::feature.priority) {}
};
