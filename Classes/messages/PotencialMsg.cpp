/*
 * Tells listeners the result and type first, then shows a line: one for 0, one for 1, and the
 * missing pills for the rest.
 */
#include "messages/ParserSupport.h"

// How the washing of a fighter's potential went.
class PotencialMsg : public IMsgParser {
public:
    void parse(IPacket* body, IPair*) override {
        const int type = body->readByte();
        const int result = body->readByte();
        announce(EventType_Potencial, {{"result", result}, {"type", type}});
        showResult(result, {{0, "洗炼成功！"}, {1, "洗炼失败！"}}, "丹药不够!");
    }
};
static const ParserEntry<PotencialMsg> entry(Route::Main, 223);
