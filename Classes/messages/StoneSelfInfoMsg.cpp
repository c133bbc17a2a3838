#include "logic/records/Clan.h"
#include "logic/records/CountdownId.h"
#include "messages/ParserSupport.h"

// The player's own stones on the clan land.
class StoneSelfInfoMsg : public IMsgParser {
public:
    void parse(IPacket* body, IPair*) override {
        ClanStone& stones = model().getClanStone();
        stones.selfStoneInfoes.clear();
        stones.kill_cd_count = body->readUInt();
        stones.steal_count = body->readUInt16();
        stones.up_level_money = body->readUInt16();
        stones.up_level_vip = body->readUInt16();
        // Only open stones are sent. The level is their number.
        stones.level = std::uint16_t(readList(*body, body->readUInt16(), [&](IPacket& in) {
            const int index = int(stones.selfStoneInfoes.size());
            StoneEachInfo& stone = stones.selfStoneInfoes[index];
            stone.cd_time = in.readUInt();
            stone.steal_count = in.readUInt16();
            stone.cd_money = in.readUInt16();
            // The next countdowns belong to the stones of others.
            if (index < 3) setCountdown(Countdown_FirstOwnStone + index, stone.cd_time);
        }));
        announce(EventType_LandStoneSelfInfoArrival);
    }
};
static const ParserEntry<StoneSelfInfoMsg> entry(Route::Stone, 1);
