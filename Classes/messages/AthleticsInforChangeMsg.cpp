#include "messages/ParserSupport.h"

// Something about the arena has changed; who shows it asks for the news.
class AthleticsInforChangeMsg : public IMsgParser {
public:
    void parse(IPacket* body, IPair*) override {
        announce(EventType_Athletics_infor_change, {{"type", body->readUInt16()}});
    }
};
static const ParserEntry<AthleticsInforChangeMsg> entry(Route::Main, 198);
