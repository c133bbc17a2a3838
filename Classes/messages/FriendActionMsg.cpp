#include "messages/ParserSupport.h"

// The answer to adding or blocking somebody, or to taking it back.
class FriendActionMsg : public IMsgParser {
public:
    void parse(IPacket* body, IPair*) override { announce(EventType_FriendAction, {{"type", body->readByte()}}); }
};
static const ParserEntry<FriendActionMsg> entry(Route::Main, 217);
