#include "logic/records/Clan.h"
#include "logic/records/CountdownId.h"
#include "messages/ParserSupport.h"

// The stones of another member of the clan.
class StoneOthersInfoMsg : public IMsgParser {
public:
    void parse(IPacket* body, IPair*) override {
        ClanStone& stones = model().getClanStone();
        for (int index = 0; index < 3; ++index) setCountdown(Countdown_FirstOtherStone + index, 0);
        stones.otherStoneInfoes.clear();
        stones.uid = body->readUInt64();
        stones.name_string = body->readString();  // scripts decode it
        // Only open stones are sent. The level is their number.
        stones.otherlevel = std::uint16_t(readList(*body, body->readUInt16(), [&](IPacket& in) {
            const int index = int(stones.otherStoneInfoes.size());
            StoneOtherEachInfo& stone = stones.otherStoneInfoes[index];
            stone.cd_time = in.readUInt();
            stone.steal_count = in.readUInt16();
            if (index < 3) setCountdown(Countdown_FirstOtherStone + index, stone.cd_time);
        }));
        announce(EventType_LandStoneOtherInfoArrival);
    }
};
static const ParserEntry<StoneOthersInfoMsg> entry(Route::Stone, 2);
