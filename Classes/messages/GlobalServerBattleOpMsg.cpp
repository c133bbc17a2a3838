#include "logic/records/Tournament.h"
#include "messages/ParserSupport.h"

// What came of signing up, betting and adoring the champion.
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
        tournament.bets[kind - 1] = {std::uint8_t(kind), std::uint8_t(position), group, 0};
        countSupporter(tournament, kind, position, group);
    }

    // The list may be that of another round by now: 32 players bet on twice, then the 8 who are left.
    static void countSupporter(GSBData& tournament, int kind, int position, int group) {
        if (group < 1 || group > int(tournament.groupPlayers.size())) return;
        auto& players = tournament.groupPlayers[group - 1];
        const bool isOf32 = players.size() > 8;
        if (isOf32 == (kind <= 2) && position < int(players.size())) ++players[position].supports;
    }
};
static const ParserEntry<GlobalServerBattleOpMsg> entry(Route::Main, 232);
