/*
 * Logs the result byte and passes it on in an event; nothing is stored here.
 */
#include "base/Log.h"
#include "messages/ParserSupport.h"

// Whether one fighter took over another's growth.
class FighterInheritMsg : public IMsgParser {
public:
    void parse(IPacket* body, IPair*) override {
        const int result = body->readByte();
        logLine("result = %d", result);
        announce(EventType_FighterInherit, {{"result", result}});
    }
};
static const ParserEntry<FighterInheritMsg> entry(Route::Extend, 29);
