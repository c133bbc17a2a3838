/*
 * Checks the arena's ranking and trial pages from outside: a test fills the shared arena record,
 * opens a page, taps it or fires events, and compares the texts, notices and request bytes that
 * follow. A page redraws itself some time after an event, so many tests put such a redraw between
 * two steps of the player and expect nothing to be lost, sent twice or brought back. Replies are
 * mostly just an event fired after the record was changed by hand, so the record has to be set
 * first.
 */
#include "UI/arena/ArenaPractiseDlg.h"
#include "UI/arena/ArenaRequests.h"
#include "UI/arena/ArenaRivalDlg.h"
#include "UI/arena/ArenaTexts.h"
#include "UI/common/kit/RowList.h"
#include "UI/common/widgets/FightingPlayer.h"
#include "devserver/replies/Modes.h"
#include "logic/GameLogic.h"
#include "logic/records/Arena.h"
#include "logic/rules/ArenaRules.h"
#include "tests/panels/PanelTest.h"
#include "time/FrameLoop.h"
#include "time/Scheduler.h"

class arena_duels : public PanelTest {
protected:
    // The reference members are bound before this body runs, so clearing state also clears trials,
    // which refers to a part of it.
    arena_duels() { state = {}; }

    // The rivals differ by name alone, so names tell them apart in texts and requests. Reading
    // sent() here also empties it, and a test then sees only the requests that follow.
    void openRanking(const std::vector<std::string>& names) {
        for (const std::string& name : names) state.playerList.push_back({.index = 499, .userName = name, .clssId = 1});
        ArenaRivalDlg::create(current());
        pass(0.1f);
        EXPECT_EQ(sent(), "197:0000 ");
    }
    void openTrials() {
        ArenaPractiseDlg::create(current());
        pass(0.1f);
        EXPECT_EQ(sent(), "197:0000 ");
    }
    // Goes by place and not by name, so it hits whoever stands first after the list has changed.
    void tapFirstRival() { tap({Stage::get().getSize().width / 2, Stage::get().getSize().height * 0.63f}); }
    // The event alone does not change the page at once; it takes up news at its next check, which
    // 0.6 seconds cover.
    static void rebuild() {
        fire(EventType_ArenaInfor);
        pass(0.6f);
    }

    ArenaInfoStruct& state = model.getArenaInfoStruct();
    // Must stay below state: members are initialised in the order of declaration, and this one is
    // bound through it.
    ArenaNewFightInfo& trials = state.arenaNewFightInfo;
};

TEST_F(arena_duels, RequestsAreWhatTheServerReads) {
    using namespace arena;
    // Only the last ".S" suffix becomes a number. "a.S3.S4" goes out as 01 for a duel, the length
    // 0500, the four bytes of "a.S3" and then 04, which the length of 5 includes.
    for (auto [send, bytes] : std::vector<std::pair<std::function<void()>, std::string>>{
             {requestRanking, "197:0100 "},
             {[] { requestDuel("听雨.S36"); }, "198:010800e590ace99ba80502 "},
             {[] { requestDuel("a.S3.S4"); }, "198:010500612e533304 "},
             {[] { requestTrialFight("M.Sx.S5"); }, "198:0205004d2e537805 "},
             {requestAllTrialFights, "198:03 "},
             {requestNewTrials, "199:00 "},
             {requestNewOpponents, "199:01 "},
             {requestClearCoolDown, "199:03 "},
             {requestStamina, "199:04 "},
             {requestRankAward, "200:00 "},
             {requestTrialAward, "200:01 "},
             {[] { requestRivals(Rivals::Stronger); }, "201:00 "},
             {[] { requestTrial(4, 3); }, "201:010403 "}}) {
        send();
        EXPECT_EQ(sent(), bytes);
    }
}

TEST_F(arena_duels, TapOnARivalSurvivesNewsDuringHisPulse) {
    openRanking({"a", "b", "c", "d", "e", "f", "g", "h"});
    EXPECT_EQ(all<FightingPlayer>().size(), 5u);
    tapFirstRival();
    tapFirstRival();
    // The tapped rival leaves the list before his fight is sent. The one request that two taps
    // make must still name "a", byte 61, and not "b", who now stands first.
    state.playerList.pop_front();
    fire(EventType_ArenaInfor);
    pass(1.2f);
    EXPECT_EQ(sent(), "198:01010061 ");
    EXPECT_FALSE(find("Lv.0 a\n<峨眉>"));
    EXPECT_TRUE(find("Lv.0 f\n<峨眉>"));

    // Nobody answers.
    pass(3.5f);
    // 4.7 seconds after the taps no retry is due yet; within the next 1.5 the page gives up, says
    // so and asks for the ranking again.
    EXPECT_EQ(sent(), "");
    pass(1.5f);
    EXPECT_EQ(sent(), "197:0000 ");
    EXPECT_TRUE(notices("请重新尝试"));
    tapFirstRival();
    pass(1);
    EXPECT_EQ(sent(), "198:01010062 ");
}

TEST_F(arena_duels, OnlyATrialFightWithoutAnAnswerIsToBeTriedAgain) {
    trials = {.winNum = 5, .state = 1};
    trials.athlRivalInfoList = {{.userName = "a", .canFight = 1}};
    for (bool isAnswered : {true, false}) {
        enterScene();
        openTrials();
        press("挑战");
        if (isAnswered) fire(EventType_ArenaInfor);
        // The two waits put the press just before the fight's time runs out and the check just
        // after. The request for new opponents stays unanswered in both rounds, yet only the
        // unanswered fight brings 197:0000.
        pass(4.7f);
        press("更换对手");
        pass(0.4f);
        EXPECT_EQ(sent(), std::string("198:02010061 199:01 ") + (isAnswered ? "" : "197:0000 "));
        EXPECT_EQ(notices("请重新尝试"), !isAnswered);
    }
}

TEST_F(arena_duels, NewsAreShownAtTheNextCheck) {
    openRanking({"a"});
    state.playerList.front().userName = "b";
    fire(EventType_ArenaInfor);
    EXPECT_FALSE(find("Lv.0 b\n<峨眉>"));
    pass(0.6f);
    EXPECT_TRUE(find("Lv.0 b\n<峨眉>"));

    openTrials();
    trials.maxPhy = 5;
    fire(EventType_Athletics_refresh_martial);
    EXPECT_FALSE(find("0/5"));
    pass(0.6f);
    EXPECT_TRUE(find("0/5"));
}

TEST_F(arena_duels, ADoubleTapPaysOnce) {
    user.gold = 9;
    // With a maximum of 0 the stamina counts as full, and the add button would give a notice
    // instead of a request.
    trials.maxPhy = 5;
    for (auto [page, button, bytes] : {std::tuple(0, "刷新历练", "199:00 "),
                                       {0, "common/add.png", "199:04 "},
                                       {1, "更换对手", "199:01 "},
                                       {1, "arena/button-clear-cd.png", "199:03 "}})
        for (bool isAnswered : {true, false}) {
            enterScene();
            trials.state = std::uint8_t(page);
            state.arenaBaseInfo.exsTime = 60;
            openTrials();
            // Looked up once, before the first tap, so that the second lands on the same spot
            // whatever the event has done to the page.
            const Point place = at(button);
            tap(place);
            if (isAnswered) fire(EventType_Athletics_refresh_martial);
            pass(0.15f);
            quickTap(place);
            EXPECT_EQ(sent(), bytes) << button;
        }
}

TEST_F(arena_duels, NewsDuringAPressDoNotSwallowIt) {
    state.reportInfoList.push_back({70, "Bob"});
    openRanking({"a"});
    pass(0.4f);
    const Point button = at("战 报");
    touches::began(1, button);
    fire(EventType_ArenaInfor);
    pass(0.6f);
    touches::ended(1, button);
    pass(0.1f);
    // Drops the requests made so far, so that the check below sees the two presses alone.
    sent();
    for (int twice = 0; twice < 2; ++twice) press("详细战报");
    EXPECT_EQ(sent(), "111:46000000 111:46000000 ") << "the list stays open";
}

TEST_F(arena_duels, ReportListOutlivesThePageThatOpenedIt) {
    for (std::uint8_t i = 0; i < 9; ++i) state.reportInfoList.push_back({70u + i, "Bob", 0, i});
    openRanking({});
    press("战 报");
    rebuild();
    EXPECT_TRUE(finds({"您 战胜了 Bob", "Bob 战胜了 您"}));
    // With the list open this event must not send anything; once the list is closed, it and the
    // two that follow bring two requests in all.
    fire(EventType_Battle);
    EXPECT_EQ(sent(), "");

    touches::began(1, {500, 200});
    for (float y : {250.f, 300.f, 350.f}) touches::moved(1, {500, y});
    touches::ended(1, {500, 350});
    EXPECT_GT(all<RowList>().front()->getScrolledAway(), 50);

    tap(at("common/btn_close.png"));
    EXPECT_FALSE(find("详细战报"));
    fire(EventType_Battle);
    fire(EventType_Athletics_infor_change, {{"type", 2}});
    fire(EventType_Athletics_infor_change, {{"type", 3}});
    EXPECT_EQ(sent(), "197:0000 197:0100 ");
}

TEST_F(arena_duels, FlipFeeIsAskedForOnceAndItsYesSurvivesARebuild) {
    EXPECT_EQ(ArenaRules::flipFee(500), 10u);
    openRanking({"a"});
    // One short of the fee of 100, which is refused; exactly 100 is enough.
    user.tael = 99;
    press("更弱对手");
    EXPECT_TRUE(notices("银币不足100无法翻页！！！"));
    user.tael = 100;
    press("更弱对手");
    rebuild();
    EXPECT_EQ(sent(), "");
    press("确 定");
    // The yes given for the first flip holds for this one too, so it is sent without another
    // question.
    press("更强对手");
    EXPECT_EQ(sent(), "201:02 201:00 ");
}

TEST_F(arena_duels, CoolDownKeepsRealTimeUnderAFastBattle) {
    state.arenaBaseInfo.time = 60;
    openRanking({"a"});
    FrameLoop::get().getScheduler()->setTimeScale(3);
    // 6.4 real seconds take 6 whole ones off 60 and leave 54. Counted at triple speed, 19 would be
    // gone and 41 left.
    pass(6.4f);
    // The scheduler is reached through the shared frame loop, so its speed is put back for
    // whatever runs next.
    FrameLoop::get().getScheduler()->setTimeScale(1);
    EXPECT_EQ(state.arenaBaseInfo.time, 54);
    EXPECT_TRUE(find("下次挑战时间 00:00:54"));
}

TEST_F(arena_duels, OldPageDoesNotBringAClearedCoolDownBack) {
    trials.state = 1;
    state.arenaBaseInfo.exsTime = 60;
    openTrials();
    // At every moment between two rebuilds.
    for (int tenths = 0; tenths < 10; ++tenths) {
        // The count lives in the shared record. A replaced page that went on writing its own
        // remainder would overwrite the 0 from the message, and the shifting delay looks for a
        // moment when that happens.
        state.arenaBaseInfo.exsTime = 60;
        rebuild();
        pass(0.1f * float(tenths));
        receive(replies::trialsChanged(TrialChange::CoolDownCleared, trials));
        pass(1);
        EXPECT_EQ(state.arenaBaseInfo.exsTime, 0) << tenths;
    }
}

TEST_F(arena_duels, OddTrialsGiveASoundPage) {
    // An award reads as item and count: "14:5" shows as 经验珠 X 5. Malformed ones must not break the
    // page, and the sixth, "14:6", is not to be shown.
    for (const char* award : {"x:y:z", "14:5", "14", "", "0:7", "14:6", "14:7"})
        trials.athlTypeInfoList.push_back({.athlDifficulty = 9, .athlCategory = 99, .award = award});
    openTrials();
    EXPECT_TRUE(finds({"经验珠 X 5", " X 0", " X 7", "0/0"}));
    EXPECT_FALSE(find("经验珠 X 6"));
    // Gold is lacking and stamina is full at once, and the notice is about gold, so gold is
    // checked first.
    tap(at("common/add.png"));
    EXPECT_TRUE(notices("仙石不足！！！"));
    user.gold = 1;
    tap(at("common/add.png"));
    EXPECT_TRUE(notices("体力已经满了！！！"));
    EXPECT_EQ(sent(), "");
}

TEST_F(arena_duels, TheCountStandsOnItsBarHoweverWideTheWindow) {
    const Size usual = Stage::get().getSize();
    trials.maxPhy = 5;
    for (float width : {960.0f, 1387.0f}) {
        Stage::get().setSize({width, 640});
        for (auto [page, place] : {std::pair(0, 0.58f), {1, 0.55f}}) {
            trials.state = std::uint8_t(page);
            // winNum runs down: 5 shows as 0/5, and 0 means that all five are won. Page 1 thus
            // shows the same text that maxPhy gives on page 0.
            trials.winNum = 5;
            auto* dialog = ArenaPractiseDlg::create(current());
            const Rect bar = find("arena/exp_frame.png")->getWorldBox(), count = find("0/5")->getWorldBox();
            EXPECT_LT(count.right(), bar.right()) << width << ' ' << page;
            // The exact place is checked in the narrow window only, for example 0.58 * 960 = 556.8
            // on page 0.
            if (width < 1000) {
                EXPECT_NEAR(count.centre().x, place * width, 1) << page;
            }
            // Closed so that the next round's find cannot meet this dialog's bar and count.
            dialog->close();
        }
    }
    Stage::get().setSize(usual);
}

TEST_F(arena_duels, RunningTrialShowsAtOnceAndCanBeAbandonedAcrossARebuild) {
    // A winNum above 5 must still read 0/5, not a negative count.
    trials = {.winNum = 9, .state = 1, .athlCategory = 1, .award = "14:5"};
    trials.athlRivalInfoList = {{.userName = "a", .canFight = 1}, {.userName = "b", .canFight = 2}};
    state.arenaBaseInfo.exsTime = 60;
    openTrials();
    EXPECT_TRUE(finds({"经验珠X5", "0/5"}));
    EXPECT_FALSE(findsAny({"已战胜", "领取奖励", "一键挑战"}));
    press("挑战");
    EXPECT_TRUE(notices("您正处历练冷却时间，请稍后！"));

    state.arenaBaseInfo.exsTime = 0;
    // canFight 0 marks a beaten rival, whose button sends nothing; 1 offers the fight, which now
    // goes to "b", byte 62.
    trials.athlRivalInfoList.front().canFight = 0;
    trials.athlRivalInfoList.back().canFight = 1;
    rebuild();
    press("已战胜");
    EXPECT_EQ(sent(), "");
    press("挑战");
    EXPECT_EQ(sent(), "198:02010062 ");

    trials.winNum = 0;
    // A state of 7 must still give the page of a running trial, as 1 does.
    trials.state = 7;
    rebuild();
    press("挑战");
    EXPECT_TRUE(notices("满5次必须领奖后才能继续挑战!"));
    press("放弃历练");
    rebuild();
    press("确 定");
    EXPECT_EQ(sent(), "199:02 ");
}
