/*
 * Feeds server replies to the scenes that show a map, then checks what stands there, which scene
 * is current and what the client asked for. A reply goes in through receive(), pass() lets seconds
 * go by, and sent() hands over the requests since its last call, each as a type number, a colon
 * and the body in hex. As sent() also forgets them, a test calls it once for nothing before the
 * step whose requests it wants.
 */
#include "UI/Scene/BossScene.h"
#include "UI/Scene/CityNode.h"
#include "UI/Scene/LandScene.h"
#include "UI/common/widgets/FightingPlayer.h"
#include "UI/panels/TargetPanel.h"
#include "UI/practice/PracticeDlg.h"
#include "devserver/replies/Battles.h"
#include "devserver/replies/Rooms.h"
#include "logic/records/Clan.h"
#include "logic/records/Copy.h"
#include "logic/records/Daily.h"
#include "logic/records/Scene.h"
#include "platform/Launch.h"
#include "tests/scene/MapTest.h"

using replies::Room;

namespace {

struct scene_maps : MapTest {
    static SwordPlayerInfo player(const std::string& name, int x, int y) {
        SwordPlayerInfo info;
        info.name = name;
        info.pos_x = std::uint32_t(x);
        info.pos_y = std::uint32_t(y);
        return info;
    }
    // What comes of two taps on every target, the second before the answer.
    std::string attack() {
        // Drops the requests sent earlier, so that the result holds just those of the taps.
        sent();
        // Neither time nor a reply comes between the two taps. Scenes differ in what they make of
        // them: four taps on the two targets of the dungeon give one request, while a flag that is
        // awake sends one for each tap.
        for (TargetPanel* target : all<TargetPanel>())
            for (int i = 0; i < 2; ++i) tap(target->getWorldBox().centre());
        return sent();
    }
    static std::map<std::uint64_t, SwordPlayerInfo> crowd(int size) {
        std::map<std::uint64_t, SwordPlayerInfo> all;
        for (int i = 0; i < size; ++i) all[100 + std::uint64_t(i)] = player("p" + std::to_string(i), 50, 50);
        return all;
    }
};

}  // namespace

TEST_F(scene_maps, DungeonShowsWhoIsLeftAndGoesOnToTheNextFloor) {
    model.getCurrentCopyInfo() = {.copyId = 201};
    ui->enterScene(SceneType_Copy);
    EXPECT_EQ(count<TargetPanel>(), 2);
    EXPECT_EQ(attack(), "148:04c9 ");
    receive(replies::dungeonPosition(201, 1, 2));
    EXPECT_EQ(count<TargetPanel>(), 1);
    receive(replies::dungeonPosition(201, 2, 1));
    EXPECT_EQ(count<TargetPanel>(), 2);
    EXPECT_TRUE(find("copy/3_3.jpg"));
    receive(replies::dungeonPosition(201, 9, 9));  // no such floor
    EXPECT_EQ(count<TargetPanel>(), 0);
    receive(replies::dungeonPassed());
    EXPECT_EQ(scene(), SceneType_Home);
}

TEST_F(scene_maps, FallenFlagWakesTheNextOne) {
    FormationInfo formation;
    formation.formationID = 1;
    // Two of the three flags get a target, as number 77 has no place on the map. The 255 keeps
    // flag 2 in sight but deaf to taps until a later message sets it to 1.
    formation.FlagInfos = {{1, 1}, {2, 255}, {77, 1}};
    receive(replies::formationEntered(formation));
    ui->enterScene(SceneType_Formation);
    EXPECT_EQ(count<TargetPanel>(), 2);
    EXPECT_EQ(attack(), "149:040101 149:040101 ");
    // Flag 1 falls with the value 0. Flag 2 is still at 255, so taps on the one target left send
    // nothing.
    receive(replies::formationFlag(1, 1, 0));
    EXPECT_EQ(count<TargetPanel>(), 1);
    EXPECT_EQ(attack(), "");
    receive(replies::formationFlag(1, 2, 1));
    EXPECT_EQ(attack(), "149:040102 149:040102 ");
    receive(replies::formationPassed(1));
    EXPECT_EQ(scene(), SceneType_Home);
}

TEST_F(scene_maps, FallenFlagTakesNoArrowButItsOwn) {
    FormationInfo formation;
    formation.formationID = 1;
    formation.FlagInfos = {{1, 1}, {2, 1}};
    receive(replies::formationEntered(formation));
    ui->enterScene(SceneType_Formation);
    Node* map = all<TargetPanel>().front()->getParent();
    // Two targets and two other children, so each flag has one companion. When flag 1 falls, 4 - 2
    // = 2 must stay.
    EXPECT_EQ(map->getChildrenCount(), 4);
    receive(replies::formationFlag(1, 1, 0));
    EXPECT_EQ(map->getChildrenCount(), 2);
}

TEST_F(scene_maps, NeighboursComeOneASecondUpToTheLimitAndGo) {
    // The limit of 3 counts the others and not the player: five neighbours wait, but 1 + 3 = 4
    // figures are the end of it. After 1.1 seconds one neighbour has come, which makes 2.
    model.getLoginVars().land = {.high = 3};
    receive(replies::roomEntered(Room::Land, 7, player("me", 80, 20)));
    receive(replies::roomPlayers(Room::Land, crowd(5)));
    ASSERT_EQ(scene(), SceneType_Land);
    pass(1.1f);
    EXPECT_EQ(count<SwordPlayer>(), 2);
    pass(5);
    EXPECT_EQ(count<SwordPlayer>(), 4);
    // Id 101 is p1, as crowd() counts from 100. With p0, p1 and p2 on the land, the place that
    // falls free goes to p3 a second later.
    receive(replies::roomLeft(Room::Land, 101));
    EXPECT_FALSE(find("p1"));
    pass(1.1f);
    EXPECT_TRUE(find("p3"));
    model.getLoginVars().land = {};
}

TEST_F(scene_maps, WhoLeavesTheLandByAnotherWayStaysAway) {
    receive(replies::roomEntered(Room::Land, 7, player("me", 80, 20)));
    pass(0.1f);
    sent();
    ui->enterScene(SceneType_Home);
    // The request to leave goes out with the change of scene, so its answer arrives when Home is
    // already open and must change nothing there.
    EXPECT_NE(sent().find("254:020002 "), std::string::npos);
    receive(replies::roomLeft(Room::Land, 7));  // the answer
    EXPECT_EQ(scene(), SceneType_Home);
    // Two taps on the way in have two answers, and open one land.
    receive(replies::roomEntered(Room::Land, 7, player("me", 80, 20)));
    receive(replies::roomPlayers(Room::Land, crowd(5)));
    const Node* land = current();
    // A land built anew would show as another pointer, and as a request to leave from the one it
    // replaces, which the last check rules out.
    receive(replies::roomEntered(Room::Land, 7, player("me", 80, 20)));
    EXPECT_EQ(current(), land);
    EXPECT_EQ(model.getLandRoom().players.size(), 5u);
    pass(0.1f);
    EXPECT_EQ(sent().find("254:020002 "), std::string::npos);
}

TEST_F(scene_maps, SeatsShowWhoGuardsThemNow) {
    receive(replies::roomEntered(Room::Land, 7, player("me", 80, 20)));
    const auto guards = [&](std::initializer_list<std::pair<int, const char*>> places) {
        auto& held = model.getClanTurnTable().HoldPlaces;
        // Emptied first, so that a seat named in the call before counts as vacant now.
        held.clear();
        for (auto [seat, name] : places) held[seat] = {.pos = std::uint8_t(seat), .name = name, .cls = 1};
        fire(EventType_LandTurnTableInfoArrival);
    };
    guards({{0, "Ann"}, {5, "Bob"}, {6, "nowhere"}});
    EXPECT_TRUE(finds({"Ann 镇守", "Bob 镇守"}));
    guards({{0, "Eve"}});
    EXPECT_TRUE(find("Eve 镇守"));
    EXPECT_FALSE(findsAny({"Ann 镇守", "Bob 镇守"}));
    EXPECT_EQ(count<FightingPlayer>(), 1);
}

TEST_F(scene_maps, AConfirmedSeatIsAskedForAsItsQuestionSaid) {
    receive(replies::roomEntered(Room::Land, 7, player("me", 80, 20)));
    pass(0.1f);
    sent();
    ClanTurnTable& array = model.getClanTurnTable() = {};
    const auto reach = [&](int seat) {
        // Calls the end of the flight directly, so that no test step has to wait for one.
        dynamic_cast<LandScene*>(current())->onSwordPlayerFlyEnded(BuildingType_Seat + seat);
        pass(0.1f);
    };
    reach(3);
    EXPECT_TRUE(find("您确定要镇守该灵阵吗 ?"));
    // The answer about an earlier seat comes under the question, which named no price.
    array.HoldPlaces[0] = {.pos = 0, .player_id = model.ownPlayerId()};
    array.fill_cost_gold = 20;
    choose("确 定");
    // The last byte is seat 3, and the 02 before it marks the request without a price. By now the
    // player holds seat 0, so a choice made anew on confirming would have sent the paid one, 03,
    // as for seat 4 below.
    EXPECT_EQ(sent(), "254:05000203 ");

    // One short of the price sends nothing, and exactly 20 is enough.
    for (auto [gold, request] : {std::pair{19u, ""}, {20u, "254:05000304 "}}) {
        model.getUser().gold = gold;
        reach(4);
        EXPECT_TRUE(find("您当前已镇守了灵阵，继续镇守空置的灵阵将花费20仙石，确定吗 ?"));
        choose("确 定");
        EXPECT_EQ(sent(), request);
    }
    reach(0);
    EXPECT_FALSE(find("确 定")) << "it is taken";
}

TEST_F(scene_maps, FlightToTheExitEndsAtTheBuildingThatATaskNames) {
    receive(replies::roomEntered(Room::Land, 7, player("me", 80, 20)));
    pass(0.1f);
    // Only starts the flight, so the land is still current right after it. The 31 comes back as 1f
    // in the request at the end.
    ui->track(31);
    EXPECT_EQ(scene(), SceneType_Land);
    sent();
    pass(6);
    EXPECT_EQ(scene(), SceneType_Home);
    EXPECT_NE(sent().find("160:1f00 "), std::string::npos);
}

TEST_F(scene_maps, BossShowsOnceAllSoulsAreGatheredAndIsAttackedInFlight) {
    DailyData& day = model.getDailyData();
    day.bossCurHp6 = 100;
    day.bossLeftSoul6 = 10;
    receive(replies::roomEntered(Room::Boss, 7, player("me", 80, 65), 5000, 5001));
    EXPECT_EQ(count<FightingPlayer>(), 1);
    const Node* map = current();
    receive(replies::roomEntered(Room::Boss, 7, player("me", 80, 65), 5000, 5001));
    EXPECT_EQ(current(), map);
    // Counted with 10 souls gathered, so it holds no red layer. Below that each missing soul adds
    // one, 10 - 7 = 3, and 12 counts as none missing. The boss needs both enough souls and health
    // above 0.
    const int healthBar = count<ColourLayer>();
    for (auto [souls, hp, bosses, red] : {std::tuple(7u, 100u, 0, 3), {10u, 0u, 0, 0}, {12u, 5u, 1, 0}}) {
        day.bossLeftSoul6 = souls;
        day.bossCurHp6 = hp;
        fire(EventType_WorldBossScene);
        EXPECT_EQ(count<FightingPlayer>(), bosses) << souls;
        EXPECT_EQ(count<ColourLayer>(), red + healthBar) << souls;
    }
    // Put back by the server, the player cannot attack on his way.
    receive(replies::roomMove(Room::Boss, 7, 40, 65, true));
    pass(10);
    EXPECT_EQ(sent().find("155:"), std::string::npos);
    tap({568, 300});
    pass(0.1f);
    // 88130000 is 5000 in four bytes, lowest first: the first of the two numbers given to
    // roomEntered.
    EXPECT_NE(sent().find("155:88130000 "), std::string::npos);
}

TEST_F(scene_maps, CityOfTheWorldIsReachedByATapAndNotByADrag) {
    for (bool isOther : {false, true}) {
        ui->enterScene(SceneType_World);
        const CityNode* city = all<CityNode>()[isOther];
        for (float way : {-200.f, 11.f}) {  // the other city lies beyond the edge of the window at first
            // Each touch ends where it began, so the move in between is the one sign of a drag,
            // and 11 is already enough for it. The drag by 200 to the left also brings the other
            // city into the window, which is why its box is read anew for every touch.
            const Point start = isOther && way < 0 ? Point(600, 100) : city->getWorldBox().centre();
            touches::began(1, start);
            touches::moved(1, start + Point(way, 0));
            touches::ended(1, start);
            EXPECT_EQ(scene(), SceneType_World);
        }
        sent();
        tap(city->getWorldBox().centre());
        EXPECT_EQ(scene(), SceneType_Home);
        EXPECT_EQ(sent().find("160:1400 ") != std::string::npos, isOther);
    }
}

TEST_F(scene_maps, WorldFillsTheWindowOfALongPhone) {
    const Size usual = Stage::get().getSize(), tall = launch::designSize({2340, 1080});
    Stage::get().setSize(tall);
    ui->enterScene(SceneType_World);
    const Rect map = all<CityNode>().front()->getParent()->getWorldBox();
    // EXPECT and not ASSERT, since a failure must not end the test before the usual size is back
    // on the stage that all tests share.
    EXPECT_LE(map.y, 0);
    EXPECT_GE(map.top(), tall.height);
    Stage::get().setSize(usual);
}

// The menu that asks for the sites is on all of them.
TEST_F(scene_maps, PracticeOpensWhereverTheMenuIs) {
    for (SceneType type :
         {SceneType_Home, SceneType_Copy, SceneType_Formation, SceneType_LockEvilTower, SceneType_Land}) {
        ui->enterScene(type);
        ASSERT_EQ(scene(), type);
        fire(EventType_PracticeInfo);
        EXPECT_EQ(all<PracticeDlg>().size(), 1u) << type;
    }
}
