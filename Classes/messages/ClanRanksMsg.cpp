#include "logic/records/Clan.h"
#include "messages/ParserSupport.h"

// The ranking of clans. It is always asked for from its first place on, so idx is 0.
class ClanRanksMsg : public IMsgParser {
public:
    void parse(IPacket* body, IPair*) override {
        ClanRanks& ranks = model().getClanRanks();
        ranks.RankItems.clear();
        ranks.all_len = body->readUInt16();
        ranks.idx = body->readUInt16();
        int place = 0;
        ranks.num = std::uint8_t(readList(*body, body->readByte(), [&](IPacket& in) {
            ClanRankItem clan;
            clan.Id = in.readUInt();
            clan.Rank = ++place;
            clan.name = readName(in);
            clan.gname = readName(in);  // the leader
            clan.countryID = in.readByte();
            clan.score = in.readUInt();
            clan.win = in.readUInt();
            clan.lost = in.readUInt();
            ranks.RankItems[clan.Id] = clan;
        }));
        announce(EventType_ClanRanksArrived);
    }
};
static const ParserEntry<ClanRanksMsg> entry(Route::Main, 91);
