#include "UI/system/PolicyRequest.h"

#include "UI/system/AgreementDlg.h"
#include "core/Account.h"
#include "core/CommonUI.h"
#include "core/EventManager.h"
#include "core/HttpConnect.h"
#include "core/Network.h"
#include "core/SceneBase.h"
#include "logic/DataManager.h"
#include "logic/records/Profile.h"
#include "platform/Client.h"
#include "platform/SDK.h"

namespace {

class Request : public EventHandler {
public:
    void send(PolicyRequest::Kind kind, Node* asker, Handler<> failed) {
        if (kind_ != PolicyRequest::None || (dialog_ && dialog_->isOnStage())) return;
        static const char* const actions[] = {"", "privacyPolicy", "userPolicy", "personalInfoPolicy"};
        kind_ = kind;
        asker_ = asker;
        failed_ = std::move(failed);
        registerEvent(EventType_PrivacyPolicy);

        Pair fields;
        fields.set("a", actions[kind]);
        fields.set("oid", Client::getSDK()->openID());
        fields.set("session_id", Client::getSDK()->openKey());
        addClientFields(fields);
        Network::sharedNetwork()->requestCommand(CommandType_PrivacyPolicy, fields);
    }

    void onEventFired(EventType type, IPair* payload) override {
        unregisterEvent(type);
        const auto kind = std::exchange(kind_, PolicyRequest::None);
        if (!asker_ || !asker_->isOnStage()) return;
        if (payload->getInt("ret") == 0)
            dialog_ = AgreementDlg::create(CommonUI::sharedCommonUI()->getCurrentScene(), kind,
                                           !PolicyRequest::isAccepted(kind));
        else
            failed_();
    }

private:
    PolicyRequest::Kind kind_ = PolicyRequest::None;
    WeakPtr<Node> asker_, dialog_;
    Handler<> failed_;
};

}  // namespace

void PolicyRequest::send(Kind kind, Node* asker, Handler<> failed) {
    static auto* const request = new Request;
    request->send(kind, asker, std::move(failed));
}

bool PolicyRequest::isAccepted(Kind kind) {
    if (kind == PersonalInfo) return true;
    const auto& records = model().privacyPolicies();
    const auto record = records.find(account().authInfo.uid);
    if (record == records.end()) return false;
    return kind == Privacy ? record->second.patarget : record->second.uatarget;
}
