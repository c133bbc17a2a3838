/*
 * Keeps the result of the request and, when it is 0, the place, times and fighters of the player's
 * own practice. The event is fired either way, so listeners have to look at the result.
 */
#include <array>

#include "logic/records/CountdownId.h"
#include "logic/records/Practice.h"
#include "messages/ParserSupport.h"

// Where the player's own fighters practise.
class PracticeOccupyMsg : public IMsgParser {
public:
    void parse(IPacket* body, IPair*) override {
        PracticeOccpuyInfo& own = model().getPracticeOccpuyInfo();
        // Emptied before the result is known: after a failure no fighters remain, though the other
        // fields keep their old values.
        own.PracticingfighterList.clear();
        own.result = body->readByte();
        if (own.result == 0) readPlace(*body, own);
        announce(EventType_PracticeOccupy);
    }

private:
    static void readPlace(IPacket& body, PracticeOccpuyInfo& own) {
        static constexpr std::array names{"武当山", "昆仑山", "峨眉山", "黄山", "九华山", "衡山", "无主之地"};
        own.time = body.readUInt();
        // The practice dialog itself ends a countdown that is over.
        if (own.time) setCountdown(Countdown_Practice, own.time);
        own.protectType = body.readByte();
        own.remainTimes = body.readByte();
        own.type = body.readByte();
        // Types 0 to 6 have a name here, 6 being the place without an owner. From 7 on, the
        // previous typeName stays.
        if (own.type < names.size()) own.typeName = names[own.type];
        own.fighterNum = std::uint8_t(
            readList(body, body.readByte(), [&](IPacket& in) { own.PracticingfighterList.push_back(in.readUInt()); }));
    }
};
static const ParserEntry<PracticeOccupyMsg> entry(Route::Main, 51);
