/*
 * Requests a policy and opens its dialog over the current scene. Both public requests go through
 * fetch, which hands on the result only while the asker is on stage and no policy is open; zero
 * means success. They differ in how they treat a failure. The dialog opened last is kept in a weak
 * pointer that all calls share.
 */
#include "UI/system/PolicyRequest.h"

#include "UI/system/AgreementDlg.h"
#include "core/Account.h"
#include "core/CommonUI.h"
#include "core/Network.h"
#include "core/SceneBase.h"
#include "core/commands/PrivacyPolicyCommand.h"
#include "logic/DataManager.h"
#include "logic/records/System.h"
#include "platform/Client.h"
#include "platform/SDK.h"

static WeakPtr<Node> shown;

static void show(PolicyRequest::Kind kind) {
    shown = AgreementDlg::create(CommonUI::sharedCommonUI()->getCurrentScene(), kind, !PolicyRequest::isAccepted(kind));
}

static void fetch(PolicyRequest::Kind kind, Node* asker, std::function<void(int)> done) {
    // Indexed by Kind, so the order must follow the enum: UserAgreement is 2 and sends userPolicy.
    static const char* const actions[] = {"", "privacyPolicy", "userPolicy", "personalInfoPolicy"};
    Pair fields, form, extra;
    fields.set("a", actions[kind]);
    fields.set("oid", Client::getSDK()->openID());
    fields.set("session_id", Client::getSDK()->openKey());
    addClientFields(fields);
    // The asker is held weakly, since it may be gone before the answer comes.
    auto* request = new PrivacyPolicyCommand([asker = WeakPtr<Node>(asker), done](int result) {
        if (asker && asker->isOnStage() && !PolicyRequest::isOpen()) done(result);
    });
    request->decorate(fields, form, extra);
    request->setGetFields(fields);
    request->setPostFields(form);
    request->setExtra(extra);
    Network::sharedNetwork()->execute(request);
}

void PolicyRequest::send(Kind kind, Node* asker, Handler<> failed) {
    fetch(kind, asker, [=](int result) { result ? failed() : show(kind); });
}

void PolicyRequest::askForConsent(Kind kind, Node* asker) {
    // A failure is passed over in silence. Consent is checked again because it may have been given
    // since the request went out.
    fetch(kind, asker, [=](int result) {
        if (!result && !isAccepted(kind)) show(kind);
    });
}

bool PolicyRequest::isOpen() {
    return shown && shown->isOnStage();
}

bool PolicyRequest::isAccepted(Kind kind) {
    if (kind == PersonalInfo) return true;
    const auto& records = model().privacyPolicies();
    const auto record = records.find(account().authInfo.uid);
    // An account without a record has not agreed yet.
    if (record == records.end()) return false;
    return kind == Privacy ? record->second.patarget : record->second.uatarget;
}
