/*
 * Follows the ranking dialog through its tabs and pages while lists arrive late, empty or for
 * another tab. Page buttons work only on a list that has come, and a new tab shows its own
 * headings before its rows.
 */
#include "devserver/replies/Rank.h"
#include "UI/rank/RanklistMainDlg.h"
#include "core/Openers.h"
#include "tests/panels/PanelTest.h"

using tournament_rank = PanelTest;

TEST_F(tournament_rank, PagesTurnOnlyOnceTheListHasCome) {
    // Rows left from earlier must not be shown, so the page count stays 0/0 until the reply.
    model.getRanklist().assign(20, {.raw_name = "Old"});
    openers::ranklistMainDlg(current(), 4);
    pass(0.5f);
    EXPECT_EQ(sent(), "218:0300000000 ");
    press("末 页");
    EXPECT_TRUE(finds({"0/0", "帮主"}));

    // Nine rows fill two pages of eight, so the second shows a single row.
    receive(replies::rankList(3, 0, std::vector<CTRanklistInfo>(9, {.raw_name = "Bob"})));
    press("下 页");
    EXPECT_TRUE(finds({"2/2", "9"}));
    EXPECT_EQ(count("Bob"), 1);

    // The second press on the open tab sends nothing.
    for (int twice = 0; twice < 2; ++twice) press("等级榜");
    EXPECT_EQ(sent(), "218:0000000000 ");
    press("首 页");
    EXPECT_TRUE(finds({"2/2", "玩家"}));
    EXPECT_EQ(count("Bob"), 0);
    receive(replies::rankList(0, 0, {}));
    EXPECT_TRUE(finds({"0/0", "我的排行:0"}));

    press("荣誉榜");
    press("斗剑榜");
    receive(replies::rankList(2, 0, {{"Honour"}}));
    EXPECT_TRUE(find("Honour")) << "until the answer for this tab";
}

TEST_F(tournament_rank, ANamesakeOfAnotherServerIsNotThePlayer) {
    model.getUser().name = "Bob";
    model.getLoginVars().sid = 36;
    RanklistMainDlg::create(current(), RanklistMainDlg::DuelTab);
    // Bytes after the name tell the server: 5 is shown as S5, and only the pair 5, 2 matches the
    // player's own server 36. A bare name does not match either.
    receive(replies::rankList(1, 0, {{"Bob\x05"}, {"Bob"}, {"Bob\x05\x02"}}));
    EXPECT_TRUE(find("我的排行:3"));
    EXPECT_TRUE(find("Bob.S5"));
}
