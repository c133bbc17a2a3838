#include "base/Log.h"
#include "logic/rules/SoulRules.h"
#include "messages/ParserSupport.h"

// The answer to opening a fighter's soul.
class SoulOpenMsg : public IMsgParser {
public:
    void parse(IPacket* body, IPair*) override {
        const int fighter = body->readUInt16();
        const int result = body->readByte();
        logLine("fighterId:%d", fighter);
        logLine("result:%d", result);
        // The soul itself, which comes next, tells the screens whether it is open now.
        SoulRules::requestSoul(fighter);
        announce(EventType_SoulSystem_Open);
    }
};
static const ParserEntry<SoulOpenMsg> entry(Route::SoulSystem, 1);
