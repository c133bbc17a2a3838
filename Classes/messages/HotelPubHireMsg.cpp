/*
 * Hands the two bytes of the body, result first, to listeners of one event and stores nothing in
 * the model.
 */
#include "messages/ParserSupport.h"

class HotelPubHireMsg : public IMsgParser {
public:
    void parse(IPacket* body, IPair*) override {
        const int result = body->readByte();
        const int slot = body->readByte();
        announce(EventType_HotelPubHire, {{"result", result}, {"slot", slot}});
    }
};
static const ParserEntry<HotelPubHireMsg> entry(Route::Main, 209);
