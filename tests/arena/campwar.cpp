/*
 * Plays one visit to the camp war dialog, from signing up to leaving, by pressing its buttons,
 * feeding it replies and comparing the requests it sends.
 */
#include "logic/records/CampWar.h"
#include "UI/campwar/CTWarDlg.h"
#include "devserver/replies/Modes.h"
#include "tests/panels/PanelTest.h"

using arena_campwar = PanelTest;

TEST_F(arena_campwar, CampWarShowsZerosBeforeAnyMessageAndLeavesAcrossARebuild) {
    user.name = "我";
    CTWarDlg::create(current());
    pass(0.1f);
    EXPECT_TRUE(finds({"积分:0", "获得荣誉:0", "战绩:0胜0负  当前连胜:0"}));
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
    // The same state comes while the question about leaving is open; its 确认 must survive and still
    // send 144:01.
    receive(replies::campWar(war));
    pass(1);
    press("确认");
    EXPECT_EQ(sent(), "144:01 ");
    receive(replies::campWarAnswer(1));
    pass(1);
    EXPECT_TRUE(find("报名参战"));
}
