#include <json/json.h>

#include "core/EventManager.h"
#include "core/HttpConnect.h"
#include "core/Json.h"

// Whether the service has confirmed a payment. No screen sends it: the channel's SDK takes the payments.
class PayCommand : public CommandConnect {
public:
    void process() override {
        Json::Value result;
        Pair payload;
        payload.set("ret", succeeded() && json::parseAnswer(received_, result, /*needsResult*/ false) == 0 ? 0 : 1);
        EventManager::sharedEventManager()->fire(EventType_Pay, payload);
    }
};
static const CommandEntry<PayCommand> entry(CommandType_Pay);
