#include "logic/records/Pack.h"
#include "messages/ParserSupport.h"

// What the player got for the equipment taken apart. Scripts show it, and only they know what the flag says.
class BatchDecomposeMsg : public IMsgParser {
public:
    void parse(IPacket* body, IPair*) override {
        auto& results = model().getBatchDecompose();
        results.clear();
        const int flag = body->readByte();
        const unsigned count = readList(*body, body->readUInt16(), [&](IPacket& in) {
            DecomposeResultItems& item = results[int(results.size())];
            item.itemId = in.readUInt16();
            item.itemCount = in.readUInt16();
        });
        announce(EventType_BatchDecompose, {{"flag", flag}, {"counts", int(count)}});
    }
};
static const ParserEntry<BatchDecomposeMsg> entry(Route::Main, 181);
