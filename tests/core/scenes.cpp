#include <gtest/gtest.h>

#include "base/Log.h"
#include "core/CommonUI.h"
#include "core/CoreSlots.h"
#include "core/Openers.h"
#include "core/SceneBase.h"
#include "core/TimeSchedule.h"
#include "scene/Stage.h"
#include "script/ScriptHost.h"
#include "time/FrameLoop.h"

namespace {

std::string opened;

// The type is a template argument because a scene entry needs a class it can construct without
// arguments.
template <SceneType type>
struct StandIn : SceneBase {
    StandIn() : SceneBase(type) {}
    void init() override {}
    // Leaves a trace, so that a scene which still hears events after it was left spoils the next
    // comparison.
    void onEventFired(EventType, IPair*) override { opened += "event "; }
};
const SceneEntry<StandIn<SceneType_World>> world(SceneType_World);
const SceneEntry<StandIn<SceneType_Copy>> copy(SceneType_Copy);
const SceneEntry<StandIn<SceneType_Install>> install(SceneType_Install);

struct core_scenes : testing::Test {
    void SetUp() override {
        TimeSchedule::sharedTimeSchedule();
        openers::touchPanel.fill([](Node*) { return tell("TouchPanel"); });
        openers::addItemNode.fill([](Node*) { return tell("AddItemNode"); });
        openers::gmPanel.fill([](Node*) { return tell("GmPanel"); });
        // Text and z are written together: "a100 " is the text a at z 100.
        openers::textAction.fill([](Node*, openers::Text text, Colour, float, float, int z) -> Node* {
            opened += text + std::to_string(z) + " ";
            return nullptr;
        });
        slots::isGmNoticeDue.fill([] { return true; });
        slots::hasUIObject.fill([](const std::string& name) { return name != "BattleDlg"; });
        // Earlier tests may have left floating texts, which wait for a scene.
        ui->enterScene(SceneType_Install);
        // With a scene on stage, a thousand seconds let the waiting texts play out. The scene is
        // then removed and the words are cleared, since all this was recorded too.
        for (int i = 0; i < 1000; ++i) ui->update(1);
        TearDown();
        opened.clear();
    }
    void TearDown() override {
        Stage::get().showScene(nullptr);
        releasePool::drain();
    }
    static Node* tell(const char* overlay) {
        opened += std::string(overlay) + " ";
        return nullptr;
    }
    // Reading also empties the string, so each comparison covers only what happened since the one
    // before.
    static std::string take() { return std::exchange(opened, {}); }

    CommonUI* ui = CommonUI::sharedCommonUI();
};

}  // namespace

TEST_F(core_scenes, EachGetsItsOverlaysAndTheOldOneHearsNoMore) {
    ui->enterScene(SceneType_World);
    EXPECT_EQ(take(), "GmPanel TouchPanel ");
    ui->getCurrentScene()->registerEvent(EventType_AddItem);
    // No such scene can be entered here: World stays, and no overlay is opened, as the next
    // comparison would show it.
    ui->enterScene(SceneType_Bug);
    EXPECT_EQ(ui->getCurrentScene()->getSceneType(), SceneType_World);
    ui->enterScene(SceneType_Copy);
    EXPECT_EQ(take(), "GmPanel TouchPanel AddItemNode ");
    // World had registered for this event but is gone, so no "event " may precede the next
    // "GmPanel ".
    EventManager::sharedEventManager()->fire(EventType_AddItem);
    ui->enterScene(SceneType_Install);
    EXPECT_EQ(take(), "GmPanel ");
}

TEST_F(core_scenes, ASwitchInTheMiddleOfAFrameRunsNobodyTwice) {
    struct Switcher : IntervalHandler {
        void update(float) override {
            // Switches on the odd calls 1, 3 and 5, while the frame is still going through its
            // handlers. The count must then equal the number of frames: a handler run twice makes
            // it larger, a skipped one smaller.
            if (++calls % 2) CommonUI::sharedCommonUI()->enterScene(SceneType_Copy);
        }
        int calls = 0;
    } switcher;
    ui->enterScene(SceneType_World);
    for (int frame = 1; frame <= 6; ++frame) {
        FrameLoop::get().frame(0.02f);
        EXPECT_EQ(switcher.calls, frame);
    }
}

TEST_F(core_scenes, TextsComeOneByOneAndWaitForAScene) {
    ui->update(10);
    ui->playTextAction("a", Colour::white, 14, 50, 0);
    ui->playLuaTextAction("b");
    ui->update(1);
    EXPECT_EQ(take(), "");
    ui->enterScene(SceneType_Install);
    take();
    ui->update(0.01f);
    EXPECT_EQ(take(), "a100 ");
    // The second text is still held back 0.4 seconds after the first and is out after 0.6, so the
    // pause lies between the two.
    ui->update(0.4f);
    EXPECT_EQ(take(), "");
    ui->update(0.2f);
    EXPECT_EQ(take(), "b200 ");
}

TEST_F(core_scenes, OfTooManyGainedItemsTheLatestAreShown) {
    struct Items : EventHandler {
        Items() { registerEvent(EventType_AddItem); }
        void onEventFired(EventType, IPair* payload) override { ids.push_back(payload->getInt("id")); }
        std::vector<int> ids;
    } items;
    for (int id = 1; id <= 25; ++id) ui->addItem(id);
    for (int i = 0; i < 30; ++i) ui->update(0.25f);
    // Of 25 ids the first 5 are dropped, which leaves 6 to 25. The assertion stops the test on a
    // wrong count, because front and back need a filled vector.
    ASSERT_EQ(items.ids.size(), 20u);
    EXPECT_EQ(items.ids.front(), 6);
    EXPECT_EQ(items.ids.back(), 25);
}

TEST_F(core_scenes, TheEffectScriptHearsOfEverySwitch) {
    ScriptHost& host = ScriptHost::get();
    host.start();
    // The package's own script replaces this one, and is put back in its place by it.
    ASSERT_TRUE(
        host.runText("setmetatable(_G, {__newindex = function(all, name, value)"
                     " if name == 'check' then rawset(all, name, function(type) seen = type end)"
                     " else rawset(all, name, value) end end}) check = nil"));
    ui->enterScene(SceneType_Copy);
    // The metatable is removed first, so that later scripts define their globals normally again.
    EXPECT_TRUE(host.runText("setmetatable(_G, nil) assert(seen == 7, seen)"));
}
