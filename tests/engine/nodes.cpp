/*
 * Checks the scene tree and its clocks: how the stage fits the window, where nodes and layers
 * stand, drawing order, touches, timers and the change of scenes. Timers and motions move on when
 * FrameLoop makes a frame, which the tests do by hand, and on a scheduler of their own by calling
 * its update. Stage and FrameLoop are shared by the tests, so each test that changes them puts
 * sizes and time scale back or leaves the stage without a scene.
 */
#include <gtest/gtest.h>

#include "scene/Layer.h"
#include "scene/Motions.h"
#include "scene/Scene.h"
#include "scene/Stage.h"
#include "time/FrameLoop.h"
#include "time/Scheduler.h"

namespace {
// Counts its updates and adds up their time, so a test can tell how often it was called and by
// which clock.
struct Screen : Layer {
    static Screen* create() { return autoreleased(new Screen); }
    void update(float dt) override {
        ++updates;
        time += dt;
    }
    int updates = 0;
    float time = 0;
};

void frames(int count, float dt = 0.1f) {
    while (count--) FrameLoop::get().frame(dt);
}
}  // namespace

TEST(engine_nodes, TheWholeStageIsShownAtOneScaleWithBorders) {
    Stage& stage = Stage::get();
    // Kept to be restored at the end, since later tests use the same stage.
    const Size frame = stage.getFrameSize(), size = stage.getSize();
    stage.setSize({960, 640});
    // The smaller of the two ratios is the scale: 2400/960 = 2.5 and 1280/640 = 2 give 2. The view
    // is then 1920 wide, and the 480 left over make two borders of 240. In the last case 0.5 wins,
    // and the borders of 160 lie above and below.
    for (auto [pixels, view, scale] :
         std::vector<std::tuple<Size, Rect, float>>{{{960, 640}, {0, 0, 960, 640}, 1},
                                                    {{2400, 1280}, {240, 0, 1920, 1280}, 2},
                                                    {{480, 640}, {0, 160, 480, 320}, 0.5f}}) {
        stage.setFrameSize(pixels);
        EXPECT_EQ(stage.getViewport(), view);
        EXPECT_EQ(stage.getViewScale(), scale);
        // The frame counts y downwards and the stage upwards, so the view's first corner is the
        // stage's upper left one, (0, 640).
        EXPECT_EQ(stage.fromFrame({view.x, view.y}), Point(0, 640));
        EXPECT_EQ(stage.fromFrame({view.right(), view.top()}), Point(960, 0));
        EXPECT_EQ(stage.toFrame({960, 0}), Point(view.right(), view.top()));
    }
    stage.setFrameSize(frame);
    stage.setSize(size);
}

TEST(engine_nodes, LayersStandOnTheirCornerAndScaleAboutTheirCentre) {
    RefPtr<Node> parent = Node::create();
    Node *plain = Node::create(), *layer = Layer::create();
    for (Node* node : {plain, layer}) {
        parent->addChild(node);
        node->setContentSize({100, 50});
        node->setAnchor({0.5f, 0.5f});
        node->setPosition(200, 100);
        node->setScale(2);
    }
    // Scaled by 2, both are 200 by 100. The plain node has its centre at (200, 100). The layer
    // puts its unscaled corner there, so its centre is at (250, 125), and the box grows around
    // that to begin at (150, 75).
    EXPECT_EQ(plain->getWorldBox(), Rect(100, 50, 200, 100));
    EXPECT_EQ(layer->getWorldBox(), Rect(150, 75, 200, 100));
    layer->setPlacedByAnchor(true);
    EXPECT_EQ(layer->getWorldBox(), Rect(100, 50, 200, 100));
    plain->setRotation(90);
    EXPECT_NEAR(plain->convertToWorld({100, 25}).y, 0, 0.01);  // clockwise: the right edge points down
    Point there = plain->convertToNode(plain->convertToWorld({7, 9}));
    EXPECT_NEAR(there.x, 7, 0.01);
    EXPECT_NEAR(there.y, 9, 0.01);
}

TEST(engine_nodes, ChildrenAreOrderedByZAndThenByAdding) {
    RefPtr<Node> parent = Node::create();
    Node *a = Node::create(), *b = Node::create(), *c = Node::create(), *under = Node::create();
    parent->addChild(a, 1, 7);
    parent->addChild(b, 0, 7);
    parent->addChild(c, 1);
    parent->addChild(under, -1);
    parent->addChild(nullptr);
    // a has the tag 7 as well and was added first, but b comes before it by its lower z. A child
    // added without a tag is not found under 0.
    EXPECT_EQ(parent->getChildByTag(7), b);
    EXPECT_EQ(parent->getChildByTag(0), nullptr);
    EXPECT_TRUE(c->isDrawnAbove(a));
    // A negative z puts a child below its own parent.
    EXPECT_TRUE(parent->isDrawnAbove(under));
    b->setZ(2);
    EXPECT_TRUE(b->isDrawnAbove(c));
    Node *deepInA = Node::create(), *deepUnder = Node::create();
    a->addChild(Node::create());
    a->getChildren().front()->addChild(deepInA);
    under->addChild(deepUnder);
    // Nodes of different depth are compared by the branches in which they hang: c lies above
    // whatever is in a, since it was added after a with the same z. Asking both ways round makes
    // sure that the order does not contradict itself.
    EXPECT_TRUE(deepInA->isDrawnAbove(parent) && !parent->isDrawnAbove(deepInA));
    EXPECT_TRUE(parent->isDrawnAbove(deepUnder) && !deepUnder->isDrawnAbove(parent));
    EXPECT_TRUE(c->isDrawnAbove(deepInA) && !deepInA->isDrawnAbove(c));
    EXPECT_TRUE(deepInA->isDrawnAbove(deepUnder));
}

TEST(engine_nodes, HiddenAncestorsAndClipsRefuseTouches) {
    RefPtr<Node> window = Node::create();
    Node *list = Node::create(), *row = Node::create();
    window->addChild(list);
    list->addChild(row);
    window->setContentSize({100, 100});
    row->setContentSize({100, 20});
    row->setPosition(0, 90);
    // The row reaches from 90 to 110, past the window's 100. Without clipping the part outside can
    // be touched.
    EXPECT_TRUE(row->hit({50, 105}));
    window->setClipping(true);
    EXPECT_FALSE(row->hit({50, 105}));
    EXPECT_TRUE(row->hit({50, 95}));
    // A width of zero cannot be undone to bring the point into the row, so this must count as a
    // miss.
    row->setScaleX(0);
    EXPECT_FALSE(row->hit({50, 95}));
    row->setScaleX(1);
    list->setVisible(false);
    EXPECT_FALSE(row->hit({50, 95}));
}

TEST(engine_nodes, TimersRestOffStageAndEndWithTheRemoval) {
    RefPtr<Screen> screen = Screen::create();
    screen->scheduleUpdate();
    int once = 0;
    screen->schedule("later", 0.1f, [](float) { FAIL(); });
    // The same name replaces the first timer, which would fail the test if it ran.
    screen->scheduleOnce("later", 0.25f, [&](float) { ++once; });
    frames(2);
    EXPECT_EQ(screen->updates, 0);
    Scene* scene = Scene::create();
    scene->addChild(screen);
    Stage::get().showScene(scene);
    frames(5);
    EXPECT_EQ(screen->updates, 5);
    EXPECT_EQ(once, 1);
    // A clock of the game's own is left as well.
    RefPtr<Scheduler> realTime = RefPtr<Scheduler>::adopt(new Scheduler);
    realTime->schedule(screen, "beat", {}, [](float) { FAIL(); });
    screen->removeFromParent();
    // Coming back on stage does not revive the timers: updates stays at 5.
    scene->addChild(screen);
    frames(2);
    realTime->update(0.1f);
    EXPECT_EQ(screen->updates, 5);
    Stage::get().showScene(nullptr);
}

TEST(engine_nodes, HiddenNodesLiveOn) {
    Scene* scene = Scene::create();
    Screen* screen = Screen::create();
    scene->addChild(screen);
    Stage::get().showScene(scene);
    // Being hidden affects drawing and touches, not time: five frames of 0.1 bring five updates
    // and half the way.
    scene->setVisible(false);
    screen->scheduleUpdate();
    screen->runMotion(MoveBy::create(1, {100, 0}));
    frames(5);
    EXPECT_EQ(screen->updates, 5);
    EXPECT_FLOAT_EQ(screen->getPositionX(), 50);
    Stage::get().showScene(nullptr);
}

TEST(engine_nodes, ALongFrameIsOneTickAndAPauseIsNone) {
    Scene* scene = Scene::create();
    Stage::get().showScene(scene);
    std::vector<float> ticks;
    scene->schedule("tick", 0.1f, [&](float dt) { ticks.push_back(dt); });
    // A frame of 2 is twenty intervals long but makes one call that gets the whole time. The
    // paused frames are dropped, so the next call gets 0.25 and not 3.25.
    frames(1, 2);
    FrameLoop::get().pause();
    frames(3, 1);
    FrameLoop::get().resume();
    frames(1, 0.25f);
    EXPECT_EQ(ticks, (std::vector<float>{2, 0.25f}));
    Stage::get().showScene(nullptr);
}

// The clock is neither handed down to children nor followed by motions.
TEST(engine_nodes, AnotherClockDropsTheTimersOfTheOldOneAndServesTimersOnly) {
    RefPtr<Scheduler> realTime = RefPtr<Scheduler>::adopt(new Scheduler);
    Scene* scene = Scene::create();
    RefPtr<Screen> slow = Screen::create(), fast = Screen::create();
    scene->addChild(slow);
    slow->addChild(fast);
    Stage::get().showScene(scene);
    slow->scheduleOnce("lost", 0, [](float) { FAIL(); });
    // The timer set before belongs to the old clock and must not run on either one.
    slow->setScheduler(realTime);
    slow->scheduleUpdate();
    slow->runMotion(MoveBy::create(1, {100, 0}));
    fast->scheduleUpdate();
    // One frame of 0.1 now counts as 0.3 for the loop's own clock. fast, though a child of slow,
    // and the motion of slow follow it: 0.3 and 30. The update of slow gets the plain 0.1 of
    // realTime.
    FrameLoop::get().getScheduler()->setTimeScale(3);
    frames(1);
    realTime->update(0.1f);
    FrameLoop::get().getScheduler()->setTimeScale(1);
    EXPECT_FLOAT_EQ(slow->time, 0.1f);
    EXPECT_FLOAT_EQ(fast->time, 0.3f);
    EXPECT_FLOAT_EQ(slow->getPositionX(), 30);
    Stage::get().showScene(nullptr);
}

TEST(engine_nodes, ASceneReplacedFromItsOwnTimerRunsOnToTheEndOfTheCall) {
    Scene *first = Scene::create(), *second = Scene::create();
    Screen* screen = Screen::create();
    first->addChild(screen);
    Stage::get().showScene(first);
    WeakPtr<Screen> weak = screen;
    // The stage holds the old scene, so showing the second one would destroy the screen whose
    // callback is running. It has to live until the call returns, which the write to updates
    // relies on, and be gone after the frame.
    screen->schedule("leave", 0, [screen, second](float) {
        Stage::get().showScene(second);
        EXPECT_EQ(Stage::get().getScene(), second);
        EXPECT_FALSE(screen->isOnStage());
        screen->updates = 7;
    });
    frames(1);
    EXPECT_EQ(weak.get(), nullptr);
    frames(1);
    Stage::get().showScene(nullptr);
}
