/*
 * Plays through the clan's screens as a leader would: list and founding form, members,
 * applications, construction, depot and memos. Answers come through hear() or, for memos, through
 * the model and an event; taps follow, and the requests they cause are compared. Many tests let an
 * answer arrive late, or not at all, between a choice and its confirmation, to fix which of the
 * two states counts. The keyboard is shared, so the test that shows it also hides it again.
 */
#include "UI/clan/ChangePosDlg.h"
#include "UI/clan/ClanCreateDlg.h"
#include "UI/clan/ClanListDlg.h"
#include "UI/clan/ClanRequests.h"
#include "UI/clan/MyTextField.h"
#include "core/Account.h"
#include "tests/clan/ClanTest.h"

namespace {
struct clan_screens : ClanTest {
    static ClanMateInfo mate(std::uint64_t id, const char* name, std::uint8_t post = 0, std::uint8_t online = 1) {
        return {.uId = id, .name = name, .pos = post, .flag = online};
    }
    void showMemos() {
        model.getClanMemoInfoes() = {{7, "甲", "", "第一条"}};
        fire(EventType_ClanMemo);
    }
};
}  // namespace

TEST_F(clan_screens, OnlyAClanOfHisOwnTakesThePlayerFromListAndFormToTheClanDialog) {
    for (bool onForm : {false, true}) {
        enterScene();
        // Whichever of the two pages is open, it must survive the answer that there is no clan and
        // give way to the clan dialog, which carries tag 3.
        WeakPtr<Node> before =
            onForm ? static_cast<Node*>(ClanCreateDlg::create(current())) : ClanListDlg::create(current());
        hear(replies::noClan());
        EXPECT_TRUE(before && !current()->getChildByTag(3));
        hear(replies::clan({.name = "青云帮"}));
        EXPECT_TRUE(!before && dynamic_cast<ClanDlg*>(current()->getChildByTag(3)));
    }
}

TEST_F(clan_screens, AnApplicationGoesToTheClanWhoseDetailsAreShown) {
    ClanListDlg::create(current());
    hear(replies::clans(2, 0, {{.Id = 5, .clanName = "青松观"}, {.Id = 6, .clanName = "清音坊"}}));
    choose("清音坊");
    sent();
    choose("申请加入");
    // 清音坊 is chosen, but its details have not come, so the request carries 0. Once they are there
    // it carries their id 6.
    EXPECT_EQ(sent(), "99:00000000 ");
    hear(replies::clanDetails({.clanID = 6}));
    choose("申请加入");
    EXPECT_EQ(sent(), "99:06000000 ");
}

TEST_F(clan_screens, TheMemberWhoWasAskedAboutIsExpelledWhateverListArrivesMeanwhile) {
    openTab(ClanDlg::MatesTab);
    hear(replies::clanMates({mate(30002, "甲"), mate(30003, "乙")}));
    choose("甲");
    choose("踢出帮派");
    // The new list no longer holds 甲, and 乙 has moved into his place. The question must keep the
    // id 30002 instead of a position in the list.
    hear(replies::clanMates({mate(30003, "乙")}));
    choose("确 定");
    EXPECT_EQ(sent(), "254:0200053275000000000000 100:013275000000000000 ");
}

TEST_F(clan_screens, EachButtonGivesThePostThatItNames) {
    using namespace ClanRules;
    for (auto [button, held, post] : {std::tuple("任命精英", Member, Elite),
                                      {"任命长老", Member, Elder},
                                      {"任命副帮主", Member, ViceLeader},
                                      {"解除职位", Elder, Member}}) {
        // The expected bytes come from the request itself, so this test fixes only which post
        // belongs to which button.
        clan::requestPost(30002, post);
        const std::string expected = sent();
        ChangePosDlg::create(current(), mate(30002, "甲", held));
        pass(0.4f);
        choose(button);
        EXPECT_EQ(sent(), expected) << button;
    }
}

TEST_F(clan_screens, MembersOnlineComeFirstAndStrangeOnesBreakNothing) {
    openTab(ClanDlg::MatesTab);
    // 乙 has an unknown post and 丙 an online flag that is neither 0 nor 1. The first is listed and
    // can be set back to Member; the second is left out.
    hear(replies::clanMates({mate(1, "甲", 0, 0), mate(2, "乙", 9), mate(3, "丙", 0, 7),
                             mate(model.ownPlayerId(), "我", ClanRules::Leader)}));
    EXPECT_GT(at("乙").y, at("甲").y);
    EXPECT_FALSE(find("丙"));
    choose("我");
    EXPECT_FALSE(find("发送私聊"));
    choose("乙");
    choose("调整职位");
    choose("解除职位");
    EXPECT_EQ(sent(), "100:06020000000000000000 ");
}

TEST_F(clan_screens, AScrollThatBeginsOnAButtonAcceptsNobody) {
    model.getClanApplies().assign(8, {.uId = 5, .name = "甲"});
    openTab(ClanDlg::MatesTab)->ChangeMatePage(ClanDlg::Applications);
    // The finger goes down level with the buttons and moves up by 60 before it is lifted. The tap
    // at the same end place does accept, so a button lay under the finger and the scroll alone
    // kept it from acting.
    const Point start(at("同  意").x, 300), end = start + Point(0, 60);
    touches::began(1, start);
    touches::moved(1, end);
    touches::ended(1, end);
    EXPECT_EQ(sent(), "");
    tap(end);
    EXPECT_EQ(sent(), "100:020500000000000000 ");
}

TEST_F(clan_screens, AnAmountThatCannotBeGivenIsNotSent) {
    openTab(ClanDlg::ConstructTab);
    hear(replies::clanSciences({{4, 200}}));
    // 4294967297 is 2^32 + 1 and would pass as 1 if it were cut to 32 bits.
    for (auto [typed, refusal] :
         {std::pair{"4294967297", "您当前银币不足，请重新输入 !!!"}, {"12a", "输入金额有误，请重新输入 !!!"}}) {
        choose("演武场");
        choose("task/shuru.png");
        keyboard::type(typed);
        choose("确  定");
        EXPECT_TRUE(find(refusal)) << typed;
        choose("确 定");
        choose("common/btn_close.png");
    }
    EXPECT_EQ(sent(), "");
}

TEST_F(clan_screens, WhatIsAskedOfTheClanKeepsNobodyWaiting) {
    ClanDlg* dialog = openTab(ClanDlg::ConstructTab);
    hear(replies::clanSciences({{4, 200}}));
    hear(replies::clanSkills({{1, 0}}));
    choose("每日签到");
    EXPECT_TRUE(find("已签到"));
    choose("演武场");
    choose("task/shuru.png");
    keyboard::type("1500");
    choose("确  定");
    choose("贡献 : 50");
    choose("升  级");
    // The three requests are sign-in, 1500 (dc05) for science 4 and the upgrade of skill 1. No
    // answer came in between, and the windows have closed all the same.
    EXPECT_EQ(sent(), "107:03 105:020401dc050000 105:0501 ");
    EXPECT_FALSE(findsAny({"捐献数量", "升级将花费你的个人贡献值"}));

    dialog->InitializeState(ClanDlg::DepotTab);
    hear(replies::clanDepotItems({{502, 2}}));
    // The depot still shows 2 after the first reward because no answer has changed it, and a
    // second one can be given at once.
    for (int i = 0; i < 2; ++i) {
        choose("x 2");
        choose("奖  励");
        EXPECT_EQ(sent(), "107:020000000000000000f6010100 ");
    }
}

TEST_F(clan_screens, WhatTheTablesDoNotKnowHasNoNameAndNoEffect) {
    ClanDlg* dialog = openTab(ClanDlg::ConstructTab);
    hear(replies::clanSciences({{99, 5}}));
    hear(replies::clanSkills({{98, 200}}));
    // An unknown science shows its 5 donated against a need of 0.
    choose("5 / 0");
    EXPECT_TRUE(find("当前效果 : 无"));
    choose("common/btn_close.png");
    choose("Lv : 200");
    choose("升  级");
    // An upgrade without a table row is not sent, whereas the unknown item further down can still
    // be handed out: e8fd is 65000, and 0200 the largest amount there is.
    EXPECT_EQ(sent(), "");
    choose("common/btn_close.png");

    dialog->InitializeState(ClanDlg::DepotTab);
    hear(replies::clanDepotItems({{65000, 2}}));
    choose("x 2");
    choose("common/max.png");
    choose("奖  励");
    EXPECT_EQ(sent(), "107:020000000000000000e8fd0200 ");
    dialog->ChangeMatePage(ClanDlg::DepotLog);
    hear(replies::clanDepotLog(1, {{.itemID = 65000, .itemNum = 2}}));
    EXPECT_TRUE(find("[] x 2"));
}

TEST_F(clan_screens, TheDepotsLogIsAskedForOnceByTheLengthThatIsKnown) {
    model.getClanDepotRecords().all_len = 7;
    ClanDlg* dialog = openTab(ClanDlg::DepotTab);
    dialog->ChangeMatePage(ClanDlg::DepotLog);
    EXPECT_EQ(sent(), "108:000007 ");
    // The answer brings another length, 8, which must not set off a second request.
    hear(replies::clanDepotLog(8, {{}}));
    EXPECT_EQ(sent(), "");
}

// An answer that is of no use leaves the model alone and is announced all the same.
TEST_F(clan_screens, AMemoWhoseDeletionFailsComesBack) {
    openTab(ClanDlg::MemoTab);
    showMemos();
    choose("删 除");
    press("确 定");
    EXPECT_FALSE(find("第一条"));
    // The deletion took the memo from the page but not from the model. The event therefore brings
    // it back, as after a failed answer.
    fire(EventType_ClanMemo);
    EXPECT_TRUE(find("第一条"));
}

TEST_F(clan_screens, KeyboardAndLiftGoWithTheMemoPage) {
    ClanDlg* dialog = openTab(ClanDlg::MemoTab);
    const Point home = dialog->getPosition();
    showMemos();
    choose("task/createFrame1.png");
    choose("删 除");
    // A keyboard 324 high lifts the dialog by as much.
    keyboard::setShown(true, {0, 0, 960, 324});
    pass(0.3f);
    EXPECT_EQ(dialog->getPosition(), home + Point(0, 324));

    // The tab changes while the deletion is still being asked about. Afterwards the field must
    // have let go of the keyboard, or showing it again would lift a page that has no field.
    dialog->InitializeState(ClanDlg::InfoTab);
    choose("确 定");
    EXPECT_FALSE(keyboard::getClient());
    keyboard::setShown(true, {0, 0, 960, 324});
    pass(0.3f);
    EXPECT_EQ(dialog->getPosition(), home);
    keyboard::setShown(false);
}

TEST_F(clan_screens, TheMemoFieldCountsBytesAndKeepsTheEndOfItsTextInSight) {
    MyTextField* field = MyTextField::create(30, 18, 12, Align::Left);
    current()->addChild(field);
    field->setMaxLen(12);
    field->attachKeyboard();
    // Each of these characters has three bytes in UTF-8, so the limit of 12 admits four, and the
    // fifth is dropped whole.
    keyboard::type("一二三四五");
    EXPECT_FLOAT_EQ(find("一二三四")->getWorldBox().right(), 60);
    for (int i = 0; i < 3; ++i) keyboard::backspace();
    EXPECT_FLOAT_EQ(find("一")->getWorldBox().x, 0);

    // 3 bytes are there and 10 more would make 13, so nothing is taken, and the line break does
    // not close the keyboard either.
    field->insertText("0123456789\n", 11);
    EXPECT_TRUE(field->hasKeyboard());
    // What stands before the line break is added, the break gives up the keyboard, and cd is
    // dropped.
    field->insertText("ab\ncd", 5);
    EXPECT_EQ(field->getString(), "一ab");
    EXPECT_FALSE(field->hasKeyboard());
}
