#include "logic/FighterLook.h"
#include "messages/ParserSupport.h"

// Whether a fighter's soul sea advanced. The new stage comes as a change of the fighter.
class FighterHunHaiMsg : public IMsgParser {
public:
    void parse(IPacket* body, IPair*) override {
        const int result = body->readByte();
        const std::string success = FighterLook::fighterName(body->readUInt16()) + "魂海进阶成功";
        showResult(result, {{0, success.c_str()}, {2, "道具不足"}}, "未知错误");
        announce(EventType_FighterHunHai);
    }
};
static const ParserEntry<FighterHunHaiMsg> entry(Route::Main, 210);
