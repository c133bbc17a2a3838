#include "core/Pair.h"
#include "messages/ParserSupport.h"

class NewRelationMsg : public IMsgParser {
public:
    void parse(IPacket* body, IPair*) override {
        Pair payload;
        payload.set("type", body->readByte());
        payload.set("sig", body->readString());
        announce(EventType_NewRelation, payload);
    }
};
static const ParserEntry<NewRelationMsg> entry(Route::Main, 23);
