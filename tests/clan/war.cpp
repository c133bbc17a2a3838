/*
 * Drives the war dialogs with the test in the server's place. A test fills the outer and inner
 * records, or hands a reply to the parsers, then fires the event that tells the dialogs, presses
 * what shows a text, and compares sent() with the expected requests. A record has to be changed
 * before its event is fired, since the event is what makes an open dialog look again. Reading
 * sent() also empties it, so each comparison covers only what was sent since the last one.
 */
#include "UI/clan/war/BattleDisplayPage.h"
#include "UI/clan/war/ClanBattleDlg.h"
#include "UI/clan/war/ClanFightingDlg.h"
#include "UI/clan/war/WarRequests.h"
#include "devserver/replies/BattleRecord.h"
#include "devserver/replies/Battles.h"
#include "devserver/replies/Fields.h"
#include "devserver/replies/Reply.h"
#include "logic/GameLogic.h"
#include "logic/records/CountdownId.h"
#include "tests/clan/ClanTest.h"

using replies::plain, replies::fields;

namespace {
struct clan_war : ClanTest {
    // 30001 and 30002 on the first field, two on the fifth, one on a field that does not exist.
    clan_war() {
        outer = {.status = War, .isIn = 1, .isClanIn = 1};
        inner = {.status = Preparing, .dstName = "铁剑门"};
        // The keys count the fields from 0, so 4 is the fifth.
        inner.SignsList = {{0, {{30001, 1, "甲"}, {30002, 0, "乙"}}}, {4, {{3}, {4}}}, {9, {{5}}}};
    }

    // What the dialog asks for while opening is read and dropped here, so that a test sees only
    // the requests of its own presses.
    template <class Screen>
    Screen* open() {
        Screen* dialog = Screen::create(current());
        pass(0.1f);
        sent();
        return dialog;
    }
    void news(int type) { fire(EventType_ClanWarInSideArrived, {{"type", type}}); }

    // Both are bound before the constructor's body runs, which is why it can fill the model
    // through them.
    ClanWarOutFightInfo& outer = model.getClanWarOutFightInfo();
    ClanWarInSideFightInfo& inner = model.getClanWarInSideFightInfo();
    static constexpr std::uint8_t SignUp = 1, War = 2, Preparing = 0;
};
}  // namespace

TEST_F(clan_war, EachRequestHasItsOwnWidth) {
    using namespace clanWar;
    for (auto request : {requestState, requestSignUp, requestWithdraw, requestRoundState, requestStrengthenings,
                         requestLineUp, requestLiveState})
        request();
    requestStrengthen(12);
    // The message's number, then its body in hex, in the order of the calls. The 12 of the last
    // one arrives as 0c, and numbers of four bytes have their lowest byte first.
    EXPECT_EQ(sent(), "89:00 89:0107 89:02000000 90:00000000 90:01000000 90:02 90:05 90:040c ");
}

TEST_F(clan_war, TheTabOffersWhatThePhaseAllows) {
    // The text when the tab opens, the text after the event, and what a press then sends. A member
    // who is in sees the offer to sign up in phase 0, but pressing it sends nothing.
    const struct {
        std::uint8_t status, clanIn, in;
        const char *opened, *told, *request;
    } cases[] = {
        {0, 1, 1, "报名参战", "报名参战", ""},         {1, 0, 0, "报名参战", "报名参战", "89:0107 "},
        {2, 1, 0, "报名参战", "报名参战", "89:0107 "}, {2, 0, 0, "报名结束", "报名结束", ""},
        {2, 0, 1, "报名结束", "进入帮战", ""},         {7, 1, 1, " ", " ", ""},
    };
    for (const auto& one : cases) {
        outer = {.status = one.status, .time = 90000, .isIn = one.in, .isClanIn = one.clanIn};
        ClanDlg* dialog = openTab(ClanDlg::WarTab);
        EXPECT_TRUE(find(one.opened)) << int(one.status);
        fire(EventType_ClanWarOutSideArrived, {{"type", 5}});
        choose(one.told);
        // 90000 seconds are 25 hours, which are not turned into days.
        EXPECT_TRUE(find("25 : 00 : 00"));
        EXPECT_EQ(sent(), one.request);
        dialog->close();
    }
}

TEST_F(clan_war, WhoIsTooLateCannotSignUpOnAnOldPage) {
    outer = {.status = 1};
    openTab(ClanDlg::WarTab);
    // The phase moves on under the open page. The event must renew the button, and the press on it
    // must send nothing.
    outer.status = War;
    fire(EventType_ClanWarOutSideArrived, {{"type", 5}});
    choose("报名结束");
    EXPECT_EQ(sent(), "");

    constexpr const char* condition = "报名人数不足5人的帮派，将没有资格参加帮派战 !";
    EXPECT_FALSE(find(condition));
    outer.status = 0;
    fire(EventType_ClanWarOutSideArrived, {{"type", 5}});
    EXPECT_TRUE(find(condition)) << "the last war is over";
}

TEST_F(clan_war, AMemberGoesToTheEndOfAFieldAndNothingMovesUntilTheAnswer) {
    open<ClanBattleDlg>();
    // The first press picks him up and the second puts him down, so the field pressed next has
    // nobody to take.
    for (int i = 0; i < 2; ++i) choose("乙");  // and let go
    choose("task/fZhuRong.png");
    choose("乙");
    choose("task/fZhuRong.png");
    news(9);  // somebody else has come
    choose("甲");
    choose("task/fYuXu.png");
    pass(0.5f);
    // After 03 comes 30002 as 32750000, four zero bytes, the field 04 and the place 02. Two
    // members stand on that field at places 0 and 1, so 2 is its end. The presses made before the
    // answer add nothing.
    EXPECT_EQ(sent(), "90:0332750000000000000402 ");
    // The answer frees the line-up for the next move. Field 5 is empty, so its end is place 0, and
    // the second press on it sends nothing more.
    news(2);
    choose("甲");
    for (int i = 0; i < 2; ++i) choose("task/fYuXu.png");
    EXPECT_EQ(sent(), "90:0331750000000000000500 ");
}

TEST_F(clan_war, ASwapIsSentOnceThoughTheTokensAreDrawnAnewOnTheirWay) {
    open<ClanBattleDlg>();
    choose("乙");
    choose("甲");
    // Takes away the members whose tokens are still moving. The request must go out once all the
    // same, with field 0 and place 0, where the other one stood.
    inner.SignsList.clear();
    news(9);
    pass(1);
    EXPECT_EQ(sent(), "90:0332750000000000000000 ");
}

TEST_F(clan_war, AnElderSeesTheLineUpAndCannotChangeIt) {
    model.getClanSelfInfo().pos = ClanRules::Elder;
    open<ClanBattleDlg>();
    for (const char* thing : {"甲", "乙", "甲", "task/fYuXu.png"}) choose(thing);
    // Leaves time for a move that should not have started to send its request.
    pass(0.5f);
    EXPECT_EQ(sent(), "");
}

TEST_F(clan_war, ARoundWithoutAnOpponentSaysSoAsSoonAsItIsKnown) {
    const char* nobody = "即将迎来帮战对手 : 暂无";
    inner.dstName.clear();
    open<ClanBattleDlg>();
    // An empty name alone does not mean that there is no opponent, as the round's state may not
    // have come yet. The reply below settles it, and a dialog opened later knows it from the
    // start.
    EXPECT_FALSE(find(nobody));
    receive(plain(90, fields(u8(0), u8(0), u32(125), std::string())));
    EXPECT_TRUE(find(nobody));
    current()->removeAllChildren();
    open<ClanBattleDlg>();
    EXPECT_TRUE(find(nobody));
}

TEST_F(clan_war, TheTimeIsShownAsSoonAsItIsKnown) {
    model.getUserBuffList() = {{Countdown_ClanWarOutside, 3661}};
    open<ClanBattleDlg>();
    EXPECT_TRUE(find("距离战斗开始还有 : "));
    receive(plain(90, fields(u8(0), u8(0), u32(125), std::string("x"))));
    // 125 seconds, taken from the reply. Before it came, the label stood without a time.
    EXPECT_TRUE(find("距离战斗开始还有 : 00 : 02 : 05"));
    outer.status = SignUp;
    open<ClanBattleDlg>();
    // In the sign-up phase the dialog counts down the other time instead: 3661 seconds are 1 hour,
    // 1 minute and 1 second.
    EXPECT_TRUE(find("距离帮战开始还有 : 01 : 01 : 01"));
}

TEST_F(clan_war, AClanThatHasNotQualifiedIsToldOnce) {
    outer.status = 1;
    open<ClanBattleDlg>();
    for (int i = 0; i < 2; ++i) hear(plain(89, fields(u8(5), u8(2), u32(60), u8(0))));
    // Counted, because find would also be content with two.
    EXPECT_EQ(count("没有资格参加帮派战 !"), 1);
}

TEST_F(clan_war, EveryDialogThatTakesOverIsKnownToTheHomeScene) {
    open<ClanBattleDlg>();
    hear(plain(90, fields(u8(0), u8(1), u32(60), std::string("x"))));
    // The status byte 1 brings the fight and 0 the line-up, and whichever takes over must carry
    // tag 3 on the scene.
    EXPECT_TRUE(dynamic_cast<ClanFightingDlg*>(current()->getChildByTag(3)));
    hear(plain(90, fields(u8(0), u8(0), u32(60), std::string("x"))));
    EXPECT_TRUE(dynamic_cast<ClanBattleDlg*>(current()->getChildByTag(3)));
}

TEST_F(clan_war, AStrengtheningKeepsItsMarkWhenTheNextIsBought) {
    open<ClanBattleDlg>();
    choose("强化能力");
    // The id 200 has no row, so it must neither add a mark nor disturb the other two.
    for (int id : {1, 2, 200}) hear(plain(90, fields(u8(4), u8(id))));
    EXPECT_EQ(count("task/qianghuaT.png"), 2);
}

TEST_F(clan_war, AConfirmedStrengtheningIsAskedForUnlessTheFightHasBegun) {
    // Leaves 1 and 2 to be bought. The press finds the button that is drawn last, which is why 02
    // is asked for.
    inner.skillFlagList = {3, 4, 5, 6, 7, 8, 9, 10, 11, 12};
    ClanBattleDlg* lineUp = open<ClanBattleDlg>();
    choose("强化能力");
    sent();
    // No answer comes in between, so a purchase can be confirmed again after the first request.
    for (int i = 0; i < 2; ++i) {
        choose("购 买");
        choose("确 定");
        EXPECT_EQ(sent(), "90:0402 ");
    }
    choose("购 买");
    // The confirmation outlives the line-up, and confirming it then must send nothing.
    lineUp->close();
    pass(0.1f);
    choose("确 定");
    EXPECT_EQ(sent(), "");
}

TEST_F(clan_war, AReportIsNotAskedForAgainWhileItIsAwaited) {
    open<ClanFightingDlg>();
    const ClanWarBattleInfo duel{1, "甲", 255, "乙", 2, 0x71};
    inner.BattleInfos = {{0, {duel, {2, "丙", 1, "丁", 2, 0x72}}}, {1, {duel}}, {9, {{.Id = 0x73}}}};
    // Field 0 comes twice, field 1 has a duel that is already asked for, and 9 is no field, so
    // only 0x71 and 0x72 are requested.
    for (int field : {0, 0, 1, 9}) {
        inner.fightID2 = std::uint8_t(field);
        news(12);
    }
    EXPECT_EQ(sent(), "111:71000000 111:72000000 ");

    // The other one never comes, and shows its result at the first step.
    hear(replies::battle(0x71, replies::greatBattle("甲", 1)));
    pass(1.8f);
    EXPECT_EQ(count("- 260"), 1);
    EXPECT_EQ(count("败"), 1);
    choose("光明顶");
    EXPECT_EQ(count("- 260"), 1);

    // Whoever opens the war anew asks for it anew.
    for (int i = 0; i < 2; ++i) {
        open<ClanFightingDlg>();
        inner.fightID2 = 0;
        news(12);
        EXPECT_EQ(sent(), "111:71000000 111:72000000 ");
    }
}

TEST_F(clan_war, ABarShowsTheShareOfTheLastBattleSetAndIsEmptyWithoutHp) {
    BattleDisplayPage* page = BattleDisplayPage::create(open<ClanFightingDlg>(), {});
    Battle battle;
    battle.attNpcData[1].curHP = 400;
    battle.actions[1].brief = {-300, 35, 100, 35};
    page->SetBattle(battle);
    // Setting the battle again must not show its numbers twice or carry over the first one's
    // state.
    page->SetBattle(battle);
    page->Update();
    pass(1.3f);
    std::vector<float> bars;
    for (Node* child : page->getChildren())
        if (child->getShownText() == "task/clanFightHP.png") bars.push_back(child->getScaleX());
    // 100 left of 400 make 0.25. The other side has no HP to divide by, so its bar must be 0.
    EXPECT_EQ(bars, (std::vector{0.25f, 0.f}));
    EXPECT_TRUE(finds({"- 300", "+ 35"}));
}

TEST_F(clan_war, TheWinnersBonusIsShownApartAndADecidedFieldStaysSo) {
    open<ClanFightingDlg>();
    inner.dstName.clear();
    inner.playerNum1List = {{model.ownPlayerId(), "我", 70, 9, 1}};
    inner.result = 2;
    // The second score already contains the bonus: 25 is shown as 15 + 10, while the first stays a
    // plain 3.
    inner.score1 = 3, inner.score2 = 25, inner.extScore1 = 10;
    inner.results = {0, 0, 0, 0, 0, 2};
    news(5);
    // Field 5 was drawn with the result 2. It changes before the next news, and the loss is still
    // expected to the left of the win.
    inner.results[5] = 1;
    news(11);
    for (const char* text : {"(3)分", "(15 + 10)分", "负 (+ 0)", "胜 (+10)", "本帮派此轮帮战轮空 !"})
        EXPECT_TRUE(find(text)) << text;
    EXPECT_LT(at("失败").x, at("胜利").x);
    EXPECT_FALSE(find("人员详情"));
}
