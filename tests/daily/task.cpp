/*
 * Checks the task book, the two task offices, Sect and Yamen, and the choice of idle charms, along
 * with the rules behind them. The tests write tasks, items, buffs and money into the model or
 * receive an office's offer, then press buttons and compare the requests and texts that follow.
 * Some call a rule directly, without a dialog. Numbers in the requests stand in hexadecimal with
 * the low byte first.
 */
#include "logic/records/Task.h"
#include "UI/idle/AutoFightChoiceDlg.h"
#include "UI/task/TaskDlg.h"
#include "UI/task/TaskOfficeDlg.h"
#include "devserver/replies/Tasks.h"
#include "logic/records/Daily.h"
#include "logic/records/Idle.h"
#include "logic/records/Pack.h"
#include "logic/rules/TaskOffice.h"
#include "tests/panels/PanelTest.h"

namespace {

using TaskOffice::Sect, TaskOffice::Yamen;

Task accepted(std::uint32_t id, int type, bool completed = false) {
    return {.taskType = std::uint8_t(type), .taskId = id, .isCompleted = completed};
}

struct daily_task : PanelTest {
    void openOffice(int office) {
        // Both offices get a limit of five tasks a day before the dialog opens; the test of the
        // daily limit counts on this number.
        model.getDailyData().cycTaskMax4 = model.getDailyData().cycTaskMax5 = 5;
        TaskOfficeDlg::create(current(), office);
        pass(1);
    }
    // The reply takes the finished tasks before the used refreshes, the other way round than the
    // parameters here. The one task lies in slot 0.
    static void offer(int office, DTaskNode first, int refreshesUsed = 0, int finished = 0) {
        receive(replies::dailyTasks(
            {std::uint8_t(office), 0, std::uint8_t(finished), std::uint8_t(refreshesUsed), {{0, first}}}));
    }
    Node* openCharms() {
        Node* dialog = AutoFightChoiceDlg::create(current());
        pass(0.1f);
        return dialog;
    }
};

}  // namespace

TEST_F(daily_task, TheBookListsByKindThenByType) {
    using enum TaskTitleKind;
    using Rows = std::vector<TaskTitle>;
    setLevel(130);
    model.getTasks() = {accepted(7021, 5), accepted(8, 7), accepted(7011, 4), accepted(9, 7, true)};
    model.getUsableTasks() = {7003, 99999, 7001};
    // Completed tasks come first, then those under way, then the offered ones. Among those under
    // way, 7011 of type 4 precedes 7021 of type 5. Task 8 and the unknown 99999 get no row.
    const Rows daily{{9, Completed}, {7011, UnderWay}, {7021, UnderWay}, {7001, Offered}, {7003, Offered}};
    Rows expected = daily;
    expected.push_back({7004, Upcoming});
    EXPECT_EQ(task::bookRows(), expected);

    model.getUsableTasks().push_back(7007);
    expected = daily;
    // Task 7007 goes in as the fourth row, ahead of the other offers, and once it is offered the
    // upcoming 7004 is no longer listed.
    expected.insert(expected.begin() + 3, {7007, Offered});
    EXPECT_EQ(task::bookRows(), expected);
}

TEST_F(daily_task, AnUnknownTaskCanStillBeAbandonedAndANewListSelectsItsFirst) {
    setLevel(138);
    TaskDlg::create(current());
    pass(0.1f);
    EXPECT_FALSE(find("追踪任务"));
    model.getTasks() = {accepted(99999, 2), accepted(7006, 2)};
    fire(EventType_GetTaskList);
    press("雪岭寒踪");
    EXPECT_TRUE(find("去打败玄冰雪魈"));
    // The list is the same, but its arrival moves the choice from 7006 back to the first entry,
    // 99999. That is the task given up below: 99999 is 0x1869f, sent as 9f860100.
    fire(EventType_GetTaskList);
    EXPECT_FALSE(find("去打败玄冰雪魈"));
    press("放弃任务");
    EXPECT_EQ(sent(), "84:9f86010002000000000000 ");
}

TEST_F(daily_task, FollowingLeadsToWhoeverIsNext) {
    // The same task 7006 leads to 5011 while it is under way and to 4132 once it is completed.
    for (auto [task, contact] : {std::pair(accepted(7006, 2), 5011),
                                 {accepted(7007, 2), 5010},
                                 {accepted(7005, 2), 4110},
                                 {accepted(7006, 2, true), 4132}}) {
        model.getTasks() = {task};
        TaskDlg::create(current());
        pass(0.1f);
        // While the player is idling, the button must not lead away, and the book stays open.
        model.getIsHooking() = true;
        press("追踪任务");
        EXPECT_EQ(all<TaskDlg>().size(), 1u);
        model.getIsHooking() = false;
        press("追踪任务");
        EXPECT_EQ(model.getContactNpcID(), contact);
        EXPECT_EQ(model.getContactTaskID(), int(task.taskId));
        EXPECT_TRUE(all<TaskDlg>().empty());
    }
}

TEST_F(daily_task, SectExperienceGrowsByTensUpToLevel100) {
    // Between levels 29 and 30 the value rises about tenfold, from 228 to 2275, while the step
    // from 99 to 100 adds only 315.
    for (auto [level, experience] : {std::pair(29, 228), {30, 2275}, {99, 28210}, {100, 28525}})
        EXPECT_EQ(TaskOffice::sectExperience(level, 1), experience);
}

TEST_F(daily_task, ACardFollowsTaskAndGradeOfItsOwnOffice) {
    openOffice(Yamen);
    EXPECT_FALSE(find("接受任务"));
    // Grades 1 and 3 differ by 400 coins, or 200 a grade. Going on like that, grade 9 would give
    // 2200, but 1600 is expected.
    for (auto [grade, text] : {std::pair(1, "奖励 : 600 银币"), {3, "奖励 : 1000 银币"}, {9, "奖励 : 1600 银币"}}) {
        offer(Yamen, {7021, std::uint8_t(grade)});
        EXPECT_TRUE(find(text)) << text;
    }
    offer(Sect, {7011, 1});
    EXPECT_TRUE(find("缉拿狼妖"));
    // Grade 0 takes the button away, while an unknown task with a grade can still be accepted.
    offer(Yamen, {7022, 0});
    EXPECT_FALSE(find("接受任务"));
    offer(Yamen, {99999, 2});
    EXPECT_TRUE(find("接受任务"));
}

TEST_F(daily_task, TasksUnderWayCountTowardsTheDaysLimit) {
    openOffice(Sect);
    offer(Sect, {7011, 1}, 0, 3);
    // Only 7012 is of this office's type 4; 7021 of type 5 does not count. Three finished and one
    // under way make four of five, so one more may be accepted. With 7013 the five are reached and
    // the next is refused.
    model.getTasks() = {accepted(7012, 4), accepted(7021, 5)};
    press("接受任务");
    EXPECT_EQ(sent(), "84:631b000000000000000000 ");
    model.getTasks().push_back(accepted(7013, 4));
    choose("接受任务");
    EXPECT_TRUE(find("今日可接师门任务已满 !"));
    EXPECT_EQ(sent(), "");
}

TEST_F(daily_task, RefreshesAreFreeThenPaidThenRefused) {
    openOffice(Yamen);
    offer(Yamen, {}, 4);
    press("免费刷新");
    EXPECT_EQ(sent(), "87:01010000000000 ");
    pass(0.6f);
    // With seven refreshes used none is free any more. A paid one costs 5 gold, so 5 is just
    // enough and 4 is refused without a request. The second byte tells them apart: 01 free, 02
    // paid.
    offer(Yamen, {}, 7);
    EXPECT_TRUE(find("今日剩余免费刷新次数 : 0"));
    user.gold = 5;
    press("手动刷新");
    EXPECT_EQ(sent(), "87:01020000000000 ");
    pass(0.6f);
    user.gold = 4;
    choose("手动刷新");
    EXPECT_TRUE(find("您的仙石不足,  请充值"));
    EXPECT_EQ(sent(), "");
}

TEST_F(daily_task, ADoubleTapPaysForOneRefresh) {
    openOffice(Yamen);
    offer(Yamen, {}, 7);
    user.gold = 100;
    for (int i = 0; i < 2; ++i) {
        // The answer arrives between the presses and still must not let a second payment through.
        // After the pause the button works again, so the second round sends one request too.
        pressTooOften(find("手动刷新"), [] { offer(Yamen, {}, 7); });
        EXPECT_EQ(sent(), "87:01020000000000 ");
        pass(0.6f);
    }
}

TEST_F(daily_task, CharmsAreBoughtOnlyWithTheMoneyForAll) {
    openCharms();
    press("初级加速符");
    choose("使 用");
    user.tael = 1200;
    // The count starts at one, so two presses make three, sent as 0300 at the end of the request.
    for (int i = 0; i < 2; ++i) press("common/add.png");
    choose("购 买");
    EXPECT_EQ(sent(), "221:0537000300 ");
    fire(EventType_StoreBuy);
    pass(0.1f);

    press("高级加速符");
    choose("使 用");
    user.gold = 99;
    press("common/max.png");
    choose("购 买");
    EXPECT_TRUE(find("您目前的仙石不足, 无法购买"));
    EXPECT_EQ(sent(), "");
}

TEST_F(daily_task, ACharmIsRefusedInThe99thHourOnly) {
    model.getItems()[56] = {.itemId = 56, .bindingNum = 1};
    // 352800 seconds are exactly 98 hours and still allow a charm. One second more begins the 99th
    // hour, which ends at 356400; from 356401 on it is allowed again.
    for (auto [seconds, isUsed] : {std::pair(352800u, true), {352801, false}, {356401, true}}) {
        enterScene();
        openCharms();
        model.getUserBuffList() = {{6, seconds}};
        press("使 用");
        EXPECT_EQ(sent(), isUsed ? "195:380000000101000000000000 " : "") << seconds;
    }
}

TEST_F(daily_task, TheAnswerToOverwritingOutlivesItsDialog) {
    model.getItems()[56] = {.itemId = 56, .unbindingNum = 1};
    model.getUserBuffList() = {{5, 100}, {24, 100}};
    Node* dialog = openCharms();
    choose("使 用");
    EXPECT_TRUE(find("您当前已使用超值挂机加速, 继续使用将会覆盖效果, 确定吗?"));
    EXPECT_EQ(sent(), "");
    // The question stays when the dialog that asked it is gone, and its answer must still send the
    // request. The byte after the item's id is 00 for this unbound charm, where the bound one
    // above has 01.
    dialog->removeFromParent();
    pass(0.1f);
    press("确 定");
    EXPECT_EQ(sent(), "195:380000000001000000000000 ");
}
