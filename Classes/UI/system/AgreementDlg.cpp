#include "UI/system/AgreementDlg.h"

#include "UI/common/LongText.h"
#include "UI/common/TextButton.h"
#include "UI/common/UIAdapter.h"
#include "UI/system/PolicyRequest.h"
#include "core/Account.h"
#include "core/EventManager.h"
#include "logic/DataManager.h"
#include "logic/GameLogic.h"
#include "logic/records/Profile.h"
#include "time/FrameLoop.h"

AgreementDlg* AgreementDlg::create(Node* parent, int kind, bool asksConsent) {
    auto* dialog = autoreleased(new AgreementDlg(parent, kind));
    DataManager& data = *DataManager::sharedDataManager();
    const int type = data.privacyPolicyType();
    longText::show(dialog, data.privacyPolicyTitle(), type == longText::WebAddress ? 0 : type,
                   data.privacyPolicyContent());
    if (asksConsent) {
        dialog->addButton("同意", 15, 10, &AgreementDlg::onBtnOKClick);
        dialog->addButton("拒绝", 85, 10, &AgreementDlg::onBtnNOKClick);
    } else {
        dialog->addButton("确定", 50, 10, &AgreementDlg::onBtnLookClick);
    }
    return dialog;
}

void AgreementDlg::addButton(const char* text, float x, float y, void (AgreementDlg::*press)()) {
    UIAdapter& ui = *UIAdapter::sharedUIAdapter();
    TextButton* button = ui.createCommonButton(text, {this, press});
    addChild(button, 2);
    ui.setPosition(button, x, y);
    addToTouchList(button);
}

void AgreementDlg::onBtnOKClick() {
    auto& records = DataManager::sharedDataManager()->privacyPolicies();
    const auto record = records.find(account().authInfo.uid);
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
