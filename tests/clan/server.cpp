/*
 * Plays the clan's tasks, halls, land and war against a running server. A test enters as a named
 * player, sends requests, lets them settle or moves the clock on with pass, and then reads the
 * model. The records are mostly taken by reference once, at the start, so the checks rely on
 * replies changing those same objects. Limits and rewards are checked as numbers that add up over
 * the requests of one test.
 */
#include "UI/clan/ClanRequests.h"
#include "UI/clan/land/LandRequests.h"
#include "UI/clan/war/WarRequests.h"
#include "UI/task/TaskRequests.h"
#include "config/ClanScienceConfig.h"
#include "config/ConfigManager.h"
#include "core/SendRequest.h"
#include "devserver/Clock.h"
#include "logic/GameLogic.h"
#include "logic/records/Battle.h"
#include "logic/records/Clan.h"
#include "logic/records/CountdownId.h"
#include "logic/records/Daily.h"
#include "logic/records/Fighter.h"
#include "logic/records/Task.h"
#include "logic/rules/ActivityRules.h"
#include "logic/rules/ClanRules.h"
#include "tests/server/Played.h"

struct clan_server : testing::Test, Played {
    static constexpr int patrol = 7003;
    // Asks the model anew at each call, so it tells what the last settled reply has left there.
    static bool isOffered() { return std::ranges::count(model().getUsableTasks(), std::uint32_t(patrol)) > 0; }
};

TEST_F(clan_server, TheStewardsTasksPayTheMemberAndRaiseHisClan) {
    constexpr int tasksLeft = 4;
    enterAs("tao");
    const ClanSelfInfo& own = model().getClanSelfInfo();
    EXPECT_EQ(own.level, 3);
    for (int i = 0; i < tasksLeft; ++i) {
        EXPECT_TRUE(isOffered()) << i;
        // Checked before the accept, so the four rounds expect 1, 2, 3 and 4 and the last hand-in
        // makes it 5, the count that the activity list must show below.
        EXPECT_EQ(own.task_done, 1 + i);
        task::requestAccept(patrol);
        settle();
        EXPECT_FALSE(isOffered()) << i;
        task::requestHandIn(patrol);
        settle();
    }
    // Four hand-ins at 50 each take him from 5000 to 5200.
    EXPECT_EQ(own.proffer, 5000u + 4 * 50);
    EXPECT_EQ(own.level, 4);

    EXPECT_FALSE(isOffered());
    // Asking for a task that is no longer offered must leave the task list empty.
    task::requestAccept(patrol);
    settle();
    EXPECT_TRUE(model().getTasks().empty());
    sendRequest(74);
    settle();
    for (const auto& [place, deed] : model().getActiveData().activeList)
        EXPECT_TRUE(deed.activeId != ActivityRules::ClanErrand || deed.makeActiveNum == 5);

    // One second past midnight the count is back at 0 and the task is offered again, without a new
    // login.
    pass(devserver::secondsUntilMidnight() + 1);
    EXPECT_EQ(own.task_done, 0);
    EXPECT_TRUE(isOffered());
}

TEST_F(clan_server, WhoJoinsIsOfferedTheStewardsTaskAtOnce) {
    constexpr int clanWithRoom = 101;
    enterAs("mei");
    EXPECT_FALSE(isOffered());
    clan::requestJoin(clanWithRoom);
    pass(4);
    EXPECT_TRUE(isOffered());
    clan::requestLeave();
    settle();
    EXPECT_FALSE(isOffered());
}

TEST_F(clan_server, WhatTheHallOfInsightUnlocksStrengthensTheFighters) {
    constexpr int character = 5, hallOfInsight = 5;
    enterAs("tao");
    clan::requestSciences();
    settle();
    // Stays bound through all three upgrades, so it shows each new value once the request has
    // settled.
    const AttributeInfo& self = model().getFightersAttribute().at(character);
    // Skill, the attribute it raises, and by how much. Only the first entry names its type; the
    // others are built to match it.
    for (const auto& [skill, attribute, gain] : {std::tuple(6, &AttributeInfo::bodyMove, 5),
                                                 {7, &AttributeInfo::hit, 1},
                                                 {8, &AttributeInfo::aura, 5}}) {
        // Read anew in each round, so that the gain of one upgrade is not counted in the next.
        const float before = self.*attribute;
        EXPECT_EQ(tables().getClanScienceConfig()->GetClanSkillDatas(skill).datas[1].limitID, hallOfInsight);
        EXPECT_EQ(ClanRules::refusalOfUpgrade(skill), nullptr);
        clan::requestUpgrade(skill);
        settle();
        EXPECT_NEAR(self.*attribute, before + float(gain), 0.01) << skill;
    }
}

TEST_F(clan_server, WhoFillsTheArrayIsPaidAndOpensItsReward) {
    enterAs("tao");
    const ClanSelfInfo& own = model().getClanSelfInfo();
    const ClanTurnTable& array = model().getClanTurnTable();
    clanLand::requestArray();
    settle();
    EXPECT_EQ(array.progress, 350u);
    // Two of the six are taken.
    for (std::uint32_t gathered : {700, 1000}) {
        // Seat 0 is taken without gold, seats 2, 3 and 5 with it. The first full array takes
        // progress from 350 to 700, the second adds only 300 and ends at 1000.
        clanLand::requestGuard(0);
        settle();
        for (int seat : {2, 3}) {
            clanLand::requestGuardForGold(seat);
            settle();
        }
        // The two taken seats and these three make five. The same count in the second round shows
        // that the full array was emptied in between.
        EXPECT_EQ(array.HoldPlaces.size(), 5u);
        clanLand::requestGuardForGold(5);
        settle();
        EXPECT_EQ(array.progress, gathered);
    }
    // All four seats of a round pay 50, with gold or without: 5000 + 2 * 4 * 50 = 5400.
    EXPECT_EQ(own.proffer, 5000u + 2 * 4 * 50);
    EXPECT_FALSE(array.TurnTableAwards.empty());
    EXPECT_TRUE(model().getUserBuffList().contains(Countdown_ArrayReward));
    clanLand::requestReward();
    settle();
    EXPECT_GT(array.last_award_time, array.award_begin_time);

    pass(3601);
    EXPECT_EQ(array.progress, 0u);
    EXPECT_EQ(array.HoldPlaces.size(), 2u);
}

TEST_F(clan_server, TheDealerComesThreeTimesADayForAQuarterOfAnHour) {
    enterAs("tao");
    const ClanDealer& dealer = model().getClanDealer();
    pass(devserver::secondsUntil(15, 44));
    clanLand::requestEnter();
    settle();
    EXPECT_EQ(dealer.status, 0);
    pass(120);
    EXPECT_EQ(dealer.status, 1);
    // It is 15:46 now, and 840 seconds are the 14 minutes up to 16:00. The tolerance of 2 leaves
    // room for the time the requests took.
    EXPECT_NEAR(model().getUserBuffList()[Countdown_Merchant], 840, 2);
    pass(840);
    clanLand::requestEnter();
    settle();
    EXPECT_EQ(dealer.status, 0);
}

TEST_F(clan_server, ADuelOfTheWarEndsWithItsLoserOnTheGround) {
    registerEvent(EventType_BatchedBattleData);
    world.set("clanWar=3");
    enterAs("tao");
    auto& duels = model().getClanWarInSideFightInfo().BattleInfos;
    clanWar::requestLiveState();
    // Without field 1 the lookup in the loop would throw, so the test stops here if it never
    // comes.
    ASSERT_TRUE(until([&duels] { return duels.contains(1); }));
    for (auto [field, winner] : {std::pair{0, 1}, {1, 2}}) {
        const ClanWarBattleInfo& duel = duels.at(field).front();
        EXPECT_EQ(duel.res, winner);
        clanWar::requestReports({duel.Id});
        next(EventType_BatchedBattleData);
        const Battle battle = GameLogic::sharedGameLogic()->getBattleData(duel.Id);
        ASSERT_FALSE(battle.actions.empty());
        // The actions are ordered by key, so the last entry is the final blow.
        const ActionBrief& end = battle.actions.rbegin()->second.brief;
        // Comparing two truths checks both ways: the loser has nothing left, and the winner has
        // something.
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
    // The change of status has to reach the second login, as the first connection is gone.
    pass(560);
    EXPECT_EQ(model().getClanWarInSideFightInfo().status, fighting);
}
