#include "logic/records/Panels.h"
#include "messages/ParserSupport.h"

// What the player gained while away. Its panel reads it when it opens.
class OfflineExpMsg : public IMsgParser {
public:
    void parse(IPacket* body, IPair*) override {
        OfflineEXPData& gain = model().getOfflineEXPData();
        gain.exp = body->readUInt();
        gain.practiceExp = body->readUInt();
        gain.items.clear();
        gain.count = std::uint8_t(
            readList(*body, body->readByte(), [&](IPacket& in) { gain.items.push_back(in.readUInt16()); }));
    }
};
static const ParserEntry<OfflineExpMsg> entry(Route::Main, 8);
