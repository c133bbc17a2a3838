/*
 * Runs the text commands of a tour against a small stage and checks what they press, wait for and
 * report. Press nodes register themselves on entering the stage and count the touches that end on
 * them. A step answers true or false, and one that fails must also name itself in the log.
 */
#include "app/Hand.h"
#include "app/Tour.h"
#include "base/Log.h"
#include "core/EventManager.h"
#include "input/Touches.h"
#include "tests/engine/StageTest.h"

namespace {
// Shows a text and counts its presses.
struct Press : Node {
    explicit Press(const std::string& text) : text(text) { setContentSize({100, 40}); }
    std::string getShownText() const override { return text; }
    bool onTouchBegan(Touch& touch) override { return hit(touch.current); }
    void onTouchEnded(Touch&) override { ++presses; }
    void onEnter() override {
        // The base must enter first, so that the node is on the stage when it registers for
        // touches.
        Node::onEnter();
        touches::add(this, 0, true);
    }
    std::string text;
    int presses = 0;
};

struct engine_tours : StageTest {
    // Hides the add of the base class, which is why that one is called by its full name below.
    Press* add(const std::string& text, Point at) {
        auto* press = autoreleased(new Press(text));
        press->setPosition(at);
        return StageTest::add(press);
    }
};
}  // namespace

TEST_F(engine_tours, TapFindsTheTopmostControlInSight) {
    Press *below = add("确定", {100, 100}), *onTop = add("确定", {300, 100}), *longer = add("确定购买？", {500, 100}),
          *hidden = add("确定", {700, 100});
    hidden->setVisible(false);
    // The longer text also contains this word and was added later, yet the node with exactly this
    // text gets the press; of the equal ones the later wins.
    EXPECT_TRUE(tour::runStep("tap \"确定\""));
    // A part of a text is enough when no text matches as a whole.
    EXPECT_TRUE(tour::runStep("tap \"购买\""));
    EXPECT_TRUE(tour::runStep("tap 110 110"));
    EXPECT_EQ(std::vector({below->presses, onTop->presses, longer->presses, hidden->presses}),
              (std::vector{1, 1, 1, 0}));
}

TEST_F(engine_tours, AnEventCountsOnceAndOnlyAfterTheLastAction) {
    auto fire = [] { EventManager::sharedEventManager()->fire(EventType_Connect); };
    fire();
    hand::wait(2);
    EXPECT_TRUE(tour::runStep("wait event Connect"));
    // The first wait used the event up, so this one runs into its limit of 0.1.
    EXPECT_FALSE(tour::runStep("wait event Connect 0.1"));
    fire();
    hand::wait(2);
    // The tap succeeds although nothing lies there; as an action it makes the event before it too
    // old to count.
    EXPECT_TRUE(tour::runStep("tap 1 1"));
    EXPECT_FALSE(tour::runStep("wait event Connect 0.1"));
}

TEST_F(engine_tours, AStepThatCannotBeDoneIsNamed) {
    // Left of the screen, so the control exists but is not in sight.
    add("确定", {-500, 100});
    // Covers missing and malformed arguments, unknown words, one that merely begins like a known
    // word, and a path that cannot be written because /dev/null is no folder.
    for (std::string step : {"tap \"确定\"", "tap 1", "tap x y", "type abc", "key nothing", "wait text \"没有\" 0.1",
                             "dance", "waiting 3", "shot /dev/null/all.png"}) {
        std::string line;
        setLogReader([&](const std::string& text) { line = text; });
        EXPECT_FALSE(tour::runStep(step));
        EXPECT_NE(line.find(step), std::string::npos) << line;
    }
}

TEST_F(engine_tours, TheMonkeyRepeatsItself) {
    auto presses = [&](const char* seed) {
        // Sets the stage up anew for each round, so that the seed alone can make a difference.
        SetUp();
        std::vector<Press*> all;
        std::vector<int> counts;
        // Four columns 240 apart and three rows 200 apart spread the presses enough for two seeds
        // to give different counts.
        for (int i = 0; i < 12; ++i) all.push_back(add("", {float(i % 4) * 240, float(i / 4) * 200}));
        EXPECT_TRUE(tour::runStep(std::string("monkey 200 ") + seed));
        for (Press* press : all) counts.push_back(press->presses);
        return counts;
    };
    auto first = presses("7");
    EXPECT_EQ(first, presses("7"));
    EXPECT_NE(first, presses("8"));
}
