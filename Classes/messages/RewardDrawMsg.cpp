#include "logic/records/CountdownId.h"
#include "logic/records/Practice.h"
#include "messages/ParserSupport.h"

// The next gift for being online, and when it is due.
class RewardDrawMsg : public IMsgParser {
public:
    void parse(IPacket* body, IPair*) override {
        RewardData& gift = model().getRewardData();
        gift.reward_list.clear();
        gift.countDown = body->readUInt16();
        // 0 counts too: the gift is there at the next second.
        model().getUserBuffList()[Countdown_OnlineGift] = gift.countDown;
        readList(*body, body->readByte(), [&](IPacket& in) {
            RewardInfo item;
            item.itemId = in.readUInt16();
            item.itemNum = in.readByte();
            gift.reward_list.push_back(item);
        });
        announce(EventType_RewardDraw);
    }
};
static const ParserEntry<RewardDrawMsg> entry(Route::Main, 207);
