/*
 * Checks the home map: tapping buildings, the flight of the avatar, journeys to other cities,
 * talks, task marks and the entry to dungeons. A tap sends a request, the server's answer starts
 * the flight, and the landing opens the strip of the building or, at a port, waits for the next
 * city. The tests give these answers with receive() or by firing events, and let time pass in
 * between. The model's toLoc holds the goal while the avatar is on its way and is 0 again
 * afterwards.
 */
#include "UI/Scene/CopyEntry.h"
#include "UI/Scene/FlyingPlayer.h"
#include "UI/battle/BattleDlg.h"
#include "UI/common/guide/NewbieStoryDlg.h"
#include "UI/copy/FormationDlg.h"
#include "UI/mail/MailDlg.h"
#include "UI/panels/BuildPanel.h"
#include "UI/panels/NPCPanel.h"
#include "UI/travel/TrackTo.h"
#include "core/Openers.h"
#include "devserver/replies/Battles.h"
#include "devserver/replies/Tasks.h"
#include "logic/GameLogic.h"
#include "logic/records/Copy.h"
#include "logic/records/Idle.h"
#include "logic/records/Player.h"
#include "logic/records/Scene.h"
#include "logic/records/System.h"
#include "logic/records/Task.h"
#include "tests/scene/MapTest.h"

struct scene_home : MapTest {
    void SetUp() override {
        MapTest::SetUp();
        ui->enterScene(SceneType_Home);
        pass(0.1f);
        // Entering the map may send requests of its own; they are dropped so that each test sees
        // only what it causes.
        sent();
    }
};

TEST_F(scene_home, OneTapIsOneRequestOneFlightAndOneLanding) {
    press("藏经书阁");
    // 0407 is 0x0704 = 1796, the building. The flight waits for the answer below.
    EXPECT_EQ(sent(), "160:0407 ");
    receive(replies::building(1796));
    pass(0.2f);
    press("献艺擂台");  // not while the avatar is in the air
    EXPECT_EQ(sent(), "");
    // The tap in the air must change neither the goal nor send anything, and no strip opens before
    // the landing.
    EXPECT_EQ(model.getCity().toLoc, 1796);
    EXPECT_EQ(count<BuildPanel>(), 0);
    pass(4);
    EXPECT_EQ(model.getCity().toLoc, 0);
    EXPECT_EQ(count<BuildPanel>(), 1);

    all<BuildPanel>().front()->RemoveSelf();
    pass(1);
    press("藏经书阁");  // there already
    EXPECT_EQ(sent(), "");
    EXPECT_EQ(count<BuildPanel>(), 1);
}

TEST_F(scene_home, TheCaveIsEnteredAtOnceAndADungeonIsNot) {
    // For 200 nothing may be sent, while 201 goes out straight away, its number as c9.
    for (auto [copy, request] : {std::pair(200, ""), {201, "148:01c9 "}}) {
        // Its one free entry is used up.
        receive(replies::dungeon({.copyId = std::uint8_t(copy), .useTime = 0x01, .maxTime = 0x11}));
        EXPECT_EQ(sent(), request) << copy;
    }
}

TEST_F(scene_home, AnAnswerOpensItsWindowWhoeverHasAsked) {
    MailDlg::create(current());
    for (int i = 0; i < 2; ++i) fire(EventType_FormationArrival);
    EXPECT_EQ(all<FormationDlg>().size(), 1u) << "one of them is enough";
    all<FormationDlg>()[0]->close();
    // A window that was closed must not keep the next answer from opening a new one.
    fire(EventType_FormationArrival);
    EXPECT_EQ(all<FormationDlg>().size(), 1u);
}

TEST_F(scene_home, MarkerOfAJourneyShowsOnlyWhenThePlayerMayLeave) {
    constexpr int marker = 2;
    model.getIsHooking() = true;
    trackTo(current(), 1796);
    EXPECT_EQ(sent(), "");
    EXPECT_FALSE(current()->getChildByTag(marker));
    model.getIsHooking() = false;
    // Entering the map again shows that the refused journey was not kept for later.
    ui->enterScene(SceneType_Home);
    EXPECT_FALSE(current()->getChildByTag(marker));

    trackTo(current(), 1796);
    // The marker appears with the request, before the server has answered, and goes when the
    // avatar has landed.
    EXPECT_TRUE(current()->getChildByTag(marker));
    receive(replies::building(1796));
    pass(5);
    EXPECT_FALSE(current()->getChildByTag(marker));
}

TEST_F(scene_home, NewTasksOpenTheStripOfTheBuildingThatWasChosenLast) {
    setLevel(99);  // past the tutorial
    model.getCity().npcs = {{4110, {1796}}};
    model.getUsableTasks() = {300};  // from 4110
    fire(EventType_GetTaskList);
    EXPECT_EQ(count<BuildPanel>(), 0);
    // The tap alone makes this the chosen building. No answer has come, so the avatar has not even
    // left when the task list opens the strip.
    press("藏经书阁");
    fire(EventType_GetTaskList);
    EXPECT_EQ(count<BuildPanel>(), 1);
}

TEST_F(scene_home, BattleIsPlayedToItsEndBeforeTheAvatarLeavesForAnotherCity) {
    press("云渡口");
    receive(replies::building(20));
    Battle battle;
    ui->showBattleDlg(battle);
    receive(replies::city({.cityId = 2}));
    Node* firstCity = current();
    // Eight seconds are more than the flight needs, so only the battle can still hold the avatar
    // in the first city. Closing its result page lets it go.
    pass(8);
    EXPECT_EQ(current(), firstCity);
    all<BattleDlg>().at(0)->onResultPageClose();
    pass(1);
    EXPECT_NE(current(), firstCity);
    EXPECT_TRUE(find("望月坊"));
}

TEST_F(scene_home, TheNextTalkBeginsWhileTheLastOneSlidesOut) {
    model.getCity().locID = 9;
    model.getCity().npcs = {{4110, {9, 4}}};
    model.getNpcDialog_Start() = {.npcId = 4110};
    // Two taps on a face have two answers, and begin one talk.
    for (int i = 0; i < 2; ++i) fire(EventType_DialogStart);
    EXPECT_EQ(all<NPCPanel>().size(), 1u);
    const auto followTask = [&] {
        // Set before each journey, since the person to be met decides whether arriving leads to a
        // talk. The player already stands in building 9, so the request would go out without a
        // flight.
        model.getContactNpcID() = 4110;
        trackTo(current(), 9);
        return sent();
    };
    EXPECT_EQ(followTask(), "");
    all<NPCPanel>().at(0)->RemoveSelfOnly();
    // No time has passed since the panel was told to leave. A panel on its way out must not count
    // as an open talk.
    EXPECT_EQ(followTask(), "80:0e100000 ");

    // A tap on the map ends the one that has just begun.
    fire(EventType_DialogStart);
    dynamic_cast<HomeScene*>(current())->onHomeSpacePanelClick();
    pass(0.5f);
    EXPECT_TRUE(all<NPCPanel>().empty());
}

TEST_F(scene_home, AvatarWaitsAtThePortUntilTheServerHasOpenedTheOtherCity) {
    press("云渡口");
    EXPECT_EQ(sent(), "160:1400 ");
    receive(replies::building(20));
    Node* firstCity = current();
    pass(5);
    EXPECT_EQ(current(), firstCity);
    // The goal stays set while the avatar waits. It is cleared in the new city, where the avatar
    // stands at the same port, 20.
    EXPECT_EQ(model.getCity().toLoc, 20);
    receive(replies::city({.cityId = 2}));
    pass(1);
    EXPECT_NE(current(), firstCity);
    EXPECT_TRUE(find("望月坊"));
    EXPECT_EQ(model.getCity().toLoc, 0);
    EXPECT_EQ(all<FlyingPlayer>().front()->getBuidlingID(), 20);
}

TEST_F(scene_home, BuildingsAreTappedWhereTheyShowOnWideScreensToo) {
    const Size usual = Stage::get().getSize(), wide(1800, 640);
    Stage::get().setFrameSize(wide);
    // Set before the scene is entered, so that the map is laid out for the wide screen.
    Stage::get().setSize(wide);
    ui->enterScene(SceneType_Home);
    const Point port = find("云渡口")->getWorldBox().centre();
    sent();
    touches::began(1, port);
    // The finger is lifted where it began, but the 20 points in between make it a drag and no tap.
    touches::moved(1, port + Point(20, 0));  // a drag
    touches::ended(1, port);
    EXPECT_EQ(sent(), "");
    tap(port);
    EXPECT_EQ(sent(), "160:1400 ");
    // The stage is shared, so the usual size is put back for the tests that follow.
    Stage::get().setFrameSize(usual);
    Stage::get().setSize(usual);
}

TEST_F(scene_home, BuildingShowsTheStrongestMarkOfItsPeople) {
    model.getCity().npcs = {{4110, {9}}, {4132, {9}}, {4219, {1796}}, {4146, {777}}};
    const auto marks = [&] {
        fire(EventType_RefreshBuildNodes);
        std::string shown;
        for (const char* mark : {"task/taskMark1.png", "task/taskMark2.png", "task/taskMark3.png"})
            shown += find(mark) ? mark[13] : '-';
        return shown;
    };
    EXPECT_EQ(marks(), "---");
    model.getUsableTasks() = {3};  // from 4132
    EXPECT_EQ(marks(), "-2-");
    model.getTasks() = {{.taskId = 300}};  // for 4110
    // The new task of 4132 is still there, but both people live in building 9 and the task under
    // way outranks it. A finished one outranks both.
    EXPECT_EQ(marks(), "--3");
    model.getTasks().front().isCompleted = 1;
    EXPECT_EQ(marks(), "1--");
}

TEST_F(scene_home, DungeonTellsItsOwnStoryOnceAndOthersNone) {
    // Dungeon 2 comes twice: its story is told on the first visit and not on the second. The other
    // three have none.
    for (auto [copy, stories] : {std::pair(2, 1), {2, 0}, {9, 0}, {12, 0}, {150, 0}}) {
        enterScene();
        enterCopy(copy, 0);
        EXPECT_EQ(scene(), SceneType_Copy);
        EXPECT_EQ(count<NewbieStoryDlg>(), stories) << copy;
    }
    // The visit is remembered even where there was no story to tell.
    EXPECT_TRUE(model.getPreferences().copy[12]);
    enterScene();
    enterCopy(3, 1);
    EXPECT_NE(scene(), SceneType_Copy);
}
