/*
 * Puts the answer for one activity into the account's entry with the matching id, then fires
 * EventType_ActResult with the name and 0 if it was stored, 1 if not. The event goes out in either
 * case.
 */
#include <algorithm>

#include "core/Account.h"
#include "core/CoreSlots.h"
#include "core/EventManager.h"
#include "core/HttpConnect.h"
#include "core/Json.h"

// The data of one activity, which the caller names in the extra fields.
class ActCommand : public CommandConnect {
public:
    void process() override {
        const std::string api = extra_.getString("api");
        Pair payload;
        payload.set("api", api);
        payload.set("result", store(slots::getActId(api)) ? 0 : 1);
        EventManager::sharedEventManager()->fire(EventType_ActResult, payload);
    }

private:
    bool store(int id) {
        auto& acts = account().loginVars.acts;
        auto act = std::find_if(acts.begin(), acts.end(), [id](const ActInfo& entry) { return entry.id == id; });
        Json::Value result;
        // The answer is parsed into a local value, so a failure leaves the activity's earlier data
        // in place.
        if (act == acts.end() || !succeeded() || json::parseAnswer(received_, result) != 0) return false;
        act->data = std::move(result);
        return true;
    }
};
static const CommandEntry<ActCommand> entry(CommandType_Act);
