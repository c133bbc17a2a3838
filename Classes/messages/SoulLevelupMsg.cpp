#include "core/Pair.h"
#include "messages/ParserSupport.h"

class SoulLevelupMsg : public IMsgParser {
public:
    void parse(IPacket* body, IPair*) override {
        Pair payload;
        payload.set("fighterId", body->readUInt16());
        const int result = body->readByte();
        payload.set("result", result);
        if (result == 0) payload.set("level", body->readByte());
        announce(EventType_SoulSystem_Levelup, payload);
    }
};
static const ParserEntry<SoulLevelupMsg> entry(Route::SoulSystem, 2);
