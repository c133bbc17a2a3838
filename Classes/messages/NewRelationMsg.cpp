#include "core/Pair.h"
#include "messages/ParserSupport.h"

struct NewRelationMsg : IMsgParser {
    void parse(IPacket* body, IPair*) override {
        Pair payload;
        payload.set("type", body->readByte());
        payload.set("sig", body->readString());
        EventManager::sharedEventManager()->fire(EventType_NewRelation, payload);
    }
};
static const ParserEntry<NewRelationMsg> entry(Route::Main, 23);
