#include "core/Lang.h"
#include "logic/records/Clan.h"
#include "messages/ParserSupport.h"

// One more stone is open.
class StoneUpgradeMsg : public IMsgParser {
public:
    void parse(IPacket* body, IPair*) override {
        ClanStone& stones = model().getClanStone();
        stones.upgradeResult = body->readUInt16();
        // The only one of these texts with a word that is called otherwise in Taiwan.
        const std::string poor = Lang::sharedLang()->convertTaiwanWord("您当前的仙石不足，请先充值");
        showResult(stones.upgradeResult, {{0, "该龙魂石解锁成功 !"},
                                          {1, "龙魂石头都已经解锁，不该出现这条信息"},
                                          {2, poor.c_str()},
                                          {3, "您当前Vip等级不足，无法解锁该龙魂石"}});
    }
};
static const ParserEntry<StoneUpgradeMsg> entry(Route::Stone, 4);
