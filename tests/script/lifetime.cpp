/*
 * Checks how long objects live that C++ and Lua scripts both hold. The cases run Lua text through
 * run and eval and look at the answer or the log. They cover an object that C++ ends while a
 * script still names it, objects that a script makes and deletes itself or leaves to the
 * collector, and a handler that resets the script host while a script function is still running.
 * The share method gives a C++ object a global name, so both sides work on the same one.
 */
#include "core/Account.h"
#include "core/EventManager.h"
#include "core/Pair.h"
#include "logic/GameLogic.h"
#include "scene/Layer.h"
#include "tests/script/Scripts.h"

namespace {
struct Subscriber : EventHandler {
    explicit Subscriber(std::function<void(IPair*)> heard) : heard(std::move(heard)) {}
    void onEventFired(EventType, IPair* payload) override { heard(payload); }
    std::function<void(IPair*)> heard;
};

struct script_lifetime : Scripts {
    void share(Ref* object, const char* type, const char* name) {
        ScriptHost::get().pushObject(object, type);
        // Takes the pushed object off the stack again. The global does not keep the C++ object
        // alive.
        lua_setglobal(ScriptHost::get().getState(), name);
    }
};
}  // namespace

TEST_F(script_lifetime, WhatAScriptKeptTooLongIsInvalid) {
    {
        Pair payload;
        payload.set("n", 3);
        share(&payload, "Pair", "old");
        EXPECT_EQ(eval("old:getLuaInt('n')"), "3");
    }
    // The block has ended and the Pair with it, but the global still stands. The call has to fail
    // with a text.
    EXPECT_EQ(eval("old:getLuaInt('n')"), "invalid 'self' in function 'getLuaInt'");
    // The event manager itself counts as argument 1 and 752 as argument 2, so the dead Pair is
    // number 3.
    EXPECT_EQ(eval("EventManager:sharedEventManager():fire(752, old)"),
              "error in function 'fire'.\n     argument #3 is 'Pair'; 'value' expected.\n");

    auto* page = new Layer;
    share(page, "Layer", "page");
    EXPECT_TRUE(run("child = Node:create() child.kept = 5 page:addChild(child, 0, 7) page.update = 'mine'"));
    // From here only the page keeps the child alive, so the release below ends both.
    releasePool::drain();
    // What a script writes to a field stays with that object: page.update is set, while the global
    // of the same name is still nil.
    EXPECT_EQ(eval("child.kept, page:getChildByTag(7) == child, page.update, update"), "5 true mine nil");
    page->release();
    EXPECT_EQ(eval("child:getTag()"), "invalid 'self' in function 'getTag'");
    EXPECT_TRUE(run("Node:create():removeChild(child)")) << "a dead object counts as nil where nil is allowed: " << log;
}

TEST_F(script_lifetime, ObjectsOfScriptsEndOnceInEveryOrder) {
    account() = Account();  // with the clock of a new one
    // Objects of both makers refuse any call after delete, a second delete too. The hundred pairs
    // that nobody holds are left to the collector. Setting tm_mon to 77 in one time must not show
    // in the other, so each call has to give a time of its own. The year is the full one, not the
    // count from 1900.
    EXPECT_TRUE(run(R"(
        for _, make in ipairs{'new', 'new_local'} do
            local pair = Pair[make](Pair)
            pair:setLuaInt('n', 4)
            assert(pair:getLuaInt('n') == 4)
            pair:delete()
            assert(not pcall(pair.getLuaInt, pair, 'n'))
            assert(not pcall(pair.delete, pair))
        end
        for i = 1, 100 do Pair():setLuaInt('n', i) end
        collectgarbage()
        for i = 1, 100 do
            local info = ConfigManager:sharedConfigManager():getItemConfig():getItemInfo(502)
            local time = TimeUtil:sharedTimeUtil():getGameTM()
            assert(info.id == 502 and time.tm_year > 2000)
        end
        local util, data = TimeUtil:sharedTimeUtil(), DataManager:sharedDataManager()
        for _, times in ipairs{{util:getGameTM(), util:getLocaleTM()},
                               {data:getServerGMTTime(), data:getServerLocalTime()}} do
            times[1].tm_mon = 77
            assert(times[2].tm_mon ~= 77)
        end
        ConfigManager:sharedConfigManager():getItemConfig():getItemInfo(502).name = 'x'
    )")) << log;
    EXPECT_EQ(log, "");
    // The config belongs to C++, so delete must leave it usable. The refusal is only logged and
    // the script runs on, which is why run still succeeds.
    EXPECT_TRUE(run(R"(
        collectgarbage()
        local models = ConfigManager:sharedConfigManager():getModelConfig()
        models:delete()
        assert(models:GetModelInfoById(0).Id == 0)
    )"));
    EXPECT_EQ(log, "A script wanted to delete a ModelConfig that it has not made\n");
}

TEST_F(script_lifetime, AHandlerMayRestartTheClientWhoseScriptFiredTheEvent) {
    auto* page = new Layer;
    share(page, "Layer", "page");
    // Runs inside fire, while go has not returned yet. It empties the stack, collects, drops the
    // global module and releases the page under the running function.
    Subscriber reset([&](IPair* payload) {
        EXPECT_EQ(payload->getInt("n"), 6);
        ScriptHost::get().clearStack();
        ScriptHost::get().runText("collectgarbage() module = nil");
        GameLogic::sharedGameLogic()->start();
        page->release();
    });
    reset.registerEvent(EventType_ClimbTowerDlg);
    // The local kept holds the table once the global is nil. The pair must still read 6 after the
    // handler, while the page is gone and its method fails.
    EXPECT_TRUE(run(R"(
        module = {go = function(self, pair)
            pair:setLuaInt('n', 6)
            EventManager:sharedEventManager():fire(752, pair)
            self.done = pair:getLuaInt('n')
            assert(not pcall(page.getTag, page))
        end}
        local kept = module
        kept:go(Pair())
        assert(kept.done == 6 and module == nil)
    )")) << log;
}
