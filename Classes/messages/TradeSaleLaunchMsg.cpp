#include "base/Log.h"
#include "messages/ParserSupport.h"

// What became of an offer that the player has made, bought or taken back on the market.
class TradeSaleLaunchMsg : public IMsgParser {
public:
    void parse(IPacket* body, IPair*) override {
        const int state = body->readByte();
        const int success = body->readByte();
        logLine("TradeSaleLaunchMsg pares %d %d !!!", state, success);
        announce(EventType_TradeSaleLaunch, {{"state", state}, {"success", success}});
    }
};
static const ParserEntry<TradeSaleLaunchMsg> entry(Route::Main, 134);
