/*
 * Plays the part of a script author in the running client. The first case fills the player's
 * records from C++, lets a script build a page from them and then examines the tree of the stage
 * and the painted window. The second one gives Lua modules timers, socket messages and an event,
 * drives the frames by hand and reads back what the modules have noted in their own tables.
 */
#include "app/Window.h"
#include "core/EventManager.h"
#include "core/LuaMsgMgr.h"
#include "core/Packet.h"
#include "logic/DataManager.h"
#include "logic/records/Fighter.h"
#include "logic/records/Player.h"
#include "scene/Scene.h"
#include "scene/Stage.h"
#include "tests/script/Scripts.h"
#include "time/FrameLoop.h"
#include "tools/Folders.h"

struct script_page : Scripts {};

// What a script author does first: put the player's records on a page.
TEST_F(script_page, ShowsThePlayerInChineseAndDigits) {
    Window* window = Window::open({960, 640});
    ASSERT_TRUE(window);
    DataManager& data = *DataManager::sharedDataManager();
    data.getUser().name = "云中子";
    // More than a signed number of 32 bits can hold (2147483647), so the label shows whether it
    // comes through scripts unharmed.
    data.getUser().gold = 4000000000u;
    // The level that the script gets from getUserLevel is the one of this fighter.
    data.getFighters()[1].id = 1;
    data.getFighters()[1].level = 35;
    Stage::get().showScene(Scene::create());

    // The four labels stand at heights 256, 192, 128 and 64 of a page 320 high. Each must lie
    // within the sides of the page and be higher than its font size of 28, which a text without
    // glyphs would hardly be.
    ASSERT_TRUE(run(R"(
        local data = DataManager:sharedDataManager()
        local item = ConfigManager:sharedConfigManager():getItemConfig():getItemInfo(502)
        local page = ColourLayer:create(Colour(24, 48, 40), Size(480, 320))
        page:setPosition(240, 160)
        Stage:get():getScene():addChild(page)
        local lines = {data:getUser().name, "Lv." .. data:getUserLevel(), "元宝 " .. data:getUser().gold, item.name}
        for i, text in ipairs(lines) do
            local label = Label:create(text, "DroidSansFallback", 28)
            label:setPosition(240, 320 - 64 * i)
            page:addChild(label)
            local box, frame = label:getWorldBox(), page:getWorldBox()
            assert(box.x > frame.x and box.x + box.width < frame.x + frame.width and box.height > 28)
        end
    )")) << log;
    // The picture below can only show the page once a frame has been drawn.
    FrameLoop::get().frame(1.0f / 60);

    // The first three texts come from the records set above, the fourth is the name of item 502 in
    // the config.
    const std::string tree = Stage::get().describe();
    for (const char* text : {"云中子", "Lv.35", "元宝 4000000000", "太乙真金"})
        EXPECT_NE(tree.find(text), std::string::npos) << tree;
    EXPECT_TRUE(window->savePicture(buildFolder() + "/script_page.png"));
    // The page's ground, and writing on it.
    EXPECT_EQ(window->colourAt({250, 170}), Colour(24, 48, 40));
    // Takes the page off the stage, so that later tests do not meet it.
    Stage::get().showScene(Scene::create());
}

TEST_F(script_page, ModulesGetTheirTimersAndEvents) {
    // Brings the module common_mod, whose level is compared after the event further down.
    ASSERT_TRUE(ScriptHost::get().runFile("scripts/common_mod.lua")) << log;
    // The second call for clock:tick replaces the interval of 9 by 0.5. The timer of never is made
    // paused, and nobody is a module that does not exist. At its second call tick cancels the
    // timers of its own module, while it is being run by one of them.
    ASSERT_TRUE(run(R"(
        clock = {calls = 0}
        function clock:tick(dt)
            self.calls = self.calls + 1
            self.dt = dt
            if self.calls == 2 then FrameLoop:get():getScheduler():cancelModuleTimers("clock") end
        end
        function clock:never() self.broken = true end
        local scheduler = FrameLoop:get():getScheduler()
        scheduler:scheduleLua("clock", "tick", 9, false, false)
        scheduler:scheduleLua("clock", "tick", 0.5, false, false)
        scheduler:scheduleLua("clock", "never", 0, true, false)
        scheduler:scheduleLua("nobody", "tick", 0, false, false, 0, 0)
    )")) << log;
    // Twenty frames make 5 seconds: too few for an interval of 9, enough for ten calls at 0.5.
    // Only two are counted, because the module has cancelled itself.
    for (int i = 0; i < 20; ++i) FrameLoop::get().frame(0.25f);
    EXPECT_EQ(eval("clock.calls, clock.dt, clock.broken"), "2 0.5 nil");
    EXPECT_NE(log.find("nobody:tick"), std::string::npos);

    // Each module reads a message from its start, also after another one has failed.
    ASSERT_TRUE(run(R"(
        reader = {onSocketMsg = function(self, id, body)
            self.text = id .. body:readString()
            error("after reading")
        end}
        second = {onSocketMsg = reader.onSocketMsg}
        LuaMsgMgr:sharedLuaMsgMgr():register_socket(13, "reader")
        LuaMsgMgr:sharedLuaMsgMgr():register_socket(13, "second")
    )")) << log;
    // A string travels as its length in two bytes, low byte first, and then its text. The size 4
    // is given because the zero byte would end the literal.
    Packet packet(std::string("\2\0hi", 4));
    PacketWrapper wrapper(&packet);
    LuaMsgMgr::sharedLuaMsgMgr()->dispatch_socket(13, &wrapper);
    EXPECT_EQ(eval("reader.text, second.text"), "13hi 13hi");
    EventManager::sharedEventManager()->fire(EventType_Levelup);
    EXPECT_EQ(eval("common_mod.level == DataManager:sharedDataManager():getUserLevel()"), "true") << log;
    // The timers of this module would otherwise run on in later tests.
    run("FrameLoop:get():getScheduler():cancelModuleTimers('common_mod')");
}
