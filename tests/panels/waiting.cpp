/*
 * Checks the sign that covers the screen while a request is under way, and the hold on sending the
 * same thing again. A request goes out at once, and its sign is looked for after 0.6 seconds. It
 * ends with the event that answers it or, if none comes, by way of the clock. The last test
 * watches the heartbeat that notices a dead line.
 */
#include "UI/clan/ClanRequests.h"
#include "UI/common/dialogs/PendingDlg.h"
#include "UI/idle/IdleRequests.h"
#include "UI/mail/MailRequests.h"
#include "UI/practice/PracticeRequests.h"
#include "UI/trade/TradeRequests.h"
#include "devserver/replies/AutoRuns.h"
#include "logic/Bag.h"
#include "logic/records/Idle.h"
#include "tests/panels/PanelTest.h"

struct panels_waiting : PanelTest {
    // The sign that blocks the screen.
    static int signs() { return int(all<PendingDlg>().size()); }
};

// The window of most of them closes at once, and purse and goods change with the answer only.
TEST_F(panels_waiting, WhatIsPaidForIsSeenUnderWayAndPaidOnce) {
    // Each row pairs a call with the event that answers it and the bytes it sends. In the first,
    // b801 is 0x01b8 = 440, the goods asked for.
    const struct {
        const char* what;
        void (*pay)();
        EventType answer;
        const char* bytes;
    } cases[] = {
        {"goods", [] { Bag::buyItem(440, 1, 1); }, EventType_StoreBuy, "221:01b8010100 "},
        {"a donation", [] { clan::requestDonate(4, 500); }, EventType_ClanConstructArrived, "105:020401f4010000 "},
        {"a skill", [] { clan::requestUpgrade(3); }, EventType_ClanConstructArrived, "105:0503 "},
        {"a clan", [] { clan::requestFound("ab", "", ""); }, EventType_ClanCreate, "98:0200616200000000 "},
        {"from the depot", [] { clan::requestHandOut(2, 502, 3); }, EventType_ClanDepotArrived,
         "107:020200000000000000f6010300 "},
        {"an idle fight", [] { idle::requestHook(5010); }, EventType_HookUpdate, "157:92130000 "},
        {"an hour of it", idle::requestHookSpeedUp, EventType_HookUpdate, "159: "},
        {"a run", [] { idle::requestRun(AutoRun::Formation, 1, 1); }, EventType_FormationAutoFightUpdate,
         "152:000101 "},
        {"the end of a run", [] { idle::requestRunFinish(AutoRun::Dungeon, 1); }, EventType_CopyAutoFightUpdate,
         "150:0201 "},
        {"an hour less", [] { practice::requestHurry(5); }, EventType_RetreatOP, "55:02050000000001000000 "},
        {"a player's offer", [] { trade::requestBuy(7); }, EventType_TradeSaleLaunch, "135:0007000000 "},
    };
    for (const auto& [what, pay, answer, bytes] : cases) {
        SCOPED_TRACE(what);
        pay();
        pass(0.6f);
        EXPECT_EQ(signs(), 1);
        pay();
        // Two calls, but the bytes stand here once: the second came while the sign was up.
        EXPECT_EQ(sent(), bytes);

        pay();
        tellClock();
        fire(answer);
        pass(0.1f);
        EXPECT_EQ(signs(), 0);
        pay();
        EXPECT_EQ(sent(), std::string(bytes) + bytes);
        // Answers the last request as well, so that no wait is carried into the next row.
        fire(answer);
        pass(0.1f);
    }
}

TEST_F(panels_waiting, TheSpeedUpThatEndsTheIdleFightIsAnsweredByItsEnd) {
    idle::requestHookSpeedUp();
    pass(0.6f);
    EXPECT_EQ(signs(), 1);
    // The report has no time left in it, as the fight is over, and must still count as the answer.
    // Otherwise the second 159 would be held back.
    receive(replies::hook({.npcId = 5010}));
    pass(0.1f);
    EXPECT_EQ(signs(), 0);
    idle::requestHookSpeedUp();
    EXPECT_EQ(sent(), "159: 159: ");
}

TEST_F(panels_waiting, LettersThatAreAnsweredTogetherHaveOneSign) {
    // Different letters do not hold each other back: three requests leave, but they share one
    // sign.
    for (int letter : {1, 2, 3}) mail::requestAnswer(letter, mail::Accept);
    pass(0.6f);
    EXPECT_EQ(signs(), 1);
    EXPECT_EQ(sent(), "70:0100000000 70:0200000000 70:0300000000 ");
}

TEST_F(panels_waiting, ARefusalThatComesAsNothingBlocksForTwoSeconds) {
    clan::requestUpgrade(3);
    // A clock told at once does not lift the sign, which still stands after 1.9 seconds. The one
    // told after 2.1 seconds finds it overdue, and it goes.
    tellClock();
    pass(1.9f);
    EXPECT_EQ(signs(), 1);
    pass(0.2f);
    tellClock();
    pass(0.1f);
    EXPECT_EQ(signs(), 0);
}

// Up to ten seconds until the next heartbeat, two until the clock is asked for, and fifteen in vain.
TEST_F(panels_waiting, WhoOnlyWatchesIsToldWhenTheLineDies) {
    pass(16.5f);
    EXPECT_EQ(connection.results, std::vector{0});
    pass(11);
    // 16.5 and 11 seconds make 27.5, just over the 10 + 2 + 15 = 27 of the longest case. Only then
    // may the 3 be reported.
    EXPECT_EQ(connection.results, (std::vector{0, 3}));
}
