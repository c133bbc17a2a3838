#include "core/Pair.h"
#include "messages/ParserSupport.h"

// The player's own signature, as he asked for it or has just changed it.
class NewRelationMsg : public IMsgParser {
public:
    void parse(IPacket* body, IPair*) override {
        Pair payload;
        payload.set("type", body->readByte());  // 2: he has asked for it, 3: he has changed it
        payload.set("sig", body->readString());
        announce(EventType_NewRelation, payload);
    }
};
static const ParserEntry<NewRelationMsg> entry(Route::Main, 23);
