/*
 * Checks the fights of the local server on two levels. Some cases call hunt or fightOut directly,
 * with players of the world or with sides written out by hand, and examine the record of the
 * battle. The others log in, send the requests of the client and compare what model() then shows.
 * They reach into the server's own player through world.player, mostly to make him weak or strong
 * between two fights, so a reference to him must be the one that the server fights with.
 */
#include <ranges>

#include "UI/arena/ArenaRequests.h"
#include "UI/copy/CopyRequests.h"
#include "UI/form/FormRequests.h"
#include "UI/idle/IdleRequests.h"
#include "UI/lockevil/LockEvilRequests.h"
#include "UI/team/TeamRequests.h"
#include "UI/tower/TowerRequests.h"
#include "base/Log.h"
#include "config/ConfigManager.h"
#include "config/FormConfig.h"
#include "core/SendRequest.h"
#include "devserver/Party.h"
#include "logic/Bag.h"
#include "logic/GameLogic.h"
#include "logic/records/Arena.h"
#include "logic/records/Battle.h"
#include "logic/records/Boss.h"
#include "logic/records/Copy.h"
#include "logic/records/Daily.h"
#include "logic/records/Fighter.h"
#include "logic/records/Form.h"
#include "logic/records/Idle.h"
#include "logic/records/LockEvil.h"
#include "logic/records/Scene.h"
#include "logic/records/Team.h"
#include "logic/records/Tower.h"
#include "tests/server/Played.h"

using namespace devserver;

namespace {

// Side 0 is the party, side 1 the foe. One fighter with life left is enough.
bool stands(const BattleRecord& battle, int side) {
    return std::ranges::any_of(battle.lifeLeft(side), [](const auto& fighter) { return fighter.second > 0; });
}

// How often the busiest has struck.
int roundsOf(const BattleRecord& battle) {
    // Blows are counted by side and place, as places repeat on both sides. The highest count
    // stands for the rounds, because whoever falls early has fewer.
    std::map<std::pair<int, int>, int> turns;
    int most = 0;
    for (const BattleRecord::Step& step : battle.steps) most = std::max(most, ++turns[{step.side, step.slot}]);
    return most;
}

struct server_fights : testing::Test, Played {
    // Somebody without gear and strength falls to every foe.
    void weaken(Player& player) {
        // Kept for strengthen. A second weaken without a strengthen between them would keep the
        // weak ones instead.
        strong = player.fighters;
        for (Fighter& fighter : player.fighters) {
            fighter.potential_1 = fighter.potential_2 = 0;
            fighter.hp = 1;
            fighter.equipments.clear();
        }
    }
    // Puts back the whole list, so anything that the fighters have gained since weaken is gone as
    // well.
    void strengthen(Player& player) { player.fighters = strong; }

    std::vector<Fighter> strong;
};

}  // namespace

// The strongest foe that he beats, with so many of his fighters.
static int strongestBeaten(Player& player, int fighters) {
    // Takes the first fighters of the list into places 0 and up; the player must have at least
    // that many.
    FormRules::LineUp lineUp;
    for (int i = 0; i < fighters; ++i) lineUp[std::uint8_t(i)] = player.fighters[std::size_t(i)].id;
    const BattleRecord::Side party = partyOf(player, player.form.id, lineUp);
    // Level 1 is taken for granted: whoever loses to level 2 gets 1. The search ends at the first
    // defeat.
    int level = 1;
    while (hunt(player, party, {"山贼", level + 1, 5001}).isWonByA()) ++level;
    return level;
}

TEST_F(server_fights, NobodyFaresWorseForACompanion) {
    constexpr int tao = 10003;
    Player& player = world.player(tao, 1);
    for (int level : {1, 15, 30, 50, 70}) {
        // The first fighter is the character himself and keeps his level; only the companions
        // change.
        for (Fighter& fighter : player.fighters | std::views::drop(1)) fighter.level = level;
        // Compares each party with the one that is smaller by its last companion, from 2 against 1
        // up to 5 against 4.
        for (int fighters = 2; fighters <= 5; ++fighters)
            EXPECT_GE(strongestBeaten(player, fighters), strongestBeaten(player, fighters - 1))
                << fighters << " fighters, the others of level " << level;
    }
}

// The hint after a defeat says so.
TEST_F(server_fights, AnotherFormationHelpsFromItsFirstGradeOn) {
    Player& player = world.player(10002, 1);
    // One number for the character alone on a place of a formation: the sum of his attack,
    // defence, agility and life.
    const auto strengthIn = [&](std::uint16_t formation, std::uint8_t place) {
        const BattleRecord::Side party = partyOf(player, formation, {{place, player.character().id}});
        const BattleRecord::Fighter& one = party.fighters.front();
        return one.attack + one.defence + one.agility + float(one.hp);
    };
    constexpr int none = 0;
    // Both sides of the comparison use the same place, so only the formation makes the difference.
    // It must help on each of its places.
    for (std::uint16_t formation : {101, 201, 301})
        for (const auto& [number, position] : tables().getFormConfig()->getFormInfo(formation).positions)
            EXPECT_GT(strengthIn(formation, position.grid), strengthIn(none, position.grid)) << formation << number;
}

TEST_F(server_fights, ThePageOfRivalsThatHePaidForLastsThroughItsDuelsUntilHeLeaves) {
    enterAs("mei");
    // Settles first, so it can follow a request directly.
    const auto firstRival = [this] {
        settle();
        return model().getArenaInfoStruct().playerList.front().index;
    };
    arena::requestState();
    EXPECT_EQ(firstRival(), 116u);
    arena::requestRivals(arena::Rivals::Stronger);
    EXPECT_EQ(firstRival(), 111u);
    // After a duel the client asks for state and ranking again, and the paid page that begins with
    // 111 must outlast that, twice.
    for (int duel = 0; duel < 2; ++duel) {
        arena::requestDuel("剑客001");
        // As the client does when the battle comes.
        arena::requestState();
        arena::requestRanking();
        EXPECT_EQ(firstRival(), 111u);
    }
    // No duel comes before this request, so it counts as a new visit and the first page returns.
    arena::requestState();
    EXPECT_EQ(firstRival(), 116u);
}

TEST_F(server_fights, OwnLevelIsWonInAFewRoundsAndTwentyLevelsAboveIsLost) {
    enum { Lin = 10001, Mei, Tao, He };
    // The foe has the character's level plus above. The rounds must lie between fewest and most,
    // both included.
    struct Case {
        int account, above;
        bool won;
        int fewest, most;
    };
    // For the last account without gear a blow takes 384 - 186 = 198. Six leave 1280 - 1188 = 92,
    // so the seventh decides, and both bounds are 7.
    for (const Case& c : {Case{Lin, 0, true, 2, 7},
                          {Lin, 20, false, 1, 7},
                          {Mei, 0, true, 2, 7},
                          {Mei, 20, false, 2, 7},
                          {Tao, 0, true, 2, 7},
                          {Tao, 20, false, 2, 15},
                          // Without gear: 384 against 186 for a life of 1280.
                          {He, 0, true, 7, 7},
                          {He, 20, false, 2, 7}}) {
        Player& player = world.player(c.account, 1);
        const BattleRecord battle = hunt(player, {"山贼", player.character().level + c.above, 5001});
        SCOPED_TRACE(format("%d against %d levels more", c.account, c.above));
        EXPECT_EQ(battle.isWonByA(), c.won);
        EXPECT_GE(roundsOf(battle), c.fewest);
        EXPECT_LE(roundsOf(battle), c.most);
        // When the fight is over, only the winning side has somebody standing.
        EXPECT_EQ(stands(battle, 0), c.won);
        EXPECT_EQ(stands(battle, 1), !c.won);
        // Nobody strikes once it is over.
        BattleRecord before = battle;
        // Without the last step both sides must still stand, so that step was the deciding blow.
        before.steps.pop_back();
        EXPECT_TRUE(stands(before, 0) && stands(before, 1));
    }
}

TEST_F(server_fights, OnlyTheTutorialsOwnFoesSpareANewcomer) {
    constexpr int task = 1, wolf = 5001;
    // Has to be set before the login, which starts the account at this task.
    world.set("guide.task=1");
    enterAs("lin");
    Player& lin = world.player(10001, 1);
    // Takes the task, whose foe is the wolf attacked next.
    sendRequest(84, u32(task), u8(0), u32(0));
    GameLogic::sharedGameLogic()->attackNpc(wolf, false);
    arena::requestDuel("剑客001");
    arena::requestState();
    settle();
    // The same newcomer wins against the wolf of his task and loses the duel: his rank stays at
    // 120.
    EXPECT_TRUE(lin.tasks.front().isCompleted);
    EXPECT_EQ(model().getArenaInfoStruct().arenaBaseInfo.currRank, 120u);
}

TEST_F(server_fights, WhoLosesStandsWhereHeStoodAndWinsOnceHeIsStronger) {
    constexpr int dungeon = 1, map = 1, task = 300, snake = 5010;
    enterAs("mei");
    Player& mei = world.player(10002, 1);
    const auto& trials = model().getArenaInfoStruct().arenaNewFightInfo;
    // Here begin brings him to the place, fight tries it once and asks for the new state where
    // needed, and reached reads a number that only a victory may change.
    struct Deed {
        const char* what;
        std::function<void()> begin, fight;
        std::function<int()> reached;
    };
    // The order matters: all trials at once has no begin of its own and goes on with the trials
    // that the entry before it has opened.
    const Deed deeds[] = {
        {"dungeon", [] { dungeon::requestEnter(dungeon); }, [] { dungeon::requestFight(dungeon); },
         [] { return int(model().getCurrentCopyInfo().npcId); }},
        {"formation map", [] { dungeon::requestEnterFormation(map); },
         [] {
             dungeon::requestFlagFight(map, 1);
             dungeon::requestFormation(map);
         },
         [] { return int(model().getFormationInfo().FlagInfos.front().num); }},
        {"task", [] { sendRequest(84, u32(task), u8(0), u32(0)); },
         [] { GameLogic::sharedGameLogic()->attackNpc(snake, false); },
         [&] { return int(mei.tasks.front().isCompleted); }},
        {"tower challenge", tower::requestState,
         [] {
             tower::requestBattle(0);
             tower::requestState();
         },
         [] { return int(model().getClimbTowerData().floor); }},
        {"lock-evil tower", lockEvil::requestState,
         [] {
             lockEvil::requestFight(1, lockEvil::Seal);
             lockEvil::requestState();
         },
         [] { return int(model().getLockEvilTowerObject().my_todayLayerRecord); }},
        {"duel", arena::requestState,
         [] {
             arena::requestDuel("剑客119");
             arena::requestState();
         },
         [] { return int(model().getArenaInfoStruct().arenaBaseInfo.currRank); }},
        {"trial", [] { arena::requestTrial(4, 3); }, [] { arena::requestTrialFight("散修01"); },
         [&] { return int(trials.winNum); }},
        {"all trials at once", [] {}, arena::requestAllTrialFights, [&] { return int(trials.winNum); }},
        {"expedition", [] { sendRequest(58, u8(1)); },
         [] {
             form::requestExpeditionBattle(1);
             sendRequest(58, u8(1));
         },
         [] { return int(model().expeditionMapPoints()[1].state); }},
    };
    for (const Deed& deed : deeds) {
        SCOPED_TRACE(deed.what);
        deed.begin();
        settle();
        const int before = deed.reached();
        // A defeat may bring neither experience nor a new stack in the bag.
        const std::uint64_t experience = mei.character().exp;
        const auto stacks = mei.stacks.size();
        // The defeat comes first. The same fight is then repeated with his old strength, without
        // another begin, so the lost one must not have closed the way.
        weaken(mei);
        deed.fight();
        settle();
        EXPECT_EQ(deed.reached(), before);
        EXPECT_EQ(mei.character().exp, experience);
        EXPECT_EQ(mei.stacks.size(), stacks);
        strengthen(mei);
        deed.fight();
        settle();
        // Not greater but different, since a better rank is a smaller number.
        EXPECT_NE(deed.reached(), before);
    }

    // A lost robbery starts the wait, too.
    weaken(mei);
    lockEvil::requestFight(1, lockEvil::Rob);
    lockEvil::requestState();
    settle();
    // No layer was won, but the waiting time runs.
    EXPECT_EQ(model().getLockEvilTowerObject().my_deamon_layer, 0);
    EXPECT_GT(model().getLockEvilTowerObject().defend_cd_time, 0u);
}

TEST_F(server_fights, EachLayerOfTheLockEvilTowerIsHarderThanTheLast) {
    enterAs("tao");
    // Starts with last at 0, so the first layer only sets the mark. He has to win each one, as the
    // record must follow the layer.
    for (int layer = 4, last = 0; layer <= 8; ++layer) {
        lockEvil::requestFight(layer, lockEvil::Seal);
        lockEvil::requestState();
        settle();
        EXPECT_EQ(model().getLockEvilTowerObject().my_todayLayerRecord, layer);
        // Side B is the guard of the layer.
        const int level = model().getBattle().levelB;
        EXPECT_GT(level, last) << layer;
        last = level;
    }
}

// Eight blows of 100, with the life that is left after them.
TEST_F(server_fights, WhoHasNearlyWonAfterTheLastRoundWins) {
    // After eight blows 200 of 1000 are left, which counts as nearly won, but 400 of 1200 do not.
    for (const auto& [life, isWon] : {std::pair(1000u, true), {1200u, false}}) {
        const BattleRecord::Side party{.fighters = {{.slot = 1, .hp = 9000, .attack = 100}}};
        const BattleRecord::Side foe{.fighters = {{.slot = 5, .hp = life, .attack = 1}}};
        const BattleRecord battle = fightOut(party, foe);
        EXPECT_EQ(battle.isWonByA(), isWon) << life;
        // A foe beaten in this way counts as fallen, although the blows alone would leave him 200.
        EXPECT_EQ(stands(battle, 1), !isWon) << life;
    }
}

TEST_F(server_fights, NobodyIsStruckDownByAHealing) {
    constexpr std::uint32_t healing = 501;
    // The fighter has the healing skill but no companion, and the foe's attack of 1 hardly hurts
    // him. There is nobody to heal, and the skill must not be used as a blow either.
    const BattleRecord::Side party{.fighters = {{.slot = 1, .hp = 9000, .attack = 100, .arts = {healing}}}};
    const BattleRecord battle = fightOut(party, {.fighters = {{.slot = 5, .hp = 1000, .attack = 1}}});
    EXPECT_TRUE(battle.isWonByA());
    for (const BattleRecord::Step& step : battle.steps) EXPECT_NE(step.skill, healing);
}

// The foe takes 200 of the first in each round, and of both in the third.
TEST_F(server_fights, WhoHasTheSkillHealsACompanionWhoHasLostMoreThanHalf) {
    // Its second layer heals 135 % in place of 120 %.
    for (const auto& [healing, healed] : {std::pair(501u, 120u), {502u, 135u}}) {
        SCOPED_TRACE(healing);
        // The first has no attack and only takes the blows. The healer's attack of 100 makes 120
        // or 135 of life.
        const BattleRecord::Side party{
            .fighters = {{.slot = 1, .hp = 1000}, {.slot = 2, .hp = 1000, .attack = 100, .arts = {healing}}}};
        const BattleRecord::Side foe{.fighters = {{.slot = 5, .hp = 9000, .attack = 200, .agility = 1}}};
        const BattleRecord battle = fightOut(party, foe);
        // The first step with the skill. It is checked against the end before use, as a fight
        // without healing has none.
        const auto step = std::ranges::find(battle.steps, healing, &BattleRecord::Step::skill);
        ASSERT_NE(step, battle.steps.end());
        const BattleRecord::Hit& hit = step->hits.front();
        EXPECT_TRUE(hit.ownSide);
        EXPECT_EQ(hit.slot, 1);
        EXPECT_EQ(hit.damage, healed);
        // After two rounds 600 are left, more than half. After three it is 400, and the healing
        // brings 520 or 535.
        EXPECT_EQ(hit.hpLeft, 1000 - 3 * 200 + healed);
    }
}

// The expedition goes on with it.
TEST_F(server_fights, WhoIsHealedAfterHisLastWoundKeepsThatLife) {
    // Place 1 exists on both sides. The last step strikes the foe there, as ownSide is not set,
    // and must not count for the party.
    const BattleRecord battle{.a = {.fighters = {{.slot = 1, .hp = 1000}, {.slot = 2, .hp = 700}}},
                              .b = {.fighters = {{.slot = 1, .hp = 500}}},
                              .steps = {{.side = 1, .slot = 1, .hits = {{.slot = 1, .damage = 600, .hpLeft = 400}}},
                                        {.slot = 2, .hits = {{.slot = 1, .ownSide = true, .hpLeft = 520}}},
                                        {.slot = 1, .hits = {{.slot = 1, .damage = 500, .hpLeft = 0}}}}};
    // The latest hit decides: 400 after the wound, then 520 after the healing. Place 2 was never
    // hit and keeps its 700.
    EXPECT_EQ(battle.lifeLeft(0), (std::map<int, std::uint32_t>{{1, 520}, {2, 700}}));
}

TEST_F(server_fights, OnTheBossMapThePlayerHasHisOwnLevelAndClan) {
    enterAs("he");
    GameLogic::sharedGameLogic()->enterBossScene();
    settle();
    // Entering the map fills this record.
    const SwordPlayerInfo& self = model().getBossRoom().my;
    EXPECT_EQ(std::pair(int(self.level), self.clan), std::pair(31, std::string()));
}

TEST_F(server_fights, TheWorldBossIsWoundedAsMuchAsTheFightWasWon) {
    constexpr int boss = 5000;
    constexpr std::uint32_t quarter = 250000;
    enterAs("tao");
    Player& tao = world.player(10003, 1);
    GameLogic::sharedGameLogic()->enterBossScene();
    settle();
    // The loss of the boss in one attack, from the life known before and after it. Both are
    // unsigned, so a boss who gained life would give a huge number and fail the upper bound.
    const auto woundsOfAttack = [&] {
        const std::uint32_t before = model().getDailyData().bossCurHp6;
        GameLogic::sharedGameLogic()->attackNpc(boss, false);
        settle();
        return before - model().getDailyData().bossCurHp6;
    };
    EXPECT_EQ(woundsOfAttack(), quarter);
    weaken(tao);
    const std::uint32_t wounds = woundsOfAttack();
    EXPECT_GT(wounds, 0);
    // A weakened player still wounds the boss, but by less than 25000.
    EXPECT_LT(wounds, quarter / 10);
}

TEST_F(server_fights, ARoomClosesAfterItsFightAlsoIfThatIsLost) {
    constexpr int dungeon = 1, ordinary = 0;
    registerEvent(EventType_CopyGroupRoomQuit);
    enterAs("mei");
    Player& mei = world.player(10002, 1);
    // Looks for the dungeon among those whose progress the client knows, as passed in the first
    // grade.
    const auto hasPassed = [] {
        const auto& dungeons = model().getCurrentCopyProgressInfo().ProgressInfos;
        return std::ranges::any_of(dungeons,
                                   [](const auto& one) { return one.second.copyId == dungeon && one.second.isPass1; });
    };
    weaken(mei);
    // The lost fight comes first, because a passed dungeon would stay passed.
    for (const bool wins : {false, true}) {
        if (wins) strengthen(mei);
        team::requestEnterHall(dungeon, ordinary);
        team::requestCreate("", 20);
        team::requestBattle();
        // The room must close by itself, whether the fight was won or lost.
        next(EventType_CopyGroupRoomQuit);
        // Who is outside hears nothing of it.
        model().getCopyCurrentRoomInfo() = {};
        // The client's record was emptied just before. If the player were still in a room, the
        // answer would fill it again.
        team::requestDetails();
        settle();
        EXPECT_EQ(model().getCopyCurrentRoomInfo().roomId, 0u);
        EXPECT_EQ(hasPassed(), wins);
    }
}

TEST_F(server_fights, WhoseDuelIsRefusedWaitsNoLonger) {
    registerEvent(EventType_PendingClose);
    enterAs("mei");
    arena::requestDuel("无名氏");
    // The wait is the check: the refusal of an unknown rival has to bring this event.
    next(EventType_PendingClose);
}

TEST_F(server_fights, AReportThatNobodyHasToldDoesNoHarm) {
    registerEvent(EventType_Battle);
    enterAs("tao");
    // The smallest and largest number of 32 bits and some around three thousand million. Each must
    // still be answered with the event, which next waits for.
    for (const std::uint32_t id : {0u, 2'999'999'999u, 3'000'000'000u, 3'000'199'999u, 4'294'967'295u}) {
        sendRequest(95, u8(0), u32(id));
        next(EventType_Battle);
    }
}

// She is strong enough for the wolf in front, and not for the snake behind him.
TEST_F(server_fights, AutomaticRunEndsWhereItIsLostAndKeepsWhatItHasFound) {
    enum { Lost = 2, Won = 3 };
    constexpr int dungeon = 1, map = 1, gold = 502;
    enterAs("mei");
    // Changed on the server's player after the login, so the run is fought with this strength.
    Fighter& character = world.player(10002, 1).character();
    character.potential_1 = 0.2f;
    character.equipments.clear();
    const CopyAutoFightInfo& run = model().getCopyAutoFightInfo();
    idle::requestRun(AutoRun::Dungeon, dungeon, 0);
    // The run fights as time passes: the first foe falls within 3 seconds, and the second is
    // reached and lost to in the 5 that follow.
    pass(3);
    EXPECT_EQ(run.type, Won);
    pass(2);
    pass(3);
    EXPECT_EQ(run.type, Lost);
    EXPECT_EQ(run.npcID, 2);
    // The find of the won fight stays in the bag although the run was lost.
    EXPECT_EQ(Bag::count(gold), 1);

    const FormationAutoFightInfo& finished = model().getFormationAutoFightInfo();
    idle::requestRun(AutoRun::Formation, map, 0);
    settle();
    // Ends the run at once, without the clock being moved. It is lost at the second flag too, and
    // the first one adds another find: 1 + 1 = 2.
    idle::requestRunFinish(AutoRun::Formation, map);
    settle();
    EXPECT_EQ(finished.type, Lost);
    EXPECT_EQ(finished.flagID, 2);
    EXPECT_EQ(Bag::count(gold), 2);
}
