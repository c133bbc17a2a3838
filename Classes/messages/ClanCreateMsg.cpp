#include "messages/ParserSupport.h"

class ClanCreateMsg : public IMsgParser {
public:
    void parse(IPacket* body, IPair*) override { announce(EventType_ClanCreate, {{"flag", body->readByte()}}); }
};
static const ParserEntry<ClanCreateMsg> entry(Route::Main, 98);
