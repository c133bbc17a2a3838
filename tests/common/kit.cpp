/*
 * Exercises the helpers that screens are built from: number entry, countdowns, lifting a dialog
 * above the keyboard, tutorial steps and red badges. A test attaches a helper to a dialog or the
 * scene, changes its input, such as typed text, clock, keyboard or events, and compares what it
 * shows or reports. Clock, scheduler speed, tutorial step and badge counts are shared between
 * tests, so their values are set or put back around the checks.
 */
#include "UI/common/base/UIAdapter.h"
#include "UI/common/kit/Badges.h"
#include "UI/common/kit/CountStepper.h"
#include "UI/common/kit/Countdown.h"
#include "UI/common/kit/GuideSteps.h"
#include "UI/common/kit/KeyboardLift.h"
#include "UI/common/kit/RedPointManager.h"
#include "UI/common/kit/ScreenKit.h"
#include "UI/common/widgets/EditBox2.h"
#include "UI/common/widgets/TabButton.h"
#include "logic/DataManager.h"
#include "logic/NewbieLogic.h"
#include "tests/common/DialogTest.h"
#include "tests/core/Traditional.h"
#include "time/FrameLoop.h"
#include "time/Scheduler.h"
#include "time/WallClock.h"

class common_kit : public DialogTest {
protected:
    static SpriteButton* area(Press press, Size size = {40, 40}) {
        return SpriteButton::buttonWithColor(std::move(press), size);
    }
};

TEST_F(common_kit, AnOutlinedTextTurnsTraditionalWhenItIsRewritten) {
    const Traditional language;
    // Made with another word first, because the rewriting is what is tested: the outline must not
    // keep the new text from being converted.
    Label* label = putText(current(), "帮", {50, 50}, {.outline = true});
    label->setString("爱国");
    EXPECT_EQ(label->getShownText(), "愛國");
}

// --- Numbers

TEST_F(common_kit, TypedNumbersSaturate) {
    using Typed = CountStepper::Typed;
    struct Case {
        std::string text;
        Typed typed;
        int count;
    };
    Dialog* owner = dialog();
    auto* box = UIAdapter::sharedUIAdapter()->createEditBox({80, 26});
    owner->addChild(box);
    int pile = 20;
    // The limit is a function, so the stepper follows `pile` when it changes later. It refers to a
    // local variable and may not be asked after the test body ends.
    auto* stepper = CountStepper::create(owner, {.highest = [&] { return pile; }});
    stepper->showIn(box);
    for (const Case& c : {Case{"7", Typed::Number, 7},
                          {"", Typed::Empty, 1},
                          {"0", Typed::Number, 1},
                          {"3x", Typed::NoNumber, 1},
                          {"-3", Typed::NoNumber, 1},
                          {"21", Typed::TooLarge, 20},
                          {"99999999999999999999", Typed::TooLarge, 20}}) {
        // `getCount` and `check` judge the text without touching it; only `read` writes the number
        // back. So "3x" stays in the box through the first two and then becomes "1", while twenty
        // nines become "20".
        box->setText(c.text);
        EXPECT_EQ(stepper->getCount(), c.count) << c.text;
        EXPECT_EQ(stepper->check(), c.typed) << c.text;
        EXPECT_EQ(box->getText(), c.text);
        EXPECT_EQ(stepper->read(), c.typed) << c.text;
        EXPECT_EQ(box->getText(), std::to_string(c.count));
    }
    box->setText("5");
    stepper->step(1);
    EXPECT_EQ(box->getText(), "6");
    pile = 0;
    // An empty pile brings the count to 0, below the 1 that otherwise is the least.
    stepper->setMax();
    EXPECT_EQ(stepper->getCount(), 0);
}

TEST_F(common_kit, StepperRefusesFurtherDigits) {
    auto* owner = autoreleased(new Dialog);
    TextField* field = UIAdapter::sharedUIAdapter()->createTextField("1", 70, 14, 14);
    CountStepper::create(owner, {.digits = 2})->showIn(field);
    // The first digit takes the place of the preset 1, the second follows it, and the third is
    // refused at two digits, which leaves "42".
    for (const char* digit : {"4", "2", "9"}) field->insertText(digit, 1);
    EXPECT_EQ(field->getString(), "42");
}

TEST_F(common_kit, CountdownRunsInRealTimeAndEndsOnce) {
    std::string told;
    auto count = [&](int seconds) {
        told.clear();
        auto* countdown = Countdown::create(
            current(), seconds, [&](int rest) { told += std::to_string(rest) + " "; }, [&] { told += "end "; });
        // The scheduler runs three times as fast while 2.5 s pass. A countdown that followed it
        // would tell far more than "9 8 7".
        FrameLoop::get().getScheduler()->setTimeScale(3);
        pass(2.5f);
        FrameLoop::get().getScheduler()->setTimeScale(1);
        // Stopped so that it tells nothing more once the next call has emptied `told`.
        countdown->stop();
        return told;
    };
    EXPECT_EQ(count(2), "2 1 0 end ");
    EXPECT_EQ(count(0), "0 end ");
    EXPECT_EQ(count(9), "9 8 7 ");

    told.clear();
    auto* countdown = Countdown::create(current(), 0, [&](int rest) { told += std::to_string(rest) + " "; });
    countdown->restart(5);
    pass(1.7f);
    // The restart comes 0.7 s into a second. Had that fraction been kept, the 2 would follow after
    // 0.3 s; within 0.8 s it must not.
    countdown->restart(3);
    pass(0.8f);
    EXPECT_EQ(told, "0 5 4 3 ") << "a second begins with the restart";
}

TEST_F(common_kit, CountdownKnowsOfASleepAndOfNoClockThatIsSetBack) {
    std::string told;
    Countdown::create(current(), 500, [&](int rest) { told += std::to_string(rest) + " "; });
    // A clock that jumps ahead by 300 takes 500 to 200 on the next frame. Setting it back by 3600
    // gives nothing back, and one more second leads to 199.
    wallClock::set(wallClock::now() + 300);
    frame(0.05f);
    wallClock::set(wallClock::now() - 3600);
    pass(1);
    wallClock::set(0);
    EXPECT_EQ(told, "500 200 199 ");
}

TEST_F(common_kit, RaisedDialogComesHome) {
    Dialog* owner = dialog();
    Point home = owner->getPosition();
    KeyboardLift::create(owner, 60, 0.1f);
    auto type = [&](float keyboardHeight) {
        keyboard::setShown(true, {0, 0, 960, keyboardHeight});
        pass(0.2f);
        float raised = owner->getPositionY() - home.y;
        keyboard::setShown(false);
        // Shorter than the 0.1 s given to `create`, so the next keyboard comes while the dialog is
        // still on its way down. It must rise to 60 above its home, not 60 above where it happens
        // to be.
        pass(0.05f);
        return raised;
    };
    EXPECT_EQ(type(0), 0);
    EXPECT_EQ(type(300), 60);
    EXPECT_EQ(type(300), 60) << "before it was back";
    pass(0.3f);
    EXPECT_EQ(owner->getPosition(), home);
}

// --- Tutorial

TEST_F(common_kit, OnlyTheScreenThatHasThePointerActs) {
    NewbieLogic& guide = *NewbieLogic::sharedNewbieLogic();
    auto touch = [&](int step) {
        log.clear();
        guide.setPointerID(step);
        guide.startReport();
        Pair id;
        id.set("id", step);
        EventManager::sharedEventManager()->fire(EventType_NewbieTouch, id);
        // If nothing was reported, a step that is still set means the tutorial waits; a step of 0
        // means it was stopped.
        return log + (guide.HasReport() ? "reported" : guide.getPointerID() ? "waits" : "stopped");
    };
    // Two questions at the same place.
    Dialog* dialogs[2];
    for (int i = 0; i < 2; ++i) {
        dialogs[i] = dialog();
        auto* button = area([=, this] { log += std::to_string(i) + " "; });
        dialogs[i]->addChild(button);
        auto* steps = GuideSteps::create(dialogs[i]);
        steps->add({4004}, button);
        // Only the first dialog gets these two steps. The condition of 704 is false, so its button
        // is not pressed and the tutorial stops.
        if (i == 0) steps->add({704}, button, [] { return false; });
        if (i == 0) steps->add({101}, button, [this] { enterScene(); });
    }
    // Both dialogs registered 4004 at the same place, and the one that registered last answers.
    EXPECT_EQ(touch(4004), "1 reported");
    EXPECT_EQ(touch(704), "stopped");
    dialogs[0]->removeChild(nullptr);
    dialogs[1]->close();
    // When the newer dialog closes, its step does not fall back to the older one, which is still
    // open.
    EXPECT_EQ(guide.getNewbiePointerRect(4004), Rect());
    EXPECT_EQ(touch(4004), "waits");
    // A page that is rebuilt: the old one goes after the new one has registered.
    GuideSteps* pages[2];
    for (int i = 0; i < 2; ++i)
        (pages[i] = GuideSteps::create(dialogs[0]))->addArea({902}, {10, 20, 30, 40}, [=, this] {
            log += i ? "new " : "old ";
        });
    // The old page leaves after the new one has taken over step 902, so its removal must not erase
    // the entry of the new page.
    pages[0]->removeFromParent();
    EXPECT_EQ(touch(902), "new reported");
    EXPECT_EQ(guide.getNewbiePointerRect(902), Rect(10, 20, 30, 40));
    pages[1]->clear();
    EXPECT_EQ(guide.getNewbiePointerRect(902), Rect());
    EXPECT_EQ(touch(101), "reported") << "though the step replaces the scene";
    EXPECT_EQ(guide.getNewbiePointerRect(101), Rect());
    guide.setPointerID(0);
}

// --- Badges

TEST_F(common_kit, SelectingATabLowersTheBadgeOfItsButton) {
    struct HotPanel : Panel {
        using Panel::Panel;
        std::string getKey() override { return "hotPanel"; }
    };
    RedPointManager& points = *RedPointManager::getInstance();
    points.init();
    // Counts from earlier tests would otherwise add to those checked here.
    points.clear();
    DataManager::sharedDataManager()->getActivityRed() = {{7, 1}, {8, 0}};

    auto* panel = autoreleased(new HotPanel(current(), 97, -130));
    panel->setContentSize({100, 100});
    auto* button = area({});
    panel->addChild(button);
    button->setPosition(50, 50);
    panel->addToTouchList(points.decoratePanelBtn(panel, button, "activity"));
    // Raises the count of the button to 1, the badge that a seen tab has to lower again.
    points.PanelBtnRedCountRetain("hotPanel", "activity");
    const auto unseen = [&] { return points.searchPanelBtnRedCount("hotPanel", "activity"); };
    EXPECT_EQ(unseen(), 1);
    tap({50, 50});

    TabButton* tabs[] = {TabButton::create({}, "甲", 7), TabButton::create({}, "乙", 8),
                         TabButton::create({}, "丙", 7)};
    for (TabButton* tab : tabs) {
        current()->addChild(tab);
        points.registerHandle(tab->getTag(), tab);
    }
    // One sign for each badge in the order of `tabs`: a star if it is visible, a dot if it is
    // hidden.
    auto dots = [&] {
        std::string shown;
        for (TabButton* tab : tabs)
            for (const auto& child : tab->getChildren())
                if (dynamic_cast<RedDot*>(child.get())) shown += child->isVisible() ? '*' : '.';
        return shown;
    };
    // Key 99 has no tab registered, and telling it must change nothing.
    for (int id : {7, 8, 99}) points.notify(id);
    EXPECT_EQ(dots(), "**.") << "the first of a key keeps it";
    // Tab 8 is lit although its count is 0, so selecting it leaves the button at 1. Tab 7 has a
    // count of 1 and brings the button to 0.
    tabs[1]->setSelect(true);
    EXPECT_EQ(unseen(), 1) << "nothing was to be seen there";
    tabs[0]->setSelect(true);
    EXPECT_EQ(unseen(), 0);
    EXPECT_EQ(dots(), "...");
    tabs[0]->setSelect(false);
    // Once seen, tab 7 stays dark on a further notice, even when it is no longer selected.
    points.notify(7);
    EXPECT_EQ(dots(), "...");

    // The same tab behind another button has not been seen.
    points.setRunDialog("payReward");
    points.notify(7);
    EXPECT_EQ(dots(), "*..");
}
