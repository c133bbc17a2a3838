/*
 * Drives the waiting dialogs through time with pass() and through events with fire(), and checks
 * when they show, block taps and end. A dialog held in a WeakPtr counts as gone once the pointer
 * turns false. The tap test instead looks at whether a dialog underneath gets the touch.
 */
#include "UI/common/dialogs/PendingDlg.h"
#include "core/Pair.h"
#include "logic/GameLogic.h"
#include "tests/common/DialogTest.h"
#include "time/Scheduler.h"

namespace {
struct Results : EventHandler {
    Results() { registerEvent(EventType_Connect); }
    void onEventFired(EventType, IPair* payload) override { all.push_back(payload->getInt("result")); }
    std::vector<int> all;
};
}  // namespace

class common_waiting : public DialogTest {
protected:
    // The scheduler is shared through FrameLoop, so a scale of 3 left behind would speed up later
    // tests.
    ~common_waiting() override { FrameLoop::get().getScheduler()->setTimeScale(1); }
    static void fire(EventType type) { EventManager::sharedEventManager()->fire(type); }
};

// The 0.5 second delay follows the time scale, the expiry does not. At speed 3 the checks fall at
// about 0.13, 0.43, 14.43 and 15.43 real seconds; 0.43 real seconds are 1.3 scaled ones, enough
// for the delay.
TEST_F(common_waiting, GivesUpAfterFifteenRealSeconds) {
    for (float speed : {1.0f, 3.0f}) {
        SCOPED_TRACE(speed);
        FrameLoop::get().getScheduler()->setTimeScale(speed);
        Results results;
        WeakPtr<Node> dialog = ui->showPending(EventType_PackUse, 0.5f);
        WeakPtr<Node> patient = ui->showPendingWithoutExpired(EventType_PackUse, 0.5f);
        pass(0.4f / speed);
        EXPECT_EQ(dialog->getChildrenCount(), 0);
        pass(0.3f);
        EXPECT_EQ(dialog->getChildrenCount(), 1);
        pass(14);
        EXPECT_TRUE(dialog && results.all.empty());
        pass(1);
        EXPECT_FALSE(dialog);
        // A single entry also shows that the patient dialog, waiting for the same event, reported
        // no result.
        EXPECT_EQ(results.all, std::vector{3});
        EXPECT_TRUE(patient);
        fire(EventType_PackUse);
        pass(0.1f);
        EXPECT_FALSE(patient);
    }
}

TEST_F(common_waiting, BlocksTheScreenUntilItEnds) {
    put(autoreleased(new Dialog(current(), Level::message, false)), "below");
    const std::tuple<const char*, std::function<Node*()>, std::function<void()>> cases[] = {
        {"answer", [&] { return ui->showPending(EventType_PackUse, 0.5f); }, [] { fire(EventType_PackUse); }},
        {"all closed", [&] { return ui->showPending(EventType_PackUse, 0.5f); }, [] { fire(EventType_PendingClose); }},
        {"no event", [&] { return ui->showPendingWithoutEvent(2); }, [] { pass(2.1f); }},
        {"no event, all closed", [&] { return ui->showPendingWithoutEvent(2); }, [] { fire(EventType_PendingClose); }},
        {"time", [&] { return ui->showTimeoutPending(2); }, [] { pass(2.1f); }},
    };
    // Taps are swallowed at once and after 0.2 seconds, so blocking does not wait for the 0.5
    // second delay.
    for (const auto& [name, open, end] : cases) {
        SCOPED_TRACE(name);
        ASSERT_TRUE(open());
        EXPECT_EQ(tap({400, 300}), "");
        pass(0.2f);
        EXPECT_EQ(tap({400, 300}), "");
        end();
        EXPECT_EQ(tap({400, 300}), "below+ below- ");
    }
}

TEST_F(common_waiting, AnswersWhetherItIsThere) {
    EXPECT_FALSE(GameLogic::sharedGameLogic()->hasUIObject("PendingDlg"));
    WeakPtr<Node> dialog = ui->showPending(EventType_PackUse, 0.5f);
    EXPECT_TRUE(GameLogic::sharedGameLogic()->hasUIObject("PendingDlg"));
    EXPECT_FALSE(GameLogic::sharedGameLogic()->hasUIObject("PendingDlg2"));
    EXPECT_TRUE(dialog->getParent());
}
