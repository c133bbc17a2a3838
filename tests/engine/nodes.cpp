#include <gtest/gtest.h>

#include "scene/Layer.h"
#include "scene/Scene.h"
#include "scene/Stage.h"
#include "time/FrameLoop.h"
#include "time/Scheduler.h"

namespace {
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
    EXPECT_EQ(parent->getChildByTag(7), b);
    EXPECT_EQ(parent->getChildByTag(0), nullptr);
    EXPECT_TRUE(c->isDrawnAbove(a));
    EXPECT_TRUE(parent->isDrawnAbove(under));
    b->setZ(2);
    EXPECT_TRUE(b->isDrawnAbove(c));
}

TEST(engine_nodes, HiddenAncestorsAndClipsRefuseTouches) {
    RefPtr<Node> window = Node::create();
    Node *list = Node::create(), *row = Node::create();
    window->addChild(list);
    list->addChild(row);
    window->setContentSize({100, 100});
    row->setContentSize({100, 20});
    row->setPosition(0, 90);
    EXPECT_TRUE(row->hit({50, 105}));
    window->setClipping(true);
    EXPECT_FALSE(row->hit({50, 105}));
    EXPECT_TRUE(row->hit({50, 95}));
    list->setVisible(false);
    EXPECT_FALSE(row->hit({50, 95}));
}

TEST(engine_nodes, TimersRestOffStageAndEndWithTheRemoval) {
    RefPtr<Screen> screen = Screen::create();
    screen->scheduleUpdate();
    int once = 0;
    screen->schedule("later", 0.1f, [](float) { FAIL(); });
    screen->scheduleOnce("later", 0.25f, [&](float) { ++once; });
    frames(2);
    EXPECT_EQ(screen->updates, 0);
    Scene* scene = Scene::create();
    scene->addChild(screen);
    Stage::get().showScene(scene);
    frames(5);
    EXPECT_EQ(screen->updates, 5);
    EXPECT_EQ(once, 1);
    screen->removeFromParent();
    scene->addChild(screen);
    frames(2);
    EXPECT_EQ(screen->updates, 5);
    Stage::get().showScene(nullptr);
}

TEST(engine_nodes, AnotherClockDropsTheTimersOfTheOldOne) {
    RefPtr<Scheduler> realTime = RefPtr<Scheduler>::adopt(new Scheduler);
    Scene* scene = Scene::create();
    RefPtr<Screen> slow = Screen::create(), fast = Screen::create();
    scene->addChild(slow);
    scene->addChild(fast);
    Stage::get().showScene(scene);
    slow->scheduleOnce("lost", 0, [](float) { FAIL(); });
    slow->setScheduler(realTime);
    slow->scheduleUpdate();
    fast->scheduleUpdate();
    FrameLoop::get().getScheduler()->setTimeScale(3);
    frames(1);
    realTime->update(0.1f);
    FrameLoop::get().getScheduler()->setTimeScale(1);
    EXPECT_FLOAT_EQ(slow->time, 0.1f);
    EXPECT_FLOAT_EQ(fast->time, 0.3f);
    Stage::get().showScene(nullptr);
}

TEST(engine_nodes, ASceneReplacedFromItsOwnTimerRunsOnToTheEndOfTheCall) {
    Scene *first = Scene::create(), *second = Scene::create();
    Screen* screen = Screen::create();
    first->addChild(screen);
    Stage::get().showScene(first);
    WeakPtr<Screen> weak = screen;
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
