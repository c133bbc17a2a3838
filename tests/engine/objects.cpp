/*
 * Checks the life of counted objects: who keeps them alive, when weak pointers turn null, and what
 * a handler does around the death of its target.
 */
#include <gtest/gtest.h>

#include "base/Handler.h"

namespace {
struct Thing : Ref {
    explicit Thing(int* deaths) : deaths(deaths) {}
    ~Thing() override { ++*deaths; }
    int* deaths;
};
}  // namespace

TEST(engine_objects, DieAtTheEndOfTheFrameAndTurnWeakPointersNull) {
    int deaths = 0;
    WeakPtr<Thing> weak = autoreleased(new Thing(&deaths));
    // Taken before the pool is drained, as the weak pointer alone would not keep the object.
    RefPtr<Thing> owner = weak.get();
    releasePool::drain();
    EXPECT_EQ(deaths, 0);
    owner = nullptr;
    EXPECT_EQ(deaths, 1);
    EXPECT_EQ(weak.get(), nullptr);
}

TEST(engine_objects, HandlerKeepsItsTargetDuringTheCallAndIgnoresADeadOne) {
    int deaths = 0, calls = 0;
    RefPtr<Thing> thing = RefPtr<Thing>::adopt(new Thing(&deaths));
    Handler<int> handler(thing.get(), [&] {
        // Drops the last outside reference during the call, so the handler itself must hold one.
        // The second call finds no target.
        thing = nullptr;
        EXPECT_EQ(deaths, 0);
        ++calls;
    });
    handler(1);
    handler(1);
    EXPECT_EQ(calls, 1);
    EXPECT_EQ(deaths, 1);
}

TEST(engine_objects, NobodyCallsAnObjectThatIsBeingDestroyed) {
    struct Teller : Ref {
        explicit Teller(int* calls) : gone(this, [calls] { ++*calls; }) {}
        // The target's count is already zero here; holding it for a call and letting go again
        // would destroy it twice.
        ~Teller() override { gone(); }
        Handler<> gone;
    };
    int calls = 0;
    (new Teller(&calls))->release();
    EXPECT_EQ(calls, 0);
}
