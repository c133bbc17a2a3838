/*
 * Plays the tower, camp war and boss dialogs against made-up replies and compares texts, node
 * counts and the bytes they send. Each dialog is opened first and fed afterwards, since its state
 * comes by message or event. Several tests repeat a message or an event on purpose: a dialog has
 * to replace what it shows, keep the player's choice or open question, and end just once.
 */
#include "devserver/replies/Modes.h"
#include "UI/boss/AttackBossDlg.h"
#include "UI/boss/BossStatusPanel.h"
#include "UI/campwar/CTWarDlg.h"
#include "UI/common/kit/ItemCell.h"
#include "UI/common/widgets/FightingPlayer.h"
#include "UI/tower/ClimbTowerDlg.h"
#include "core/TimeUtil.h"
#include "logic/records/Modes.h"
#include "tests/panels/PanelTest.h"

// The tower challenge, the camp war and the world boss.
class arena_modes : public PanelTest {
protected:
    // Leaves the dialog filled and sent() emptied, so that a test's next check sees its own
    // requests alone.
    void openTower(const ClimbTowerData& state) {
        ClimbTowerDlg::create(current(), false);
        receive(replies::tower(5, state));
        EXPECT_EQ(sent(), "189:05 ");
    }
};

TEST_F(arena_modes, TowerStateThatComesAgainReplacesTheFloor) {
    const ClimbTowerData state{.floor = 101, .players = {{1, {.name = "Bob", .battleId = 70000, .headId = 1}}}};
    // A second copy of the state must leave as many nodes as the first; more would mean that the
    // old floor stayed beneath the new one.
    openTower(state);
    const size_t nodes = all<Node>().size();
    receive(replies::tower(5, state));
    EXPECT_EQ(all<Node>().size(), nodes);
    tap(at("climbTower/play.png"));
    // After 03 come the floor in two bytes, 101 as 6500, and the battle in four, 70000 as
    // 70110100, lowest byte first.
    EXPECT_EQ(sent(), "189:03650070110100 ");

    // A floor that the table lacks.
    receive(replies::tower(5, {.floor = 60000, .awardCount = 9}));
    // An awardCount of 9 is beyond the three awards and must still read 0/3.
    EXPECT_TRUE(find("已通关") && find("领取奖励(0/3)"));
    EXPECT_TRUE(all<ItemCell>().empty() && all<FightingPlayer>().empty());
}

TEST_F(arena_modes, QuickChallengeHasItsLimits) {
    struct Case {
        std::uint16_t floor;
        std::uint8_t tickets, used;
        bool card;
        const char* refusal;
    };
    // Each refused case breaks one limit alone. Five challenges are free and the card adds 45, so
    // 5 without it and 50 with it are refused, while 49 with it passes. Floor 101 means that 100
    // is passed.
    for (const Case& one : {Case{101, 0, 0, false, "净魔符耗尽，无法继续战斗，每天0:00将会恢复5个净魔符"},
                            {101, 1, 5, false, "开通光阴仙阵额外使用万魔深渊快速挑战45次"},
                            {101, 1, 50, true, "今日万魔深渊快速挑战次数已经用尽"},
                            {100, 1, 4, false, "快速挑战在通关100层后开启"},
                            {101, 1, 49, true, nullptr}}) {
        enterScene();
        const auto now = std::uint32_t(TimeUtil::sharedTimeUtil()->getRawServerTime());
        // The card counts as held while its end lies ahead of the server's time; 0 stands for no
        // card.
        model.getYueKa98Info() = {one.card ? now + 999 : 0, 0, one.used};
        openTower({.floor = one.floor, .ticketCount = one.tickets});
        tap(at("copy/gou.png"));
        press("快速挑战");
        // A second press right after the first must give the notice about haste and no second
        // request.
        if (!one.refusal) press("快速挑战");
        EXPECT_TRUE(notices(one.refusal ? one.refusal : "点击过于频繁")) << one.refusal;
        EXPECT_EQ(sent(), one.refusal ? "" : "189:0765000000 ");
    }
    // The dialog that takes its place keeps the choice.
    receive(replies::towerFought());
    receive(replies::tower(5, {.floor = 102}));
    EXPECT_EQ(all<ClimbTowerDlg>().size(), 1u);
    EXPECT_TRUE(find("快速挑战"));
}

TEST_F(arena_modes, TicketsAreLimitedByDayAndStock) {
    // 29 tickets leave room in stock, so the five purchases of the day are what refuses; the next
    // state turns this round with 30 and 4.
    openTower({.ticketCount = 29, .buyCount = 5});
    tap(at("common/add.png"));
    EXPECT_TRUE(notices("今日可购买数量已经达到上限"));
    receive(replies::towerTickets({.ticketCount = 30, .buyCount = 4}));
    tap(at("common/add.png"));
    EXPECT_TRUE(notices("当前净魔符数量已达到上限,无法继续购买"));
    receive(replies::towerTickets({.ticketCount = 29, .buyCount = 4}));
    tap(at("common/add.png"));
    pass(0.1f);
    press("确 定");
    EXPECT_EQ(sent(), "189:0601 ");
}

TEST_F(arena_modes, CampWarShowsZerosBeforeAnyMessageAndLeavesAcrossARebuild) {
    CTWarDlg::create(current());
    pass(0.1f);
    EXPECT_TRUE(find("积分:0") && find("获得荣誉:0") && find("战绩:0胜0负  当前连胜:0"));
    EXPECT_FALSE(find("ctwar/lead.png"));
    press("报名参战");
    EXPECT_EQ(sent(), "144:00 ");

    // Not in the player's own camp, which is the first.
    const CTInforStruct war{.kPoint = 1, .msName = "Bob", .msFreak = 9, .kData = {{.usersData = {{.name = "我"}}}}};
    receive(replies::campWar(war));
    pass(1);
    EXPECT_TRUE(find("ctwar/streak7.png"));
    EXPECT_GT(at("ctwar/lead.png").x, Stage::get().getSize().width / 2);
    press("退  出");
    // A new state arrives between the question and its answer, and the answer has to reach the
    // server all the same.
    receive(replies::campWar(war));
    pass(1);
    press("确认");
    EXPECT_EQ(sent(), "144:01 ");
    receive(replies::campWarAnswer(1));
    pass(1);
    EXPECT_TRUE(find("报名参战"));
}

TEST_F(arena_modes, AttackEndsOnceWhetherTheBattleComesOrNot) {
    struct Map : Ref, AttackBossDlgDelegate {
        void onAttackBossDlgEnded() override {
            ++ended;
            // Ending an attack fires the very event that ends one, which would count twice if the
            // dialog were still listening.
            EventManager::sharedEventManager()->fire(EventType_Battle);
        }
        int ended = 0;
    } map;
    model.getBossRoom().small_boss_id = 0x11;
    model.getBossRoom().big_boss_id = 0x22;
    AttackBossDlg::create(current(), 1, &map);
    // With no battle coming, the dialog ends by itself between 3.3 and 3.7 seconds.
    pass(3.3f);
    EXPECT_EQ(map.ended, 0);
    pass(0.4f);
    EXPECT_EQ(map.ended, 1);
    AttackBossDlg::create(current(), 2, &map);
    fire(EventType_Battle);
    EXPECT_TRUE(all<AttackBossDlg>().empty());
    // Longer than that wait, so a timer left over from the dialog that the event ended would show
    // as a third ending.
    pass(4);
    EXPECT_EQ(map.ended, 2);
    EXPECT_EQ(sent(), "155:11000000 155:22000000 ");
}

TEST_F(arena_modes, BossBarShowsWholePercentsAndStaysInItsPanel) {
    Node* panel = BossStatusPanel::create(current());
    DailyData& day = model.getDailyData();
    constexpr int hidden = -1;
    // Columns are souls, health, full health and expected width. 5 of 10 would fill half the bar,
    // but 9 souls hide the panel, as does a health of 0.
    for (auto [souls, health, full, width] : std::vector<std::array<int, 4>>{
             {10, 999, 1000, 237}, {10, 5000, 1000, 240}, {10, 5, 0, 0}, {9, 5, 10, hidden}, {10, 0, 10, hidden}}) {
        day.bossLeftSoul6 = souls, day.bossCurHp6 = health, day.bossHp6 = full;
        fire(EventType_WorldBossScene);
        pass(0.6f);
        EXPECT_EQ(panel->isVisible() ? all<ColourLayer>(panel).back()->getContentSize().width : hidden, width)
            << health;
    }
}
