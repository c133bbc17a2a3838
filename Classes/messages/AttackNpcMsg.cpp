#include "core/SendRequest.h"
#include "logic/GameLogic.h"
#include "logic/records/Battle.h"
#include "messages/ParserSupport.h"

// The answer to an attack on somebody on the map: the battle itself, or the number of its report.
class AttackNpcMsg : public IMsgParser {
public:
    void parse(IPacket* body, IPair*) override {
        constexpr std::uint32_t withBattle = 1;
        sendRequest(156);  // the battle has arrived
        Battle& battle = model().getBattle();
        battle.resetForMessage();
        battle.result = body->readByte();
        battle.reportType = body->readByte();
        const std::uint32_t value = body->readUInt();
        if (battle.reportType != withBattle) {
            battle.reportId = value;
            GameLogic::sharedGameLogic()->reqBattleData(value);
            return;
        }
        battle.expGot = value;
        body->readByte();
        readList(*body, body->readByte(), [&](IPacket& in) {
            const int itemId = in.readUInt16();
            battle.drops[itemId] = in.readUInt16();
        });
        if (GameLogic::sharedGameLogic()->parseBattleData(body))
            GameLogic::sharedGameLogic()->processBattle(/*queueWhenOpen*/ true);
        announce(EventType_Battle);
    }
};
static const ParserEntry<AttackNpcMsg> entry(Route::Main, 127);
