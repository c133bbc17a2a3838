/*
 * Shows a policy and, when consent is asked, takes the player's answer. create builds the dialog,
 * lets longText fill it and then adds the buttons: one that closes, or a pair to agree and refuse.
 * Agreeing marks the record of the account's uid, has it written, closes and fires the event;
 * refusing ends the frame loop. The second class differs in where its text comes from and in its
 * touch priority.
 */
#include "UI/system/AgreementDlg.h"

#include "UI/common/base/UIAdapter.h"
#include "UI/common/dialogs/LongText.h"
#include "UI/common/kit/ScreenKit.h"
#include "UI/common/widgets/TextButton.h"
#include "UI/system/PolicyRequest.h"
#include "core/Account.h"
#include "core/EventManager.h"
#include "logic/DataManager.h"
#include "logic/GameLogic.h"
#include "logic/records/System.h"
#include "platform/PlatformSettings.h"
#include "time/FrameLoop.h"

AgreementDlg* AgreementDlg::create(Node* parent, int kind, bool asksConsent) {
    auto* dialog = autoreleased(new AgreementDlg(parent, kind));
    // What was sent is a text, and never opened as an address: then only the title shows.
    const int type = model().privacyPolicyType();
    longText::show(dialog, model().privacyPolicyTitle(), type == longText::WebAddress ? 0 : type,
                   model().privacyPolicyContent());
    dialog->addButtons(asksConsent);
    return dialog;
}

MorvaneAgreementDlg* MorvaneAgreementDlg::create(Node* parent, int kind, bool asksConsent) {
    auto* dialog = autoreleased(new MorvaneAgreementDlg(parent, kind));
    // Any kind but Privacy is taken as the user agreement, here and in onBtnOKClick.
    const bool privacy = kind == PolicyRequest::Privacy;
    longText::show(dialog, privacy ? "隐私政策" : "用户协议", longText::WebAddress,
                   PlatformSettings::get().agreementPages + (privacy ? "privacy.html" : "privacy.html#useragreement"));
    dialog->addButtons(asksConsent);
    return dialog;
}

void AgreementDlg::addButtons(bool asksConsent) {
    if (!asksConsent) return addButton("确定", 50, 9, &AgreementDlg::onBtnLookClick);
    addButton("同意", 15, 10, &AgreementDlg::onBtnOKClick);
    addButton("拒绝", 85, 10, &AgreementDlg::onBtnNOKClick);
}

void AgreementDlg::addButton(const char* text, float x, float y, void (AgreementDlg::*press)()) {
    putControl(this, ui().createCommonButton(text, {this, press}), {x, y}, 2);
}

void AgreementDlg::onBtnOKClick() {
    // A reference, so that the mark lands in the model before the state is written.
    auto& records = model().privacyPolicies();
    const auto record = records.find(account().authInfo.uid);
    // Without a record for this uid nothing is marked or written, yet the dialog still closes and
    // the event still goes out.
    if (record != records.end()) {
        (kind_ == PolicyRequest::Privacy ? record->second.patarget : record->second.uatarget) = 1;
        GameLogic::sharedGameLogic()->writeAgreeementState();
    }
    close();
    EventManager::sharedEventManager()->fire(EventType_LoginScene);
}

void AgreementDlg::onBtnNOKClick() {
    FrameLoop::get().end();
}
