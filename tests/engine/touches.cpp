/*
 * Checks who hears a touch, in which order, and who hears its later moves. Listeners write their
 * names into one shared record, and each test compares that with the expected sequence. A lower
 * priority number is asked first; a listener that claims the touch hears the rest of it, and one
 * that also swallows it keeps it from those behind. The fixture clears the record for each test,
 * and touch() clears it again before it plays a whole touch.
 */
#include "input/Touches.h"

#include "scene/Layer.h"
#include "tests/engine/StageTest.h"

namespace {
using Record = std::vector<std::string>;
// Shared by all listeners, so that the order between them can be seen.
Record record;

// Writes down what it is told, and does something of its own when a touch begins.
struct Listener : Layer {
    static Listener* create(const std::string& name, bool claims = true) {
        auto* listener = autoreleased(new Listener);
        listener->name = name;
        listener->claims = claims;
        return listener;
    }
    bool onTouchBegan(Touch&) override {
        record.push_back(name);
        // Runs after the name is recorded but before the claim is returned, so a test can change
        // the list while the touch is being handed round.
        if (onBegan) onBegan();
        return claims;
    }
    void onTouchMoved(Touch&) override { record.push_back(name + " moved"); }
    void onTouchEnded(Touch&) override { record.push_back(name + " ended"); }
    void onTouchCancelled(Touch&) override { record.push_back(name + " cancelled"); }
    std::string name;
    bool claims = true;
    std::function<void()> onBegan;
};

class engine_touches : public StageTest {
protected:
    engine_touches() { record.clear(); }
    Listener* listen(const std::string& name, int priority, bool swallows, bool claims = true, int z = 0) {
        Listener* listener = add(Listener::create(name, claims), z);
        touches::add(listener, priority, swallows);
        return listener;
    }
    static Record touch() {
        // Drops what earlier touches or a cancellation left behind, so the result covers this one
        // touch.
        record.clear();
        touches::began(0, {10, 10});
        touches::moved(0, {20, 10});
        touches::ended(0, {20, 10});
        return record;
    }
};
}  // namespace

TEST_F(engine_touches, EqualPriorityGoesToTheNodeDrawnOnTop) {
    listen("question", -130, true, true, 5);
    // Registered later but drawn lower, with z 1 against 5: the drawing order decides, not the
    // time of registration.
    listen("page rebuilt under it", -130, true, true, 1);
    EXPECT_EQ(touch(), (Record{"question", "question moved", "question ended"}));
    // -131 comes before -130, but without a claim the overlay hears no move and no end.
    listen("overlay", -131, false, false);
    EXPECT_EQ(touch(), (Record{"overlay", "question", "question moved", "question ended"}));
}

TEST_F(engine_touches, ThoseWithoutAPlaceOnTheStageComeFirstTheNewestAhead) {
    struct Service : Ref, TouchDelegate {
        explicit Service(const char* name) : name(name) {}
        // Not being a node, it is not taken off the list by leaving the stage and must do so
        // itself.
        ~Service() override { touches::remove(this); }
        bool onTouchBegan(Touch&) override {
            record.push_back(name);
            return false;
        }
        const char* name;
    };
    auto old = RefPtr<Service>::adopt(new Service("old")), fresh = RefPtr<Service>::adopt(new Service("fresh"));
    touches::add(old, -1, true);
    touches::add(fresh, -1, true);
    // Neither the latest registration nor z 5 helps the page against the two services of equal
    // priority.
    listen("page", -1, true, false, 5);
    EXPECT_EQ(touch(), (Record{"fresh", "old", "page"}));
}

TEST_F(engine_touches, ClaimedWithoutSwallowingGoesOnToTheOthers) {
    listen("effect", -200, false);
    // Would swallow, but does not claim; swallowing without a claim stops nothing, so the button
    // is still asked.
    listen("page", -1, true, false);
    listen("button", 0, false);
    EXPECT_EQ(touch(),
              (Record{"effect", "page", "button", "effect moved", "button moved", "effect ended", "button ended"}));
}

TEST_F(engine_touches, RemovedDelegatesHearNothingMoreAndNewOnesNotTheRunningTouch) {
    Listener* first = listen("first", -3, false);
    Listener* second = listen("second", -2, false);
    Listener* third = listen("third", -1, false);
    // Changes the list in the middle of a touch: the first listener even removes itself after
    // claiming, and so hears neither move nor end.
    first->onBegan = [&] {
        listen("new", -1, false);
        second->removeFromParent();
        third->removeFromParent(false);
        first->removeFromParent();
    };
    EXPECT_EQ(touch(), (Record{"first"}));
    EXPECT_EQ(touch(), (Record{"new", "new moved", "new ended"}));
}

TEST_F(engine_touches, OnlyOneFingerReachesDelegatesAndWatchersSeeWhatNobodySwallowed) {
    Listener* map = add(Listener::create("map"));
    touches::addWatcher(map);
    Listener* button = listen("button", 0, false);
    touches::began(1, {5, 5});
    touches::began(2, {9, 9});
    // The first finger reaches the button, which does not swallow, and then the watcher; the
    // second reaches the watcher alone.
    EXPECT_EQ(record, (Record{"button", "map", "map"}));
    // Ends both fingers, or the next touch would not count as the first one.
    touches::cancelAll();
    // Adding the button again changes its registration and does not double it: it is recorded
    // once, and now the watcher gets nothing.
    touches::add(button, 0, true);
    EXPECT_EQ(touch(), (Record{"button", "button moved", "button ended"}));
}

TEST_F(engine_touches, PointsComeFromTheStartAndInBothDirectionsOfY) {
    struct Reader : Layer {
        bool onTouchBegan(Touch&) override { return true; }
        void onTouchMoved(Touch& touch) override { last = touch; }
        Touch last;
    };
    Reader* reader = add(autoreleased(new Reader));
    touches::add(reader, 0, true);
    touches::began(0, {1, 10});
    touches::moved(0, {2, 20});
    touches::moved(0, {3, 30});
    touches::cancelAll();
    EXPECT_EQ(reader->last.start, Point(1, 10));
    EXPECT_EQ(reader->last.previous, Point(2, 20));
    // The view's y runs downwards, so 30 from below becomes the height less 30.
    EXPECT_EQ(reader->last.getView(), Point(3, Stage::get().getSize().height - 30));
}
