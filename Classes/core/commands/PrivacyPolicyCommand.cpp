#include "core/Account.h"
#include "core/CoreSlots.h"
#include "core/EventManager.h"
#include "core/HttpConnect.h"
#include "core/Json.h"

// The text of the user agreement or of one of the policies.
class PrivacyPolicyCommand : public CommandConnect, public CommandDecorator {
public:
    void decorate(Pair& get, Pair& post, Pair& extra) override { slots::decorate(get, post, extra); }

    void process() override {
        Pair payload;
        payload.set("ret", succeeded() ? read() : 1);
        EventManager::sharedEventManager()->fire(EventType_PrivacyPolicy, payload);
    }

private:
    int read() {
        Json::Value result;
        if (int error = json::parseAnswer(received_, result)) return error;
        std::string title, content;
        if (!json::read(result, "title", title) || !json::read(result, "content", content)) return 1;
        account().privacyPolicyTitle = title;
        account().privacyPolicyContent = content;
        json::read(result, "type", account().privacyPolicyType);
        return 0;
    }
};
static const CommandEntry<PrivacyPolicyCommand> entry(CommandType_PrivacyPolicy);
