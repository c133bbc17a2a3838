/*
 * Takes dialogs, pages and controls down in the middle of their own callbacks and checks that
 * nothing reaches them afterwards. Weak pointers tell whether an object is gone, the touch log
 * tells who still heard something, and a counter outside the dialog tells whether events still
 * arrived. Closing takes effect on input and events at once, while the object itself may last
 * until later frames. The last test is about something else, the limits within which a map can be
 * moved.
 */
#include "UI/common/base/GameScene.h"
#include "core/EventManager.h"
#include "scene/Motions.h"
#include "tests/common/Screens.h"

namespace {
// Touches its own children whenever it hears something.
class Listener : public Dialog, public EventHandler {
public:
    // The counter belongs to the test, so it can still be read when the dialog is gone.
    Listener(Node* parent, int& heard) : Dialog(parent, Level::feature, false), heard_(heard) {
        child_ = Layer::create();
        addChild(child_);
        registerEvent(EventType_Expand);
    }
    void onEventFired(EventType, IPair*) override {
        // The child is held by a bare pointer, so an event that arrives after the children are
        // gone would touch dead memory.
        child_->setPosition(1, 1);
        ++heard_;
        // The action is taken out before it runs: it may close this dialog, and a second event
        // must not run it again.
        if (act) std::exchange(act, nullptr)();
    }
    std::function<void()> act;

private:
    Layer* child_;
    int& heard_;
};

class EmptyScene : public GameScene {
public:
    EmptyScene() : GameScene(SceneType_Bug) {}
    void init() override {}
};
}  // namespace

class common_lifetime : public ScreenTest {
protected:
    static void fire() { EventManager::sharedEventManager()->fire(EventType_Expand); }
};

// From its own touch, timer, motion and event; an event later in that frame must not find it half taken down.
TEST_F(common_lifetime, DialogClosesItselfInAnyHandler) {
    using Way = std::function<void(Listener*)>;
    const std::pair<const char*, Way> ways[] = {
        {"touch",
         [&](Listener* dialog) {
             // Closing at the beginning of a touch keeps "b" from hearing of it at all, and "a"
             // gets no end.
             put(dialog, "a")->onBegan = [=] { dialog->close(); };
             put(dialog, "b");
             EXPECT_EQ(tap({400, 300}), "a+ ");
         }},
        {"end of a touch",
         [&](Listener* dialog) {
             put(dialog, "a")->onEnded = [=] { dialog->close(); };
             put(dialog, "b");
             EXPECT_EQ(tap({400, 300}), "a+ b+ a- ");
         }},
        {"timer", [&](Listener* dialog) { dialog->scheduleOnce("end", 0, [=](float) { dialog->close(); }); }},
        {"motion", [&](Listener* dialog) { dialog->runMotion(Call::create([=] { dialog->close(); })); }},
        {"event",
         [&](Listener* dialog) {
             dialog->act = [=] { dialog->close(); };
             fire();
         }},
        {"new scene",
         [&](Listener* dialog) {
             // Here nobody closes the dialog; it goes down with the scene it stands in.
             put(dialog, "a")->onBegan = [=] { Stage::get().showScene(Scene::create()); };
             tap({400, 300});
         }},
    };
    for (const auto& [name, close] : ways) {
        SCOPED_TRACE(name);
        int heard = 0;
        auto* dialog = autoreleased(new Listener(scene(), heard));
        WeakPtr<Dialog> weak(dialog);
        dialog->setVisible(true);
        close(dialog);
        // Read after the closing, because the event that closes the dialog is itself counted.
        int before = heard;
        // Timers and motions run in a frame, so these two ways have closed nothing yet.
        if (std::string(name) == "timer" || std::string(name) == "motion") {
            frame();
            frame();
        }
        fire();
        EXPECT_EQ(heard, before);
        frame();
        frame();
        EXPECT_FALSE(weak);
        EXPECT_EQ(tap({400, 300}), "");
    }
}

TEST_F(common_lifetime, PageRebuildsItselfInItsOwnTouch) {
    Dialog* owner = dialog();
    std::function<void()> build = [&] {
        Page* page = fullPage(owner);
        Probe* again = put(page, "again");
        // The page is captured by value, since the local variable ends with this call of build.
        // The function itself is captured by reference so that it can call itself again.
        again->onEnded = [&, page] {
            page->close();
            build();
        };
        put(page, "last");
    };
    build();
    // The old page's "last" hears the beginning but not the end, because its page is closed by
    // then.
    for (int i = 0; i < 3; ++i) EXPECT_EQ(tap({400, 300}), "again+ last+ again- ");
    frame();
    // Of the four pages built, the last alone remains.
    EXPECT_EQ(owner->getChildrenCount(), 1);
}

TEST_F(common_lifetime, ControlRemovedInItsOwnTouchHearsNoMore) {
    Page* page = fullPage(dialog());
    Probe* probe = put(page, "a");
    probe->onBegan = [=] { page->removeFromTouchList(probe); };
    EXPECT_EQ(tap({400, 300}), "a+ ");
    EXPECT_EQ(tap({400, 300}), "");

    // One that died without a word counts as none.
    Probe* orphan = Probe::create("orphan", log);
    // The orphan has no parent, and being listed does not keep it alive.
    page->addToTouchList(orphan);
    frame();
    EXPECT_EQ(tap({400, 300}), "");
}

TEST_F(common_lifetime, MapStaysOverTheWindow) {
    auto* scene = autoreleased(new EmptyScene);
    Stage::get().showScene(scene->getScene());
    Node* map = Node::create();
    map->setContentSize({2000, 1000});
    // The point is the map's middle. A map of 2000 x 1000 covers a window of 960 x 640 while x
    // lies in -40 to 1000 and y in 140 to 500, so 900 becomes 500. Fractions are dropped: 140.7
    // gives 140.
    EXPECT_EQ(scene->getInScenePoint(map, {100, 900}), Point(100, 500));
    EXPECT_EQ(scene->getInScenePoint(map, {-100, 140.7f}), Point(-40, 140));
    EXPECT_EQ(scene->getInScenePoint(map, {100, 900}, true, true), Point(480, 320));
    // At 800 x 400 the map can no longer cover the window, so it is centred.
    map->setScale(0.4f);
    EXPECT_EQ(scene->getInScenePoint(map, {100, 900}), Point(480, 320));
}
