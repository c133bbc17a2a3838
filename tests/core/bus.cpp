/*
 * Tests how payloads, events, interval handlers, scenes and openers behave when they are used
 * together. Subscriber and Worker wrap a lambda in the handler interfaces, so a test can add one
 * letter per call to a string and compare the whole order at the end. The managers, the stage and
 * the frame loop are shared by the process, which is why the last worker is released and the time
 * scale and scene are put back.
 */
#include <gtest/gtest.h>

#include <functional>

#include "base/Log.h"
#include "core/CoreSlots.h"
#include "core/EventManager.h"
#include "core/IntervalManager.h"
#include "core/Openers.h"
#include "core/SceneBase.h"
#include "core/TimeSchedule.h"
#include "scene/Scene.h"
#include "scene/Stage.h"
#include "time/FrameLoop.h"
#include "time/Scheduler.h"

namespace {
struct Subscriber : EventHandler {
    explicit Subscriber(std::function<void(IPair*)> heard) : heard(std::move(heard)) {}
    void onEventFired(EventType, IPair* payload) override { heard(payload); }
    std::function<void(IPair*)> heard;
};

struct Worker : IntervalHandler {
    explicit Worker(std::function<void()> work) : work(std::move(work)) {}
    void update(float) override { work(); }
    std::function<void()> work;
};
}  // namespace

TEST(core_bus, PairRendersItsFieldsAsAQuery) {
    Pair pair;
    EXPECT_EQ(pair.getUrl(), "");
    pair.set("name", "x y/中~-");
    pair.set("a", -7);
    pair.set("B", std::uint64_t(5), true);
    // Keys come out in byte order, so B stands before a. The number set with the extra true keeps
    // its key but shows no value, and 中 leaves as its three UTF-8 bytes.
    EXPECT_EQ(pair.getUrl(), "B=&a=-7&name=x+y%2F%E4%B8%AD~-");

    pair.set("a", static_cast<void*>(&pair));
    EXPECT_EQ(pair.getInt("a"), -7);
    EXPECT_EQ(pair.getPtr("a"), &pair);
    // A pointer and a number can share a key, but a string replaces both, and "12" is not read as
    // a number.
    pair.set("a", "12");
    EXPECT_EQ(pair.getInt("a"), 0);
    EXPECT_EQ(pair.getPtr("a"), nullptr);
    EXPECT_EQ(pair.getString("absent"), "");
}

TEST(core_bus, EventsFollowConstructionAndSkipWhoLeftMeanwhile) {
    std::string order;
    Subscriber* late = nullptr;
    Subscriber fresh([&](IPair*) { order += 'f'; });
    Subscriber first([&](IPair* payload) {
        order += char('0' + payload->getInt("n"));
        delete late;
        late = nullptr;
        // fresh joins while the event is running, so it stays silent until the next one. There it
        // comes first, having been built first.
        fresh.registerEvent(EventType_Track);
    });
    Subscriber second([&](IPair*) { order += 's'; });
    late = new Subscriber([&](IPair*) { order += 'x'; });
    // Neither the reversed order nor the second registration of first shows in the result: calls
    // follow construction, once each.
    for (Subscriber* one : {late, &second, &first, &first}) one->registerEvent(EventType_Track);

    Pair payload;
    payload.set("n", 1);
    EventManager::sharedEventManager()->fire(EventType_Track, payload);
    EXPECT_EQ(order, "1s");
    EventManager::sharedEventManager()->fire(EventType_Track);
    EXPECT_EQ(order, "1sf0s");
}

TEST(core_bus, FrameHandlersSurviveEachOthersEnd) {
    std::string order;
    Worker* next = nullptr;
    Worker* last = nullptr;
    Worker* first = nullptr;
    first = new Worker([&] {
        order += 'a';
        next->release();
        // The lambda still uses its captures after this, so the object has to last until update
        // returns. Unlike a new subscriber, the worker made next is called in the same round.
        first->release();
        last = new Worker([&] { order += 'c'; });
    });
    next = new Worker([&] { order += 'x'; });
    Worker other([&] { order += 'b'; });
    IntervalManager::sharedIntervalManager()->fire(0.1f);
    EXPECT_EQ(order, "abc");
    // Its lambda refers to the local string, so it must not run in later frames.
    last->release();
}

TEST(core_bus, SceneDrivesTheFrameAtRealTime) {
    struct TestScene : SceneBase {
        TestScene() : SceneBase(SceneType_Land) {}
        void init() override {}
    };
    static const SceneEntry<TestScene> entry(SceneType_Land);
    static float alive = 0;
    slots::keepAlive.fill([](float dt) { alive += dt; });

    EXPECT_EQ(scenes::make(SceneType_Bug, Pair()), nullptr);
    Stage::get().showScene(scenes::make(SceneType_Land, Pair())->getScene());
    FrameLoop::get().getScheduler()->setTimeScale(3);
    for (int i = 0; i < 4; ++i) FrameLoop::get().frame(0.25f);
    FrameLoop::get().getScheduler()->setTimeScale(1);
    // Four frames of 0.25 make 1 second. With the scale of 3 applied it would be 3; the tolerance
    // allows for one frame more or less.
    EXPECT_NEAR(alive, 1, 0.26f);
    EXPECT_GT(alive, 0.7f);
    Stage::get().showScene(nullptr);
}

TEST(core_bus, OpenersGiveNullWithoutAParentOrWhoeverOpens) {
    static constinit Opener<int> dialog{"TestDlg"};
    Node* parent = Node::create();
    EXPECT_EQ(dialog(parent, 2), nullptr);
    dialog.fill([](Node* over, int) { return over; });
    EXPECT_EQ(dialog(parent, 2), parent);
    EXPECT_EQ(dialog(nullptr, 2), nullptr);
    releasePool::drain();
}
