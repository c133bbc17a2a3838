#include "logic/ModelSlots.h"
#include "messages/ParserSupport.h"

// Something new on a page of the discipline, which gets a badge.
class DisciplineMsg : public IMsgParser {
public:
    void parse(IPacket* body, IPair*) override {
        constexpr int news = 9;
        if (body->readByte() != news) return;
        // The server counts the pages from 1, and their badges count from 0.
        slots::notifyRedPoint(body->readUInt16() - 1);
        announce(EventType_ActRed, {{"discipline", 1}});
    }
};
static const ParserEntry<DisciplineMsg> entry(Route::Main, 43);
