#include "core/Lang.h"
#include "logic/records/Clan.h"
#include "messages/ParserSupport.h"

// A stone was made ripe at once.
class StoneDisCDMsg : public IMsgParser {
public:
    void parse(IPacket* body, IPair*) override {
        ClanStone& stones = model().getClanStone();
        stones.KillCDResult = body->readUInt16();
        // The only one of these texts with a word that is called otherwise in Taiwan.
        const std::string poor = Lang::sharedLang()->convertTaiwanWord("您当前的仙石不足，请先充值");
        showResult(stones.KillCDResult, {{0, "您成功清除了该龙魂石的冷却时间"}, {1, poor.c_str()}});
    }
};
static const ParserEntry<StoneDisCDMsg> entry(Route::Stone, 5);
