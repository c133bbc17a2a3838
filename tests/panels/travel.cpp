/*
 * Checks the way from a task to its person, through the talk, and on to the fight or the award.
 * The tracker names the person and building to go to, the talk panel asks the server for each
 * line, and the strip of a building offers the people in it. The tests play the server by writing
 * a record into the model and firing the event that announces it. What the client then sends is
 * compared byte by byte through sent(), which also empties the record, so a bare call to it drops
 * what came before.
 */
#include "UI/idle/AutoFightPanel.h"
#include "UI/panels/BuildPanel.h"
#include "UI/panels/NPCPanel.h"
#include "UI/panels/TaskPanel.h"
#include "core/CommonUI.h"
#include "devserver/replies/AutoRuns.h"
#include "logic/records/Daily.h"
#include "logic/records/Idle.h"
#include "logic/records/Scene.h"
#include "logic/records/Task.h"
#include "logic/rules/SpecialTasks.h"
#include "tests/model/GameFiles.h"
#include "tests/panels/PanelTest.h"

namespace {

// At the inn, away from the player, stand its keeper 4110, who gives task 300, the clerk of the yamen 4132 and the
// monster 5010.
struct panels_travel : PanelTest {
    panels_travel() {
        setLevel(45);
        // The player is at 2, while the first number of each person is the building: 9 for three
        // of them and 1796 for 4219. A tracker thus has somewhere to lead.
        model.getCity() = {1, 2, 0, {{4110, {9, 4, 0}}, {4132, {9, 4, 0}}, {5010, {9, 2, 0}}, {4219, {1796, 4, 0}}}};
        model.getTasks().clear();
        model.getUsableTasks().clear();
        model.getContactTaskID() = model.getContactNpcID() = model.getCurrentTaskId() = 0;
        model.getIsHooking() = false;
    }

    // The record has to be filled before the panel is created, as the panel is given nothing but
    // its parent. Without tasks the list stays empty.
    void talkWith(std::uint32_t npc, std::initializer_list<std::uint32_t> tasks = {}) {
        NpcDialog_Start& start = model.getNpcDialog_Start();
        start = {.npcId = npc};
        for (std::uint32_t id : tasks) start.NpcIssueTaskList[int(id)] = {1, 0, id, 1, "task " + std::to_string(id)};
        NPCPanel::create(current());
    }
    // Up to the last line, where the task is accepted or handed in.
    void talkToTheEnd(std::uint32_t npc, std::uint32_t task) {
        talkWith(npc, {task});
        // No answer and step 0 make this the last line, so the next button accepts or hands in
        // instead of going on.
        model.getNpcDialog_Interact() = {npc, "done", 1, 0, "", task, 0};
        fire(EventType_InteractNpc);
    }
    // Speaks for the keeper 4110 about task 300 only. A step other than 0 is what the client sends
    // back when it asks for the next line.
    void hear(const std::string& line, const std::string& answer, int step) {
        model.getNpcDialog_Interact() = {4110, line, 1, 0, answer, 300, std::uint8_t(step)};
        fire(EventType_InteractNpc);
    }
};

// Keeps the building of the latest track event, or 0 while none has come.
struct Tracks : EventHandler {
    Tracks() { registerEvent(EventType_Track); }
    void onEventFired(EventType, IPair* payload) override { building = payload->getInt("id"); }
    int building = 0;
};

}  // namespace

TEST_F(panels_travel, OneTapOnTheTrackerLeadsToTheTaskAndItsFight) {
    model.getUsableTasks() = {300};
    TaskPanel::create(current());
    EXPECT_TRUE(find("幽谷除妖"));
    Tracks tracks;
    tap(at("task/taskPanel.png"));
    EXPECT_EQ(tracks.building, 9);
    EXPECT_EQ(model.getContactNpcID(), 4110);

    // The talk begins by itself.
    enterScene();
    sent();
    talkWith(4110, {123, 300});
    // Numbers go out with the lowest byte first: 0e10 is 0x100e = 4110 and 2c01 is 0x012c = 300.
    // Of the two tasks offered, the one the tracker led to is opened.
    EXPECT_EQ(sent(), "81:0e100000012c01000001 ");
    hear("first", "tell me", 2);
    press("继     续");
    EXPECT_TRUE(find("tell me"));
    // The first press only turns the line into the player's own answer. The second asks for more,
    // and its last byte is the 2 that came with the line.
    EXPECT_EQ(sent(), "");
    press("继     续");
    EXPECT_EQ(sent(), "81:0e100000012c01000002 ");
    hear("last", "", 0);
    press("接     受");
    EXPECT_EQ(sent(), "84:2c01000000000000000000 ");
    // It begins with the monster next door.
    fire(EventType_PlayerAbandonTask);
    // 9213 is 0x1392 = 5010. The attack goes out with this event, not with the press that accepts.
    EXPECT_EQ(sent(), "155:92130000 ");
    pass(0.5f);
    EXPECT_FALSE(find("last"));
}

TEST_F(panels_travel, ATalkGoesOnAsFastAsItsLinesCome) {
    ui->enterScene(SceneType_Home);  // where an indicator covers the screen
    model.getUsableTasks() = {300};
    talkWith(4110, {300});
    pass(0.5f);
    int lines = 0;
    // The counter gives the first request a line with an answer and step 2, and each later one the
    // last line.
    const auto answer = [&](int) { lines++ ? hear("last", "", 0) : hear("first", "tell me", 2); };
    // It begins, his answer, the next line, and he accepts; two taps meet an indicator.
    EXPECT_EQ(tapFast(at("buildDlg/accept.png"), 6, answer), (std::vector{81, 81, 84}));
}

TEST_F(panels_travel, AStripThatLeavesHoldsUpNobodyWhoTapsElsewhere) {
    auto* menu = autoreleased(new Panel(current(), 96, -130));
    menu->setContentSize(Stage::get().getSize());
    int pressed = 0;
    put(menu, "map")->onBegan = [&] { ++pressed; };
    auto* strip = BuildPanel::create(current(), 9);
    pass(0.5f);
    strip->RemoveSelf();
    // Five taps over one second, beginning while the strip is still sliding out. Each has to reach
    // the menu below it.
    for (int i = 0; i < 5; ++i, pass(0.2f)) quickTap({500, 400});
    EXPECT_EQ(pressed, 5);
}

TEST_F(panels_travel, OnlyATaskThatIsOneFightBeginsWithIt) {
    const GameFiles folder;
    files::setPackageDirectory(buildFolder() + "/package/");
    // The two rows differ only in the order of the step: 204 has the monster in second place and
    // 205 in first. Only the former may lead to an attack.
    folder.write("config/ClientTaskConf.xml", "<t><t id='204' step='0,5010'/><t id='205' step='5010,0'/></t>");
    for (auto [task, attack] : {std::pair(204u, "155:92130000 "), {205u, ""}}) {
        enterScene();
        model.getUsableTasks() = {task};
        talkWith(4110, {task});
        model.getNpcDialog_Interact() = {4110, "last", 1, 0, "", task, 0};
        fire(EventType_InteractNpc);
        press("接     受");
        // Drops the talk and the acceptance, so that the check below sees only what the event
        // causes.
        sent();
        fire(EventType_PlayerAbandonTask);
        EXPECT_EQ(sent(), attack) << task;
    }
}

TEST_F(panels_travel, LongLineEndsBeforeTheButtonBesideIt) {
    const std::string line = "客栈老板娘红袖消息最灵通，先去和她打声招呼，再到衙门里问问铁捕头昨夜出了什么事。";
    talkWith(4110, {300});
    hear(line, "", 1);
    const Node *text = find(line), *button = find("buildDlg/go_on.png");
    ASSERT_TRUE(text && button);
    // The text must end at or before the left edge of the button, or the two would overlap.
    EXPECT_LE(text->getWorldBox().right(), button->getWorldBox().x);
}

TEST_F(panels_travel, HandingInPicksTheAwardThatFitsAndTheTrackerKnowsWhereTo) {
    model.getTasks() = {{.taskType = 4, .taskId = 7001}, {.taskType = 1, .taskId = 300}};
    TaskPanel::create(current());
    tap(at("task/taskPanel.png"));
    // Task 300 is under way, so the tracker leads to its monster although 7001 stands first in the
    // list. Once it is completed the same tap leads to the keeper, 4110.
    EXPECT_EQ(model.getContactNpcID(), 5010);
    model.getTasks().back().isCompleted = 1;
    enterScene();
    TaskPanel::create(current());
    tap(at("task/taskPanel.png"));
    EXPECT_EQ(model.getContactNpcID(), 4110);

    model.getTasks().front().isCompleted = 1;
    // Forgets the task the tracker chose, so that it has no say in the next talk.
    model.getContactTaskID() = 0;
    enterScene();
    sent();
    talkToTheEnd(4132, 7001);
    press("完     成");
    // 591b is 0x1b59 = 7001. The 01 after the four bytes of the id means handing in; accepting
    // sends 00 there.
    EXPECT_EQ(sent(), "84:591b0000010e0000000100 ");
}

TEST_F(panels_travel, TheThirdVocationIsHandedItsOwnMask) {
    // As many awards as a task can have, and only the last one fits.
    const GameFiles folder;
    files::setPackageDirectory(buildFolder() + "/package/");
    std::string awards;
    // Seven times the award 1601 and then 1602 once, three numbers each, make eight awards. The
    // request must name the last: 4206 is 0x0642 = 1602, after cc for task 204.
    for (int i = 0; i < 7; ++i) awards += "1601,1,1,";
    folder.write("config/ClientTaskConf.xml", "<t><t id='204' awardTools='" + awards + "1602,1,1'/></t>");
    model.getFighters() = {{5, {.id = 5, .level = 10}}};
    model.getTasks() = {{.taskType = 1, .taskId = 204, .isCompleted = 1}};
    talkToTheEnd(4110, 204);
    press("完     成");
    EXPECT_EQ(sent(), "84:cc00000001420600000100 ");
}

TEST_F(panels_travel, BuildingOffersTheFinishedTaskFirstAndSkipsTheClosedMarket) {
    model.getCity().npcs[5324] = {9, 4, 0};
    // With this set the strip leaves out the trader 5324, though he is among the people of the
    // building.
    model.getLoginVars().trade = 1;
    model.getTasks() = {{.taskType = 5, .taskId = 7002, .isCompleted = 1}};
    model.getUsableTasks() = {300};
    auto* panel = BuildPanel::create(current(), 9);
    EXPECT_FALSE(find("行商金满堂"));
    EXPECT_TRUE(finds({"task/taskMark1.png", "task/taskMark2.png"}));
    tap(at("buildDlg/done.png"));
    // 2410 is 0x1024 = 4132, the clerk, whose task is finished; the keeper with her new task has
    // to wait.
    EXPECT_EQ(sent(), "80:24100000 ");
    EXPECT_EQ(model.getContactTaskID(), 7002);
    panel->RemoveSelf();
    // Removing a strip that is already leaving must do no harm, and its buttons no longer send
    // anything while it slides out.
    panel->RemoveSelf();
    tap(at("buildDlg/done.png"));
    EXPECT_EQ(sent(), "");
    pass(0.5f);
    EXPECT_FALSE(find("青云客栈"));
    model.getLoginVars().trade = 0;
}

TEST_F(panels_travel, DoubleTapStartsOneHookWhichShowsAtOnce) {
    model.getUsableTasks().clear();
    talkWith(5010);
    const Point button = at("buildDlg/btn_guaji.png");
    ASSERT_GT(button.x, 0);
    tap(button);
    tap(button);
    // The second tap adds nothing: 157 with the monster 5010 appears once.
    EXPECT_EQ(sent(), "157:92130000 175: 74: ");
    EXPECT_TRUE(model.getIsHooking());
    // How often it can be sped up stands in the first report.
    EXPECT_TRUE(finds({"00:00:00", "剩余次数:0", "即使下线也可以获得经验 !"}));
    model.getUser().gold = 10;
    press("加速一小时");
    // Until a report has come the count left is 0, so the press is refused with a notice and
    // nothing goes to the server. The report below allows 3, and the same press then sends 159.
    EXPECT_TRUE(notices("今日挂机加速次数已满 !"));
    pass(6);
    EXPECT_GT(find("copy/hpMask.jpg")->getWorldBox().width, 0) << "both lose health";

    receive(replies::hook({.npcId = 5010, .time = 600, .max = 3}));
    EXPECT_TRUE(find("剩余次数:3"));
    press("加速一小时");
    EXPECT_EQ(sent(), "159: ");
}

TEST_F(panels_travel, TaskWithoutARowIsAcceptedAndLeadsNowhere) {
    model.getUsableTasks() = {999};
    model.getCurrentTaskId() = 999;
    TaskPanel::create(current());
    tap(at("task/taskPanel.png"));
    EXPECT_EQ(sent(), "");
    talkToTheEnd(4110, 999);
    press("接     受");
    // e703 is 0x03e7 = 999. The talk needs no row in the configuration, only the tracker does.
    EXPECT_EQ(sent(), "84:e703000000000000000000 ");
}

TEST_F(panels_travel, WithoutTasksTheOfficesDecide) {
    TaskPanel::create(current());
    EXPECT_EQ(sent(), "87:00000000000000 ");
    model.getDailyData().cycTaskMax4 = model.getDailyData().cycTaskMax5 = 5;
    DailyTask& office = model.getDailyTask();
    office = {.cyc = 0, .finishCount = 5};
    fire(EventType_DailyTask);
    // The first office has 5 of 5 done, so the panel asks for the next, number 1. With 4 of 5 done
    // there its task is offered, and when that too is full only the idle fight remains.
    EXPECT_EQ(sent(), "87:01000000000000 ");
    office = {.cyc = 1, .finishCount = 4};
    fire(EventType_DailyTask);
    EXPECT_TRUE(find("衙门任务"));
    // Cleared so that the panel has to choose again.
    model.getCurrentTaskId() = 0;
    office.finishCount = 5;
    fire(EventType_DailyTask);
    EXPECT_EQ(model.getCurrentTaskId(), SpecialTask_Hook);
    EXPECT_TRUE(find("task/guajitishi.png"));
}

TEST_F(panels_travel, SectMastersTakeTheirOwnDisciplesOnly) {
    model.getCity().npcs[4146] = {9, 4, 0};
    model.getCurrentTaskId() = SpecialTask_Sect;
    // The master 4146 serves camp 1 only. Neither a player without a sect, camp 0, nor one of camp
    // 2 may cause a request.
    for (auto [camp, requests] : {std::pair(0, ""), {1, "87:00000000000000 "}, {2, ""}}) {
        model.getUser().country = std::uint8_t(camp);
        talkWith(4146);
        tap(at("buildDlg/shimenrenwu.png"));
        EXPECT_EQ(sent(), requests) << camp;
        enterScene();
    }
}
