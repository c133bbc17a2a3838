#include "messages/ParserSupport.h"

// The camp itself comes with the player's own data.
class CampSelectMsg : public IMsgParser {
public:
    void parse(IPacket* body, IPair*) override { announce(EventType_CampSelect, {{"camp", body->readByte()}}); }
};
static const ParserEntry<CampSelectMsg> entry(Route::Main, 241);
