#include "logic/records/Shop.h"
#include "messages/ParserSupport.h"

// Gifts that can be bought for a while: all of them, for a window that opens or is renewed, or only the one that has
// just come up.
class TimeLimitGiftMsg : public IMsgParser {
public:
    void parse(IPacket* body, IPair*) override {
        enum { Show = 1, One = 2, Renew = 3 };
        const int kind = body->readByte();
        if (kind >= Show && kind <= Renew) {
            auto& gifts = model().timeLimitGifts();
            gifts.clear();
            model().timeLimitGiftTime() = model().getServerTime();
            readList(*body, kind == One ? 1 : body->readUInt(), [&](IPacket& in) {
                TimeLimitGiftListInfo gift;
                gift.giftId = in.readUInt();
                gift.kind = in.readByte();
                gift.flag = in.readByte();
                gift.leftTime = in.readUInt();
                gifts[gift.giftId] = gift;
            });
        }
        announce(EventType_TimeLimitGift, {{"type", kind}});
    }
};
static const ParserEntry<TimeLimitGiftMsg> entry(Route::Main, 38);
