/*
 * Copies the status of each activity in the answer into the account, then fires EventType_ActRed
 * with 0 or an error, whether the request succeeded or not.
 */
#include "core/Account.h"
#include "core/EventManager.h"
#include "core/HttpConnect.h"
#include "core/Json.h"

// Which activities have something new.
class ActRedCommand : public CommandConnect {
public:
    void process() override {
        Pair payload;
        payload.set("result", succeeded() ? read() : 1);
        EventManager::sharedEventManager()->fire(EventType_ActRed, payload);
    }

private:
    int read() {
        Json::Value result;
        if (int error = json::parseAnswer(received_, result)) return error;
        // Marks are merged by id: an activity that the answer leaves out keeps its status.
        if (result.isArray())
            for (const Json::Value& mark : result)
                account().activityRed[json::number(mark, "id")] = json::number(mark, "status");
        return 0;
    }
};
static const CommandEntry<ActRedCommand> entry(CommandType_ActRed);
