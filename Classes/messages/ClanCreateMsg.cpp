#include "messages/ParserSupport.h"

// Whether the clan was founded: 0 when it was, or else the reason why not.
class ClanCreateMsg : public IMsgParser {
public:
    void parse(IPacket* body, IPair*) override { announce(EventType_ClanCreate, {{"flag", body->readByte()}}); }
};
static const ParserEntry<ClanCreateMsg> entry(Route::Main, 98);
