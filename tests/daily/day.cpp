/*
 * Drives the daily dialog and the discipline dialog as a player and a server would. Answers built
 * by the replies functions come in through receive, other changes as fired events, and the tests
 * press what is on the stage. What the dialogs ask of the server is compared as text through
 * sent(), which gives only the requests since it was last read. The order of reading therefore
 * matters: a request left unread would turn up in the next comparison.
 */
#include "devserver/replies/Day.h"
#include "UI/common/script/LuaContainers.h"
#include "UI/daily/DailyDlg.h"
#include "UI/daily/DailyTexts.h"
#include "UI/daily/DisciplineDlg.h"
#include "UI/hotel/HotelDlg.h"
#include "UI/practice/RetreatMainDlg.h"
#include "UI/shop/BookDlg.h"
#include "core/LuaHelper.h"
#include "logic/records/Daily.h"
#include "script/ScriptHost.h"
#include "tests/panels/PanelTest.h"

namespace {

struct daily_day : PanelTest {
    static void SetUpTestSuite() { ScriptHost::get().start(); }

    // Opening has to send exactly the requests 175 and 74, both without content. Reading them here
    // also uses them up, so that a test sees only what its own steps send.
    DailyDlg* openOn(int tab) {
        DailyDlg* dialog = DailyDlg::create(current(), tab);
        pass(0.5f);
        EXPECT_EQ(sent(), "175: 74: ");
        return dialog;
    }
    static void tellPoints(int points) { receive(replies::activityPoints({.currActive = std::uint8_t(points)})); }
    // Tells whether the touch made the guide report something. The report is started afresh first,
    // so an earlier step cannot answer for this one.
    bool touchStep(int step) {
        guide.startReport();
        fire(EventType_NewbieTouch, {{"id", step}});
        return guide.HasReport();
    }
};

}  // namespace

TEST_F(daily_day, EveryTabStandsBeforeTheFirstAnswer) {
    // No answer is received here, so counters read 0/0. Tab 9 has no page of its own and is
    // expected to show the same text as tab 0.
    for (auto [tab, text] : {std::pair(0, "星期一"),
                             {1, "全天开放"},
                             {2, "领 取"},
                             {3, "今日挑战次数:0/0"},
                             {4, "进入等级30"},
                             {5, "困难难度:0/0"},
                             {9, "星期一"}}) {
        enterScene();
        openOn(tab);
        EXPECT_TRUE(find(text)) << text;
        EXPECT_FALSE(find("副本"));
    }
}

TEST_F(daily_day, OnlyTheAwardOfAnOwnClaimIsAnnounced) {
    const std::string success = "领取奖励成功";
    openOn(DailyDlg::Points)->onBtnBoxClick(2);
    // The box chosen above needs 100 points: with 99 the button sends nothing, with 100 it sends
    // the claim.
    tellPoints(99);
    press("领 取");
    EXPECT_EQ(sent(), "");
    tellPoints(100);
    // The pack also changes when the player picks up loot. Without a claim before it, such a
    // change must not be announced as an award.
    fire(EventType_PackInfoChange);
    EXPECT_FALSE(notices(success)) << "loot";

    press("领 取");
    EXPECT_EQ(sent(), "75:021000 ");
    // After a claim the new points alone prove nothing; only the change of the pack that follows
    // shows that the award has come. That change uses up the claim, so the next one is loot again.
    tellPoints(100);
    EXPECT_FALSE(notices(success)) << "nothing has come";
    fire(EventType_PackInfoChange);
    EXPECT_TRUE(notices(success));
    pass(10);
    fire(EventType_PackInfoChange);
    EXPECT_FALSE(notices(success)) << "loot after the award";
}

TEST_F(daily_day, TheListSkipsHiddenTasksAndBeginsAtTheBottom) {
    openOn(DailyDlg::Points);
    // Task 11 is the hidden one: its 0/7 must not appear. Task 250 is shown with its 0/9.
    receive(
        replies::activityPoints({.activeList = {{0, {10, 0, 1}}, {1, {11, 0, 7}}, {2, {1, 2, 3}}, {3, {250, 0, 9}}}}));
    EXPECT_FALSE(find("0/7"));
    EXPECT_TRUE(find("0/9"));
    EXPECT_EQ(at("1/1").y, at("每日登录").y);
    // On the stage y grows upwards, so the smaller y puts the daily login below the other row.
    EXPECT_LT(at("每日登录").y, at("打坐修炼").y);
    EXPECT_FLOAT_EQ(daily::barFraction(61), 61 / 470.f);
    // The bar is not linear over its whole length: 61 points give 61/470, about 0.13, but 200
    // points give 0.98 and not 200/470, about 0.43.
    EXPECT_FLOAT_EQ(daily::barFraction(200), 0.98f);
}

TEST_F(daily_day, TheMakeUpIsAskedForOnce) {
    model.getDailyData().bossValue6 = 0;
    openOn(0);
    press("补领Boss经验");
    // The second press comes before any answer to the first and must not send another request.
    press("补领Boss经验");
    EXPECT_EQ(sent(), "250:04 ");
}

TEST_F(daily_day, TheWarsAreWalkedToOnlyWhileTheyRun) {
    // Both a camp and a clan are set, so that the hour alone decides whether a war lets the player
    // in.
    user.country = 0;
    user.clanName = "青云门";
    // The camp war is still closed at 19:59 and open at 20:10, when the clan war is closed; that
    // one is open at 21:00. A null refusal means that no notice is looked for.
    const struct {
        int hour, minute;
        const char *card, *request, *refusal;
    } cases[] = {{19, 59, "daily/7.png", "", "阵营战尚未开启"},
                 {20, 10, "daily/7.png", "160:1006 ", nullptr},
                 {20, 10, "daily/8.png", "", "帮派战尚未开启"},
                 {21, 0, "daily/8.png", "160:1307 ", nullptr}};
    for (const auto& [hour, minute, card, request, refusal] : cases) {
        // The fields are read as local time, and -1 leaves it to mktime to find out about daylight
        // saving. The month is not named and is thus 0, January.
        std::tm time{.tm_min = minute, .tm_hour = hour, .tm_mday = 7, .tm_year = 126, .tm_isdst = -1};
        model.setServerStartTime(std::uint32_t(std::mktime(&time)));
        enterScene();
        openOn(0);
        press(card);
        EXPECT_EQ(sent(), request) << card;
        EXPECT_TRUE(!refusal || notices(refusal)) << refusal;
    }
}

TEST_F(daily_day, TasksLeadToTheirPlaceOrSayWhyNot) {
    // The text is a notice, a button or a picture that must be there after the press. Null stands
    // for the one case in which the daily dialog closes, task 108 at level 70. Camps 0 and 1 lead
    // to places of their own, 0334 and 0335, while camp 2 is told to join one.
    const struct {
        std::uint8_t task, level, camp;
        const char *request, *text;
    } cases[] = {{101, 70, 0, "160:0334 ", "查 看"},
                 {101, 70, 1, "160:0335 ", "查 看"},
                 {101, 70, 2, "", "请加入一个阵营"},
                 {102, 70, 0, "160:1102 ", "查 看"},
                 {103, 70, 0, "160:0602 ", "查 看"},
                 {105, 70, 0, "", "daily/copy_0.png"},
                 {109, 70, 0, "", "daily/copy_0.png"},
                 {106, 70, 0, "", "daily/rank_0.png"},
                 {108, 70, 0, "48: ", nullptr},
                 {1, 1, 2, "", "功能尚未开放"},
                 {2, 1, 2, "", "功能尚未开放"},
                 {14, 1, 2, "", "功能尚未开放"},
                 {108, 1, 2, "", "功能尚未开放"},
                 {3, 1, 2, "", "查 看"},
                 {4, 1, 2, "", "查 看"}};
    // The comparison level == 1 serves as the count for assign: the list holds task 1 for a
    // newcomer and is empty for a player of level 70.
    for (const auto& [task, level, camp, request, text] : cases) {
        SCOPED_TRACE(int(task));
        // A newcomer stands before the first task of the guide.
        model.getUsableTasks().assign(level == 1, 1);
        setLevel(level);
        user.country = camp;
        enterScene();
        openOn(DailyDlg::Points);
        receive(replies::activityPoints({.activeList = {{0, {task, 0, 1}}}}));
        press("查 看");
        EXPECT_EQ(sent(), request);
        EXPECT_TRUE(!text || notices(text));
        // An empty list of dialogs is expected exactly where the text is null; in the other cases
        // the dialog stays, even if a request went out.
        EXPECT_EQ(all<DailyDlg>().empty(), !text);
        pass(10);
    }
}

TEST_F(daily_day, TheTutorialFindsItsCardsOnEveryRebuiltSchedule) {
    setLevel(70);
    guide.setPointerID(3902);
    DailyDlg* dialog = openOn(0);
    // Both answers arrive after the dialog was built and can replace its cards. The places given
    // to the guide must be those of the cards now on the stage.
    receive(replies::dailyData({}));
    tellPoints(0);
    for (auto [step, card] : {std::pair(3902, "daily/0.png"), {4102, "daily/10.png"}, {4302, "daily/1.png"}})
        EXPECT_TRUE(guide.getNewbiePointerRect(step).contains(at(card))) << step;

    EXPECT_TRUE(guide.getNewbiePointerRect(2502).contains(at("副本")));

    // Step 4102 needs fighter 52, who is added further down. Until then the touch does nothing and
    // the dialog stays open.
    EXPECT_FALSE(touchStep(4102)) << "without the fighter who is to retreat";
    EXPECT_TRUE(dialog->isOnStage());
    guide.setPointerID(3902);
    EXPECT_TRUE(touchStep(3902));
    EXPECT_TRUE(all<DailyDlg>().empty());
    EXPECT_EQ(all<BookDlg>().size(), 1u);
    // The card went with its dialog, so the step has no place left and gets an empty rectangle.
    EXPECT_EQ(guide.getNewbiePointerRect(4302), Rect());

    model.getFighters()[52].id = 52;
    for (int step : {4102, 4302}) {
        enterScene();
        guide.setPointerID(step);
        // Created directly and not through openOn, so the touch comes at once, without the half
        // second of waiting.
        DailyDlg::create(current(), 0);
        EXPECT_TRUE(touchStep(step)) << step;
        EXPECT_TRUE(all<DailyDlg>().empty());
        EXPECT_EQ(step == 4102 ? all<RetreatMainDlg>().size() : all<HotelDlg>().size(), 1u);
    }
    // Leaves the guide without a step, so that the last one set here does not linger.
    guide.setPointerID(0);
}

TEST_F(daily_day, TheDisciplineAsksForItsTabAndRebuildsOnlyForANewType) {
    DisciplineDlg* dialog = DisciplineDlg::create(current(), 0, true);
    pass(0.5f);
    EXPECT_EQ(sent(), "43:01 43:08 43:09 ");
    EXPECT_TRUE(find("daily/red.png"));
    fire(EventType_DisciplineDlg, {{"type", 1}});
    // Holding a reference keeps the page alive even if the dialog drops it, so isOnStage can still
    // be asked. Neither the same type again nor type 8, which brings only marks, may replace the
    // page.
    const RefPtr<LuaPage> page(all<LuaPage>().at(0));
    fire(EventType_DisciplineDlg, {{"type", 1}});
    fire(EventType_DisciplineDlg, {{"type", 8}, {"marks", 5}});
    EXPECT_TRUE(page->isOnStage());

    dialog->onTabListPageChanged(DisciplineDlg::Rewards);
    EXPECT_EQ(sent(), "43:03 43:08 ");
    // The marks came with the event of type 8, before this page existed; the dialog has to
    // remember them and pass them on to the new page.
    EXPECT_EQ(all<LuaPage>().at(0)->getArgInt("marks"), 5);
    EXPECT_FALSE(find("daily/red.png"));
    fire(EventType_DisciplineDlg, {{"type", 20}, {"jumpPageId", 5}});
    EXPECT_TRUE(all<Dialog>().empty());
}

TEST_F(daily_day, AScriptThatAnnouncesItsTypeWhileItStartsLeavesNoPageBehind) {
    LuaHelper* lua = LuaHelper::sharedLuaHelper();
    // The file has to run first, as its table must exist before init can be replaced in it. The
    // new init fires its event while the page is still being made, so the dialog is called again
    // in the middle of building. One page must be left, with type 4.
    lua->execFile("DisciplineGiftsPage.lua");
    ASSERT_TRUE(lua->getLuaEngine()->runText(R"(function DisciplineGiftsPage:init(page)
        local pair = Pair:new_local()
        pair:setLuaInt("type", 4)
        EventManager:sharedEventManager():fire(4005, pair)
    end)"));
    DisciplineDlg* dialog = DisciplineDlg::create(current(), DisciplineDlg::Gifts, false);
    pass(0.5f);
    ASSERT_EQ(all<LuaPage>().size(), 1u);
    EXPECT_EQ(all<LuaPage>()[0]->getArgInt("type"), 4);
    dialog->onTabListPageChanged(DisciplineDlg::Daily);
    EXPECT_EQ(all<LuaPage>().size(), 1u);
}

TEST_F(daily_day, TheDisciplineGoesOnWhenAScriptHasRemovedItsPage) {
    DisciplineDlg* dialog = DisciplineDlg::create(current(), DisciplineDlg::Daily, false);
    // The page goes before half a second has passed, and the next tab must still end up with
    // exactly one page.
    all<LuaPage>().at(0)->removeFromParent();
    pass(0.5f);
    dialog->onTabListPageChanged(DisciplineDlg::Weekly);
    EXPECT_EQ(all<LuaPage>().size(), 1u);
}
