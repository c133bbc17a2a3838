#include "logic/records/Rank.h"
#include "messages/ParserSupport.h"

// One page of a ranking of players.
class SortListMsg : public IMsgParser {
public:
    void parse(IPacket* body, IPair*) override {
        const bool isShort = body->readByte() != 0;
        // 0 is for pages that do not tell the player's own place.
        if (const std::uint32_t place = body->readUInt()) model().setMyRank(place);
        auto& ranking = model().getRanklist();
        ranking.clear();
        readList(*body, body->readByte(), [&](IPacket& in) {
            CTRanklistInfo row;
            row.raw_name = in.readString();  // scripts decode it
            row.platform = in.readByte();
            row.level = in.readByte();
            row.country = in.readByte();
            row.rankValue = isShort ? in.readUInt() : in.readUInt64();
            row.clanName = in.readString();
            ranking.push_back(row);
        });
        announce(EventType_SortList);
    }
};
static const ParserEntry<SortListMsg> entry(Route::Main, 218);
