#include "logic/records/Tournament.h"
#include "messages/ParserSupport.h"

// What came of signing up, betting, bringing the soul up to date for the tournament, and adoring the champion.
class GlobalServerBattleOpMsg : public IMsgParser {
public:
    void parse(IPacket* body, IPair*) override {
        Pair payload;
        switch (body->readByte()) {
            case 1:
                payload.set("type", "signup_op");
                payload.set("result", body->readByte());
                break;
            case 2:
                readBet(*body, payload);
                break;
            case 4:
                payload.set("type", "sync_god_op");
                payload.set("result", body->readByte());
                break;
            case 11:
                payload.set("type", "adore_op");
                payload.set("flag", body->readByte());
                break;
        }
        announce(EventType_GlobalServerBattle, payload);
    }

private:
    // The server names the stage, which is one more than the kind of bet.
    static void readBet(IPacket& body, Pair& payload) {
        const int result = body.readByte(), kind = body.readByte() - 1;
        GSBData& tournament = *GSBData::getInstance();
        if (kind < 1 || kind > int(tournament.bets.size())) return;
        const int position = body.readUInt16();
        const std::uint8_t group = body.readByte();
        payload.set("type", "bet_op");
        payload.set("result", result);
        payload.set("position", position);
        if (result != 0) return;
        tournament.betFlags[kind - 1] = 1;
        tournament.bets[kind - 1] = {std::uint8_t(kind), std::uint8_t(position), group, /*extra*/ 0};
    }
};
static const ParserEntry<GlobalServerBattleOpMsg> entry(Route::Main, 232);
