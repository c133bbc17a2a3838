/*
 * Takes the new bag size from the message, keeps it in the user record, then passes the same
 * number on as "result".
 */
#include "logic/records/Player.h"
#include "messages/ParserSupport.h"

// The bag has grown.
class PackExtendMsg : public IMsgParser {
public:
    void parse(IPacket* body, IPair*) override {
        const int capacity = body->readUInt16();
        model().getUser().capacity = std::int16_t(capacity);
        announce(EventType_PackExtend, {{"result", capacity}});
    }
};
static const ParserEntry<PackExtendMsg> entry(Route::Main, 196);
