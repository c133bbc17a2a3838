/*
 * Rebuilds the record of member gifts: the flags of what was taken, a numbered list of item sets
 * and the set for the year.
 */
#include "logic/records/Activity.h"
#include "messages/ParserSupport.h"

// The gifts for members of the platform, and which were taken.
class MemberInfoMsg : public IMsgParser {
public:
    void parse(IPacket* body, IPair*) override {
        MemberAwardInfo& gifts = model().getMemberAwardInfo();
        body->readByte();
        body->readByte();
        // One bit for each gift: 9 is 1 + 8, so the day and opening gifts are taken and the year's
        // is not.
        const int taken = body->readByte();
        gifts.gotDay = taken & 1;
        gifts.gotYear = taken & 2;
        gifts.gotOpen = taken & 8;
        gifts.list.clear();
        // The size before the insertion is the key, so the sets are numbered 0, 1, 2 in the order
        // sent.
        readList(*body, body->readByte(), [&](IPacket& in) { gifts.list[int(gifts.list.size())] = readItems(in); });
        gifts.year = readItems(*body);
        announce(EventType_MemberAwardInfo);
    }

private:
    static std::map<std::int32_t, std::int32_t> readItems(IPacket& body) {
        std::map<std::int32_t, std::int32_t> items;
        readList(body, body.readByte(), [&](IPacket& in) {
            const int item = in.readInt();
            items[item] = in.readByte();
        });
        return items;
    }
};
static const ParserEntry<MemberInfoMsg> entry(Route::Main, 46);
