/*
 * Plays through the dialogs of the clan's land: the dealer, the player's own stones, those of
 * other members and the reward. State comes either straight from the model with an event or as a
 * server message through hear(), and the tests then tap and compare the requests. Several cases
 * change the state while a question is open, because the answer to it must suit what is true by
 * then. Dialogs that may vanish are held by WeakPtr, which turns empty with them.
 */
#include "UI/clan/land/ClanDealerDlg.h"
#include "UI/clan/land/ClanMatesDlg.h"
#include "UI/clan/land/ClanOtherStoneDlg.h"
#include "UI/clan/land/ClanStoneDlg.h"
#include "UI/clan/land/ClanTTRewardDlg.h"
#include "devserver/replies/Fields.h"
#include "devserver/replies/Reply.h"
#include "logic/records/CountdownId.h"
#include "tests/clan/ClanTest.h"

using replies::extended, replies::fields;

namespace {
struct clan_land : ClanTest {
    void settle() {
        pass(0.1f);
        sent();
    }
    // Each with its seconds to go. The next costs 50 gold from VIP 4 on, and ripening 5.
    void ownStones(const std::vector<int>& seconds) {
        // The number of stones must match the entries that follow it.
        Buffer body = fields(u32(0), u16(3), u16(50), u16(4), u16(seconds.size()));
        for (int left : seconds) pushFields(body, u32(left), u16(0), u16(5));
        hear(extended(4, 1, body));
    }
};
}  // namespace

TEST_F(clan_land, NewGoodsAreShownWholeAndBoughtByTheirPlace) {
    model.getUserBuffList()[Countdown_Merchant] = 900;
    auto& goods = model.getClanDealer().saleItems;
    goods = {{0, {502, 10, 5, 0}}, {1, {502, 10, 5, 0}}};
    ClanDealerDlg::create(current());
    settle();
    EXPECT_FALSE(find("购 买"));

    // The price of 5001 is one more than the 5000 the player has, so the first attempt ends in a
    // prompt and sends nothing. Place 6 is filled too but not shown.
    goods[2] = {503, 5001, 5, 1};
    goods[6] = {504, 1, 1, 1};
    fire(EventType_LandDealerAppear);
    EXPECT_TRUE(finds({"太乙精金", "5001帮贡"}));
    EXPECT_FALSE(find("1帮贡"));
    choose("购 买");
    choose("确 定");
    EXPECT_EQ(sent(), "");
    ++model.getClanSelfInfo().proffer;
    for (int tap = 0; tap < 2; ++tap) choose("购 买");
    // The request names place 2 and the amount 1, not item 503.
    EXPECT_EQ(sent(), "254:0300020201000000 ") << "bought twice by a double tap";
}

TEST_F(clan_land, TheDealerLeavesAlsoUnderHisOwnPrompt) {
    model.getUserBuffList()[Countdown_Merchant] = 900;
    model.getClanDealer().saleItems = {{0, {502, 9000, 5, 5}}};
    const WeakPtr<Node> dialog = ClanDealerDlg::create(current());
    settle();
    choose("购 买");
    // Without the countdown the dealer is gone, but his prompt is still open; the dialog must have
    // gone too once it is confirmed.
    model.getUserBuffList().clear();
    fire(EventType_UserBuffUpdate);
    choose("确 定");
    EXPECT_FALSE(dialog);
}

TEST_F(clan_land, OnlyRipeStonesOfTheFirstThreeAreHarvested) {
    ClanStoneDlg::create(current());
    settle();
    ownStones({0, 600, 0, 0, 0});
    choose("一键参悟");
    // The last two bytes are the place. Stone 1 still needs 600 seconds, and stones 3 and 4 are
    // ripe but beyond the first three.
    EXPECT_EQ(sent(), "254:04000300000000000000000000 254:04000300000000000000000200 ");
    choose("clanLand/stoneI2.png");
    EXPECT_FALSE(find("确 定"));
}

TEST_F(clan_land, UnlockingNeedsTheVipLevelAndAQuestionOutlivesItsDialog) {
    ClanStoneDlg* dialog = ClanStoneDlg::create(current());
    settle();
    ownStones({600});
    for (auto [vip, request] : {std::pair{3u, ""}, {4u, "254:040004 "}}) {
        model.getUser().vipLevel = vip;
        choose("clanLand/stonelock2.png");
        ++model.getClanStone().up_level_money;  // another price comes under the question
        choose("确 定");
        EXPECT_EQ(sent(), request);
    }
    choose("clanLand/stoneI2.png");
    // The question must not lean on its dialog: it is confirmed after the dialog was closed and
    // still sends the ripening of stone 0.
    dialog->close();
    pass(0.1f);
    choose("确 定");
    EXPECT_EQ(sent(), "254:0400050000 ");
}

TEST_F(clan_land, AMembersStonesBearHisShownNameAndOnlyRipeOnesAreTaken) {
    ClanOtherStoneDlg::create(current(), 30002);
    EXPECT_EQ(sent(), "254:0400023275000000000000 ");
    // The two bytes after Bob are shown as S36. The first stone has 600 seconds to go and the
    // second none, so of the three taps only the one on place 1 sends anything.
    hear(extended(4, 2, fields(u64(30002), std::string("Bob\x05\x02"), u16(2), u32(600), u16(7), u32(0), u16(8))));
    EXPECT_TRUE(find("Bob.S36的龙魂石"));
    for (const char* stone : {"还可以收获7次", "clanLand/stonelock2.png", "还可以收获8次"}) choose(stone);
    EXPECT_EQ(sent(), "254:04000332750000000000000100 ");
}

TEST_F(clan_land, ThePlayersOwnRowDoesNotTakeTheSelection) {
    ClanMatesDlg::create(current());
    hear(replies::clanMates({{.uId = 30002, .name = "甲"}, {.uId = model.ownPlayerId(), .name = "我"}}));
    for (const char* thing : {"甲", "我", "偷 师"}) choose(thing);
    // 3275 is 30002 with its low byte first: the first row stayed chosen.
    EXPECT_EQ(sent(), "254:0400023275000000000000 ");
}

TEST_F(clan_land, ARewardWithoutAwardsIsClaimedAllTheSame) {
    const WeakPtr<Node> dialog = ClanTTRewardDlg::create(current());
    settle();
    choose("领取奖励");
    EXPECT_EQ(sent(), "254:050006 ");
    EXPECT_FALSE(dialog);
}
