#include "messages/ParserSupport.h"

// The places of one player in all rankings. Scripts read them in the message itself.
class SortPersonMsg : public IMsgParser {
public:
    void parse(IPacket*, IPair*) override { announce(EventType_SortPerson); }
};
static const ParserEntry<SortPersonMsg> entry(Route::Main, 219);
