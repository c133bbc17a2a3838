/*
 * These tests put the tutorial into states where the control it points at is missing and check
 * that the player gets free again. begin() sets a step and lays the NewbieDlg overlay over the
 * current scene, tapPointed() taps where the overlay points, and pass() lets time run. A step
 * without its control is given up after about ten seconds, which ends the progress and sets the
 * pointer id to 0. The complaint reader collects the log line that goes with it.
 */
#include "UI/common/dialogs/PendingDlg.h"
#include "UI/common/guide/NewbieDlg.h"
#include "UI/common/kit/GuideSteps.h"
#include "UI/common/widgets/SpriteButton.h"
#include "UI/fighter/FighterDlg.h"
#include "UI/skill/SkillDlg.h"
#include "app/Hand.h"
#include "base/Complain.h"
#include "logic/NewbieLogic.h"
#include "logic/records/Fighter.h"
#include "logic/records/Item.h"
#include "logic/records/Scene.h"
#include "tests/common/DialogTest.h"
#include "tests/core/Connection.h"
#include "tests/fighter/Party.h"

// No step may lock the player in.
class tutorial_stuck : public DialogTest, public Party {
protected:
    // The guide is a singleton, so it is reset before each test and again in the destructor.
    void SetUp() override {
        connection.open();
        guide.init();
        setComplaintReader([this](const std::string& line) { complaints += line; });
    }
    ~tutorial_stuck() override {
        // The reader holds a pointer to this fixture and has to be taken out before the fixture is
        // gone.
        setComplaintReader(nullptr);
        guide.init();
    }

    void begin(int step) {
        guide.setPointerID(step);
        // The overlay belongs to the scene. The pointer kept here is replaced with each begin().
        overlay = NewbieDlg::create(current());
        pass(0.5f);
    }
    void tapPointed() {
        const auto pointer = overlay->getPointer();
        // A failed assertion leaves only this helper, not the test that called it.
        ASSERT_TRUE(pointer && pointer->step) << guide.getPointerID();
        tap(pointer->place.centre());
        pass(0.1f);
    }
    // A button of a screen that stays.
    SpriteButton* addControl(int step) {
        Dialog* screen = dialog();
        auto* button = SpriteButton::buttonWithColor([] {}, {60, 60});
        screen->addChild(button);
        button->setPosition(200, 200);
        GuideSteps::create(screen)->add({step}, button);
        return button;
    }

    NewbieLogic& guide = *NewbieLogic::sharedNewbieLogic();
    Connection connection;
    NewbieDlg* overlay = nullptr;
    std::string complaints;
};

TEST_F(tutorial_stuck, ABadStateEndsItsProgressAndTheNextTapReachesTheScreen) {
    const auto fighters = [this]() -> Node* { return FighterDlg::create(current(), FighterDlg::Equipment, false); };
    const auto skills = [this](int tab) { return [=, this]() -> Node* { return SkillDlg::create(current(), tab); }; };
    const struct {
        const char* what;
        std::function<void()> state;
        std::function<Node*()> screen;
        int firstStep, taps;
        // With 2406 and one tap the guide stands at 2407 when it gives up; with 4028 and two taps
        // it stands at 4030.
        int givenUp;  // 0 where the screen stops the progress itself
    } cases[] = {
        {"an empty bag", [] {}, fighters, 3107, 0, 3107},
        {"no companion", [] { std::erase_if(model().getFighters(), [](auto& f) { return f.first != 5; }); }, fighters,
         902, 0, 902},
        {"no cultivation", [] {}, skills(SkillDlg::Acupoints), 2406, 1, 2407},
        {"no book", [] {}, skills(SkillDlg::Acupoints), 4028, 2, 4030},
        {"four fighters",
         [this] {
             model().getFighters()[20] = {.id = 20, .level = 70};
             own(2220);
         },
         fighters, 3813, 1, 0},
    };
    for (const auto& bad : cases) {
        SCOPED_TRACE(bad.what);
        enterScene();
        // This temporary runs the Party constructor again, before the case's own change is laid
        // over its result.
        Party();
        bad.state();
        // A weak pointer, because closing the screen below may destroy it.
        const WeakPtr<Node> screen = bad.screen();
        begin(bad.firstStep);
        for (int i = 0; i < bad.taps; ++i) tapPointed();
        if (bad.givenUp) {
            // Half a second has gone by in begin(), so nine more stay just short of the limit and
            // the step must still stand. The next 1.5 seconds cross it.
            pass(9);
            EXPECT_EQ(guide.getPointerID(), bad.givenUp);
            pass(1.5f);
        } else {
            EXPECT_NE(connection.sent().find("208:"), std::string::npos) << "he is dressed all the same";
        }
        EXPECT_EQ(guide.getPointerID(), 0);
        // Exactly one complaint with the right step is expected, or none. The exchange also
        // empties the text for the next case.
        EXPECT_EQ(std::exchange(complaints, ""),
                  bad.givenUp ? format("The tutorial gives up step %d: its control is not there.", bad.givenUp) : "");

        // Something waiting for an answer could still lie over the close button, so it is closed
        // first.
        EventManager::sharedEventManager()->fire(EventType_PendingClose);
        ASSERT_TRUE(hand::find("common/btn_close.png"));
        tap(hand::middleOf(hand::find("common/btn_close.png")));
        EXPECT_FALSE(screen && screen->isOnStage());
        connection.sent();
    }
}

TEST_F(tutorial_stuck, TheTimeStandsDuringAFlightAndBehindADialogThatTakesTheTouches) {
    begin(802);
    model().getCity().toLoc = 9;
    pass(20);
    model().getCity().toLoc = 0;
    TimeoutPendingDlg::create(current(), 20);
    // The flight's 20 seconds do not count, nor do the first 20 of these 29 while the dialog is
    // up. With the half second of begin() that makes 9.5 seconds of waiting, and 1.5 more end it.
    pass(29);
    EXPECT_EQ(guide.getPointerID(), 802);
    pass(1.5f);
    EXPECT_EQ(guide.getPointerID(), 0);
}

TEST_F(tutorial_stuck, AStepWhoseControlGoesWaitsForTheNext) {
    const WeakPtr<SpriteButton> first = addControl(2407);
    begin(2407);
    pass(20);
    EXPECT_TRUE(overlay->getPointer()) << "a player may take his time";
    first->removeFromParent();
    pass(9);
    EXPECT_FALSE(overlay->getPointer());

    const WeakPtr<SpriteButton> second = addControl(2407);
    // The first control was gone for nine seconds, yet after five more the pointer is back: a new
    // control for the same step stops the wait.
    pass(5);
    EXPECT_TRUE(overlay->getPointer());
    second->getParent()->removeFromParent();
    // The wait starts afresh when the second control goes. Were the earlier nine seconds added,
    // the step would already be given up here.
    pass(9);
    EXPECT_EQ(guide.getPointerID(), 2407);
    pass(1.5f);
    EXPECT_EQ(guide.getPointerID(), 0);
}
