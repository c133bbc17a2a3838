#include "UI/clan/war/WarRequests.h"
#include "logic/GameLogic.h"
#include "logic/records/Battle.h"
#include "logic/records/Clan.h"
#include "tests/server/Played.h"

struct clan_server : testing::Test, Played {};

TEST_F(clan_server, ADuelOfTheWarEndsWithItsLoserOnTheGround) {
    registerEvent(EventType_BatchedBattleData);
    world.set("clanWar=3");
    enterAs("tao");
    auto& duels = model().getClanWarInSideFightInfo().BattleInfos;
    clanWar::requestLiveState();
    ASSERT_TRUE(until([&duels] { return duels.contains(1); }));
    for (auto [field, winner] : {std::pair{0, 1}, {1, 2}}) {
        const ClanWarBattleInfo& duel = duels.at(field).front();
        EXPECT_EQ(duel.res, winner);
        clanWar::requestReports({duel.Id});
        next(EventType_BatchedBattleData);
        const Battle battle = GameLogic::sharedGameLogic()->getBattleData(duel.Id);
        ASSERT_FALSE(battle.actions.empty());
        const ActionBrief& end = battle.actions.rbegin()->second.brief;
        EXPECT_EQ(end.att_hp_left == 0, winner == 2) << field;
        EXPECT_EQ(end.def_hp_left == 0, winner == 1) << field;
    }
}

TEST_F(clan_server, TheWarGoesOnForWhoHasLoggedInAgain) {
    constexpr int fighting = 1;
    world.set("clanWar=2");
    enterAs("tao");
    clanWar::requestState();
    pass(60);
    hangUp();
    enterAs("tao");
    clanWar::requestState();
    pass(560);
    EXPECT_EQ(model().getClanWarInSideFightInfo().status, fighting);
}
