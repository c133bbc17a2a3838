/*
 * Checks the tower dialog: what it shows for a floor, when it refuses a quick challenge or a
 * ticket, and what it sends otherwise. The tests open it, feed it states as the server would, and
 * press its buttons.
 */
#include "logic/records/Tower.h"
#include "UI/common/kit/ItemCell.h"
#include "UI/common/widgets/FightingPlayer.h"
#include "UI/tower/ClimbTowerDlg.h"
#include "core/TimeUtil.h"
#include "devserver/replies/Modes.h"
#include "logic/records/Activity.h"
#include "tests/panels/PanelTest.h"

class arena_tower : public PanelTest {
protected:
    void openTower(const ClimbTowerData& state) {
        ClimbTowerDlg::create(current(), false);
        // The dialog has to exist before this reply, which fills it.
        receive(replies::tower(5, state));
        EXPECT_EQ(sent(), "189:05 ");
    }
};

TEST_F(arena_tower, TowerStateThatComesAgainReplacesTheFloor) {
    const ClimbTowerData state{.floor = 101, .players = {{1, {.name = "Bob", .battleId = 70000, .headId = 1}}}};
    openTower(state);
    const size_t nodes = all<Node>().size();
    receive(replies::tower(5, state));
    EXPECT_EQ(all<Node>().size(), nodes);
    tap(at("climbTower/play.png"));
    // The floor 101 is 0x65 and the battle 70000 is 0x11170, both written lowest byte first after
    // the 03.
    EXPECT_EQ(sent(), "189:03650070110100 ");

    // A floor that the table lacks.
    receive(replies::tower(5, {.floor = 60000, .awardCount = 9}));
    // A floor without a table entry counts as the end of the tower, with neither rewards nor
    // opponents drawn.
    EXPECT_TRUE(finds({"已通关", "领取奖励(0/3)"}));
    EXPECT_TRUE(all<ItemCell>().empty() && all<FightingPlayer>().empty());
}

TEST_F(arena_tower, QuickChallengeHasItsLimits) {
    struct Case {
        std::uint16_t floor;
        std::uint8_t tickets, used;
        bool card;
        const char* refusal;
    };
    // The cases sit on the edges of the limits: 4 and 5 used without the card, 49 and 50 with it,
    // floors 100 and 101.
    for (const Case& one : {Case{101, 0, 0, false, "净魔符耗尽，无法继续战斗，每天0:00将会恢复5个净魔符"},
                            {101, 1, 5, false, "开通光阴仙阵额外使用万魔深渊快速挑战45次"},
                            {101, 1, 50, true, "今日万魔深渊快速挑战次数已经用尽"},
                            {100, 1, 4, false, "快速挑战在通关100层后开启"},
                            {101, 1, 49, true, nullptr}}) {
        enterScene();
        const auto now = std::uint32_t(TimeUtil::sharedTimeUtil()->getRawServerTime());
        model.getYueKa98Info() = {one.card ? now + 999 : 0, 0, one.used};
        openTower({.floor = one.floor, .ticketCount = one.tickets});
        // The tick turns the button into 快速挑战; without it the next press would find no such text.
        tap(at("copy/gou.png"));
        press("快速挑战");
        if (!one.refusal) press("快速挑战");
        EXPECT_TRUE(notices(one.refusal ? one.refusal : "点击过于频繁")) << one.refusal;
        // 07 is followed by the floor in four bytes, and two presses make one request.
        EXPECT_EQ(sent(), one.refusal ? "" : "189:0765000000 ");
    }
    // The dialog that takes its place keeps the choice.
    receive(replies::towerFought());
    receive(replies::tower(5, {.floor = 102}));
    EXPECT_EQ(all<ClimbTowerDlg>().size(), 1u);
    EXPECT_TRUE(find("快速挑战"));
}

TEST_F(arena_tower, TicketsAreLimitedByDayAndStock) {
    // Tried one limit at a time: 5 bought today, then 30 in stock, then 29 and 4, which is one
    // below both and leads to a purchase.
    openTower({.ticketCount = 29, .buyCount = 5});
    tap(at("common/add.png"));
    EXPECT_TRUE(notices("今日可购买数量已经达到上限"));
    receive(replies::towerTickets({.ticketCount = 30, .buyCount = 4}));
    EXPECT_TRUE(find("30"));
    tap(at("common/add.png"));
    EXPECT_TRUE(notices("当前净魔符数量已达到上限,无法继续购买"));
    receive(replies::towerTickets({.ticketCount = 29, .buyCount = 4}));
    tap(at("common/add.png"));
    pass(0.1f);
    press("确 定");
    EXPECT_EQ(sent(), "189:0601 ");
}
