/*
 * Takes over the data of the card if the type is 0. For other types nothing more is read and the
 * stored card stays, but the event goes out in any case.
 */
#include "logic/records/Activity.h"
#include "messages/ParserSupport.h"

// The monthly card.
class YueKa98Msg : public IMsgParser {
public:
    void parse(IPacket* body, IPair*) override {
        const int type = body->readByte();
        if (type == 0) {
            YueKa98Info& card = model().getYueKa98Info();
            card.validDate = body->readUInt();
            card.actcopySweepCount = body->readByte();
            card.abyssFastChallengeCount = body->readByte();
        }
        announce(EventType_YueKa98, {{"type", type}});
    }
};
static const ParserEntry<YueKa98Msg> entry(Route::Main, 190);
