/*
 * Turns the body into an event payload and stores nothing in the model.
 */
#include "core/Pair.h"
#include "messages/ParserSupport.h"

class GemUpgradeMsg : public IMsgParser {
public:
    void parse(IPacket* body, IPair*) override {
        Pair payload;
        payload.set("result", body->readByte());
        // The keys stand in the order of the values in the body.
        for (const char* key : {"gemId", "normalNums", "bindingNums", "succTimes", "failedTimes"})
            payload.set(key, body->readUInt16());
        announce(EventType_GemUpgrade, payload);
    }
};
static const ParserEntry<GemUpgradeMsg> entry(Route::Main, 182);
