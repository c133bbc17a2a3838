#include "core/Pair.h"
#include "logic/rules/SoulRules.h"
#include "messages/ParserSupport.h"

// A soul has risen a level, or not. The soul itself is asked for.
class SoulLevelupMsg : public IMsgParser {
public:
    void parse(IPacket* body, IPair*) override {
        Pair payload;
        const int fighter = body->readUInt16();
        payload.set("fighterId", fighter);
        const int result = body->readByte();
        payload.set("result", result);
        if (result == 0) payload.set("level", body->readByte());
        SoulRules::requestSoul(fighter);
        announce(EventType_SoulSystem_Levelup, payload);
    }
};
static const ParserEntry<SoulLevelupMsg> entry(Route::SoulSystem, 2);
