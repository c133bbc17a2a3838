#include "messages/ParserSupport.h"

// The server's clock, from which the client's goes on.
class GetSvrTimeMsg : public IMsgParser {
public:
    void parse(IPacket* body, IPair*) override {
        body->readByte();
        model().setServerStartTime(body->readUInt());
        announce(EventType_GetSvrTime);
    }
};
static const ParserEntry<GetSvrTimeMsg> entry(Route::Main, 17);
