#include "messages/ParserSupport.h"

// The answer to entering or leaving the camp war.
class CountryWarJoinMsg : public IMsgParser {
public:
    void parse(IPacket* body, IPair*) override { announce(EventType_CountryWarJoin, {{"result", body->readByte()}}); }
};
static const ParserEntry<CountryWarJoinMsg> entry(Route::Main, 144);
