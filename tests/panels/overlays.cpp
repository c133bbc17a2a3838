/*
 * Checks the layers that lie over a scene: broadcast messages, a target on the map, the catch-all
 * for taps, the icon of a gained item and short notices. Each test puts an overlay into the
 * current scene, moves time on with pass(), and then looks at what can be found on the screen or
 * counts the taps that came through. Some state is shared through GameLogic and the guide, such as
 * the bag's rectangle and the pointer.
 */
#include "UI/common/widgets/AddItemNode.h"
#include "UI/panels/GmPanel.h"
#include "UI/panels/HomeSpacePanel.h"
#include "UI/panels/NotifyPanel.h"
#include "UI/panels/TargetPanel.h"
#include "UI/panels/TouchPanel.h"
#include "draw/Sprite.h"
#include "logic/GameLogic.h"
#include "logic/records/Panels.h"
#include "tests/panels/PanelTest.h"

struct panels_overlays : PanelTest {};

TEST_F(panels_overlays, EachMessageCrossesOnceAndTheBroadcastGoesOn) {
    GmData& messages = model.getGmData();
    messages = {1, "to all", {"first", "second"}};
    GmPanel::create(current());
    EXPECT_TRUE(GameLogic::sharedGameLogic()->hasUIObject("GmPanel"));
    std::string shown;
    // The expected text has 20 characters and the limit is 40, so a message that crosses twice
    // still gets recorded and fails the comparison.
    for (int i = 0; i < 120 && shown.size() < 40; ++i) {
        for (const char* text : {"first", "second", "to all"})
            if (find(text) && !shown.ends_with(std::string(text) + " ")) shown += std::string(text) + " ";
        // With action at 0 the broadcast stops coming back, and the panel can end and leave the
        // list of UI objects.
        if (shown.ends_with("to all ")) messages.action = 0;
        pass(1);
    }
    EXPECT_EQ(shown, "first second to all ");
    EXPECT_FALSE(GameLogic::sharedGameLogic()->hasUIObject("GmPanel"));

    // A script may clear the list while one of its messages is on its way.
    messages.user_msg = {"gone"};
    GmPanel::create(current());
    messages.user_msg.clear();
    pass(60);
    EXPECT_FALSE(find("gone"));
}

TEST_F(panels_overlays, OnlyTheCurrentTargetTakesTapsAndHasOneArrow) {
    Node* map = Node::create();
    map->setContentSize({1400, 640});
    current()->addChild(map);
    int taps = 0;
    TargetPanel* target = TargetPanel::create(map, [&] { ++taps; });
    target->positionMode = TargetPanel::BottomLeft;
    Sprite* flag = Sprite::create("copy/copyLeave.png");
    target->setSprite(flag);
    target->setPosition(10, 50);
    EXPECT_EQ(target->getPosition(), Point(220 + 96, 320));

    const Point middle = target->getWorldBox().centre();
    tap(middle);
    EXPECT_EQ(taps, 0);
    target->SetOnVisible(true);
    target->SetOnVisible(true);
    // The target and one arrow: the second SetOnVisible(true) must not add another.
    EXPECT_EQ(map->getChildrenCount(), 2);
    tap(middle);
    // The child with tag 2 is the arrow, and a tap on it counts like one on the target.
    tap(map->getChildByTag(2)->getWorldBox().centre());
    EXPECT_EQ(taps, 2);
    map->removeChild(target);
    EXPECT_EQ(map->getChildrenCount(), 0);
    // With an arrow on the map that goes as well.
    TargetPanel* last = TargetPanel::create(map, nullptr);
    last->setSprite(Sprite::create("copy/copyLeave.png"));
    last->SetOnVisible(true);
    enterScene();
    pass(0.1f);
}

TEST_F(panels_overlays, MapHearsWhatNothingElseTakesUnlessTheTutorialPoints) {
    struct Home : Node, HomeSpacePanelDelegate {
        void onHomeSpacePanelClick() override { ++clicks; }
        int clicks = 0;
    };
    RefPtr<Home> home = autoreleased(new Home);
    HomeSpacePanel::create(current(), home);
    TouchPanel::create(current());
    guide.setPointerID(0);
    tap({100, 100});
    EXPECT_EQ(home->clicks, 1);
    guide.setPointerID(102);
    // A pointer is set, so this tap must not reach the delegate and the count stays at 1.
    tap({100, 100});
    guide.setPointerID(0);
    EXPECT_EQ(home->clicks, 1);
}

TEST_F(panels_overlays, WhatThePlayerGainsFliesToTheBag) {
    const Rect bag(800, 10, 60, 60);
    GameLogic::sharedGameLogic()->setBtnPackRect(bag);
    AddItemNode::create(current());
    ui->addItem(502);
    ui->update(1);
    const std::string icon = GameLogic::sharedGameLogic()->getItemFile(502);
    float nearest = 1000;
    // Looks 25 times, every 0.05 seconds, because the icon is near the bag for a moment only and
    // is gone when the loop ends.
    for (int i = 0; i < 25; ++i, pass(0.05f)) nearest = std::min(nearest, bag.centre().distance(at(icon)));
    EXPECT_LT(nearest, 40);
    EXPECT_FALSE(find(icon));
}

TEST_F(panels_overlays, ANoticeReplacesTheLastAndGoesInRealTime) {
    NotifyPanel::create(current(), "old", 0);
    NotifyPanel::create(current(), "new", 1);
    EXPECT_FALSE(find("old"));
    EXPECT_TRUE(find("new"));
    pass(1.2f);
    EXPECT_FALSE(find("new"));
}
