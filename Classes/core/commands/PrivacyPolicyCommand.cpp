/*
 * Stores a policy's title, content and type in the account, then reports 0 or an error through the
 * event and after it through done_.
 */
#include "core/commands/PrivacyPolicyCommand.h"

#include "core/Account.h"
#include "core/CoreSlots.h"
#include "core/EventManager.h"
#include "core/Json.h"

static const CommandEntry<PrivacyPolicyCommand> entry(CommandType_PrivacyPolicy);

void PrivacyPolicyCommand::decorate(Pair& get, Pair& post, Pair& extra) {
    slots::decorate(get, post, extra);
}

void PrivacyPolicyCommand::process() {
    const int result = succeeded() ? read() : 1;
    Pair payload;
    payload.set("ret", result);
    EventManager::sharedEventManager()->fire(EventType_PrivacyPolicy, payload);
    done_(result);
}

int PrivacyPolicyCommand::read() {
    Json::Value result;
    if (int error = json::parseAnswer(received_, result)) return error;
    std::string title, content;
    // Both texts go through locals, so an answer that lacks one leaves the stored title and
    // content as a matching pair; a missing type is no failure.
    if (!json::read(result, "title", title) || !json::read(result, "content", content)) return 1;
    account().privacyPolicyTitle = title;
    account().privacyPolicyContent = content;
    json::read(result, "type", account().privacyPolicyType);
    return 0;
}
