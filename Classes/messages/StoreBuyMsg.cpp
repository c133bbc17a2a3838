#include "base/Log.h"
#include "messages/ParserSupport.h"

// What became of a purchase.
class StoreBuyMsg : public IMsgParser {
public:
    void parse(IPacket* body, IPair*) override {
        const int result = body->readByte();  // 0 bought, 2 the bag is full, else the money is short
        const int type = body->readByte();    // of the shop, which tells the money
        const int itemId = body->readUInt16();
        const int count = body->readUInt16();
        const int used = body->readInt();  // what it cost
        logLine("StoreBuyMsg result = %d, type = %d, itemId = %d, count = %d, used = %d", result, type, itemId, count,
                used);
        announce(EventType_StoreBuy,
                 {{"result", result}, {"type", type}, {"itemId", itemId}, {"count", count}, {"used", used}});
    }
};
static const ParserEntry<StoreBuyMsg> entry(Route::Main, 221);
