#include "base/Log.h"
#include "logic/records/Tournament.h"
#include "logic/rules/KnockOut.h"
#include "messages/ParserSupport.h"
#include "messages/Tournament.h"

namespace {

// Reads the entries of a list of fixed length; those behind the end of the body are empty.
template <class Entry, class ReadOne>
void readFixed(IPacket& body, int count, std::vector<Entry>& list, ReadOne readOne) {
    list.assign(count, Entry());
    for (Entry& entry : list) readOne(body, entry);
}

}  // namespace

// The matches of the tournament: automatic rounds, and the two knock-out groups with the player's bets on them.
class GlobalServerBattleInfoNewMsg : public IMsgParser {
public:
    void parse(IPacket* body, IPair*) override {
        const int reply = body->readByte();
        if (reply == 2 || reply == 3) readAutomaticRounds(*body);
        // Reply 4, the "8_info", is about the 32 players of whom 8 go on; later ones are about those.
        if (reply >= 4 && reply <= 7) readStage(*body, reply == 4);
        Pair payload;
        nameReply(payload, reply);
        announce(EventType_GlobalServerBattle, payload);
    }

private:
    static void readAutomaticRounds(IPacket& body) {
        GSBData& data = *GSBData::getInstance();
        switch (body.readByte()) {
            case 0:
                body.read(4);
                data.automatchReports.clear();
                readList(body, body.readByte(),
                         [&](IPacket& in) { data.automatchReports.push_back(readMatchReport(in)); });
                break;
            case 1:
                body.read(7);
                // Who is still in. No screen shows them, so most of their numbers have no names.
                data.signupPlayers.clear();
                readList(body, body.readByte(), [&](IPacket& in) {
                    GSPlayerData& player = data.signupPlayers.emplace_back();
                    player.uid = in.readUInt64();
                    player.value32 = in.readUInt();
                    player.value16 = in.readUInt16();
                    player.byte1 = in.readByte();
                    player.byte2 = in.readByte();
                    player.byte3 = in.readByte();
                    player.name = in.readString();
                });
                data.remainCount = body.readUInt16();
                break;
        }
    }

    static void readStage(IPacket& body, bool of32) {
        GSBData& data = *GSBData::getInstance();
        const std::uint8_t group = body.readByte();
        readBets(body, group);
        if (group != 1 && group != 2) return;

        readFixed(body, of32 ? 32 : 8, data.groupPlayers[group - 1], [](IPacket& in, GSPlayer& player) {
            player.head = in.readByte();
            player.level = in.readByte();
            player.power = in.readUInt();
            player.supports = in.readUInt16();
            player.name = in.readString();
        });
        data.currentRound = body.readByte();
        logLine("current m_state1 = %d,current round = %d", data.m_state1, data.currentRound);

        // By round, with the matches of the rounds before.
        static constexpr std::array matchesOf32{0, 16, 24, 0, 0, 0}, matchesOf8{0, 0, 0, 4, 6, 7};
        const auto& matches = of32 ? matchesOf32 : matchesOf8;
        // A match without games keeps its place, for the bracket goes by places.
        readFixed(body, data.currentRound < matches.size() ? matches[data.currentRound] : 0,
                  data.groupReports[group - 1], [](IPacket& in, GSTaoTaiData& match) {
                      const int games = in.readByte();
                      if (games == 0) return;
                      match.mask = in.readByte();  // a bit for each game that the left player lost
                      readList(in, games, [&](IPacket& game) { match.reportIds.push_back(game.readUInt()); });
                  });
        KnockOut::updatePlayerLiminateByRound(data, group);
    }

    // There is one bet of each kind, and one kind for each knock-out round.
    static void readBets(IPacket& body, std::uint8_t group) {
        GSBData& data = *GSBData::getInstance();
        data.bets = {};
        data.betFlags = {};
        readList(body, body.readByte(), [&](IPacket& in) {
            const int code = in.readByte(), kind = code & 7;
            const std::uint8_t extra = in.readByte();  // means nothing
            if (kind < 1 || kind > int(data.bets.size()) || data.bets[kind - 1].group != 0) return;
            data.bets[kind - 1] = {
                .kind = std::uint8_t(kind), .position = std::uint8_t(code >> 3), .group = group, .extra = extra};
            data.betFlags[kind - 1] = 1;
        });
    }
};
static const ParserEntry<GlobalServerBattleInfoNewMsg> entry(Route::Main, 93);
