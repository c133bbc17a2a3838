/*
 * Stores the outcome of harvesting a dragon soul stone and the steal count sent with it, shows the
 * text that belongs to the outcome, and announces the harvest even when it failed.
 */
#include "logic/records/Clan.h"
#include "messages/ParserSupport.h"

class StoneHarvestMsg : public IMsgParser {
public:
    void parse(IPacket* body, IPair*) override {
        ClanStone& stones = model().getClanStone();
        stones.harvestResult = body->readUInt16();
        // StoneSelfInfoMsg writes this field too, so the later of the two messages counts.
        stones.steal_count = body->readUInt16();
        showResult(stones.harvestResult, {{0, "收获该龙魂石成功"},
                                          {1, "该龙魂石已经被别人收获完，下次快点出手哦"},
                                          {2, "您收取别人的龙魂石次数已用完，无法继续收取"},
                                          {3, "该龙魂石的主人尚未解锁它，无法进行收取"},
                                          {4, "该龙魂石正处在冷却中，任何人无法进行收获"},
                                          {5, "您已经收取过该龙魂石，剩下的机会是其他帮派兄弟的哦"}});
        announce(EventType_LandStoneHarvest);
    }
};
static const ParserEntry<StoneHarvestMsg> entry(Route::Stone, 3);
