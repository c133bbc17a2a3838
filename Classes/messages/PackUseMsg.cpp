#include "messages/ParserSupport.h"

// An item was used: in the mode of the request ("type"), and with success or not ("flag"). What the bag holds then
// comes by itself.
class PackUseMsg : public IMsgParser {
public:
    void parse(IPacket* body, IPair*) override {
        const int itemId = body->readInt();
        const int type = body->readByte();
        const int flag = body->readByte();
        announce(EventType_PackUse, {{"itemId", itemId}, {"type", type}, {"flag", flag}});
    }
};
static const ParserEntry<PackUseMsg> entry(Route::Main, 195);
