#include "messages/ParserSupport.h"

struct HotelPubHireMsg : IMsgParser {
    void parse(IPacket* body, IPair*) override {
        const int result = body->readByte();
        const int slot = body->readByte();
        announce(EventType_HotelPubHire, {{"result", result}, {"slot", slot}});
    }
};
static const ParserEntry<HotelPubHireMsg> entry(Route::Main, 209);
