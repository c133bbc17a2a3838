/*
 * Runs scripts that misuse nodes, widgets, motions, events and messages in a staged scene, and
 * expects a result or an error text each time. Expressions go through Scripts::eval(), statements
 * through result(), and both work on one Lua state, so globals set by one script are there for the
 * next. Tests that leave a scene in disorder call frame() and enterScene() before they go on. The
 * last test finds its calls by itself, in the list of classes that ScriptApi keeps.
 */
#include "UI/common/widgets/TextButton.h"
#include "core/Account.h"
#include "core/LuaMsgMgr.h"
#include "core/Packet.h"
#include "devserver/replies/BattleRecord.h"
#include "logic/GameLogic.h"
#include "logic/records/Battle.h"
#include "logic/records/Player.h"
#include "platform/PlatformSettings.h"
#include "script/ScriptApi.h"
#include "tests/script/Scripts.h"
#include "tests/story/Theatre.h"

// Whatever a script does, it gets its result or an error, and the client goes on.
struct script_crashes : Theatre {
    script_crashes() {
        PlatformSettings::get().webService = PlatformSettings::get().resources = "http://127.0.0.1:1/";
        // scene is a function and not a variable, because enterScene() replaces the scene during
        // some tests and a stored one would be out of date.
        EXPECT_TRUE(Scripts::run(R"(
            logic, helper = GameLogic:sharedGameLogic(), LuaHelper:sharedLuaHelper()
            ui, platform = UIAdapter:sharedUIAdapter(), PlatformLogic:sharedPlatformLogic()
            function scene() return CommonUI:sharedCommonUI():getCurrentScene() end
        )")) << log;
    }

    // What the statements return, or their error.
    static std::string result(const std::string& statements) {
        // eval() puts "return" before its text, which allows an expression only. The function
        // called on the spot makes one out of any number of statements.
        return Scripts::eval("(function() " + statements + " end)()");
    }
    static std::string missing(const std::string& function, int argument, const std::string& given = "nil") {
        return format("error in function '%s'.\n     argument #%d is '%s'; 'value' expected.\n", function.c_str(),
                      argument, given.c_str());
    }
};

TEST_F(script_crashes, CallsGiveTheirErrorOrTheirResult) {
    // Makes S7 the player's own server, so the names below lose ".S7" but keep ".S8".
    model().getLoginVars().sid = 7;
    // The keeper holds on to the payload of an event beyond its call. The row that uses kept then
    // expects it to be refused, although its type is still named as Pair. The strip lies within
    // the dialog, so that a row can remove the one and go on with the other.
    ASSERT_TRUE(Scripts::run(R"(
        keeper = {onEvent = function(_, _, payload) kept = payload end}
        LuaMsgMgr:sharedLuaMsgMgr():register_event(EventType_PackUse, "keeper")
        function take(value) got = type(value) .. " " .. value end
        taker = {take = function(_, value) take(value) end}
        dialog = LuaDlg:create(scene())
        strip = TabListPage:create(dialog, 1)
        strip:addTab(1, "甲")
        button = TextButton:create("确 定", "", 0, eButtonStyle0)
        scene():addChild(button)
    )")) << log;
    EventManager::sharedEventManager()->fire(EventType_PackUse);
    // Otherwise a later event of this type would replace what kept holds.
    LuaMsgMgr::sharedLuaMsgMgr()->unregister_event("keeper");

    // The order of the rows matters: box is made in one and used by those after it, strip is
    // replaced halfway, and got is written anew by each call of take. Numbers beyond 32 bits stop
    // at the limit instead of wrapping round, while 1, 2, 3 gives 3600 + 120 + 3 = 3723. '007' has
    // to arrive as a text, since as a number it would be 7.
    for (const auto& [statements, answer] : std::vector<std::pair<std::string, std::string>>{
             {"platform:onEventFired(6, nil)", missing("onEventFired", 3)},
             {"platform:onEventFired(6, kept)", missing("onEventFired", 3, "Pair")},
             {"strip:onEventFired(301, nil)", missing("onEventFired", 3)},
             {"strip:onEventFired(301, Pair:new_local()) return 'heard'", "heard"},
             {"logic:parseBattleData(nil)", missing("parseBattleData", 2)},
             {"dialog:removeFromParent() strip:init(0) return strip:getChildrenCount()", "0"},
             {"scene():removeChild(nil) return 'may be nil'", "may be nil"},

             {"return logic:filterUserNameOfServer('Bob.S7'), logic:filterUserNameOfServer('Bob.S8')", "Bob Bob.S8"},
             {"return type((logic:splitBattlePlayerName('Bob.S7', '', '', '', true)))", "boolean"},

             {"box = EditBox2:create(Size(200, 40), NineSlice:create('aaa/edit.png')) return "
              "box:getContentSize().width",
              "200"},
             {"return EditBox2:new_local():initWithFrame(Size(200, 40), NineSlice:create('aaa/edit.png'))", "true"},
             {"box:setText('a') box:setText(nil) return box:getText()", "a"},
             {"box:setPlaceholder('b') box:setPlaceholder(nil) return box:getPlaceholder()", "b"},
             {"button:setText(nil) return button:getText()", "确 定"},
             {"box:onTouchDown(button, 1) box:onTouchDown() return 'with or without a sender'",
              "with or without a sender"},

             // Of classes that the list does not name
             {"field = ui:createTextField('甲', 100, 20, 12) scene():addChild(field) field:setString('乙') "
              "return field:getString(), tolua.type(field)",
              "乙 Label"},
             {"strip = TabListPage:create(LuaDlg:create(scene()), 1) strip:addTab(1, '甲') tab = "
              "strip:getTabBtnByKey(1) "
              "tab:setVisible(false) return tab:getTag(), tolua.type(tab)",
              "1 SpriteButton"},
             {"return strip:getTabBtnByKey(2)", "nil"},

             {"helper:execWithLuaValue('take', '007') return got", "string 007"},
             {"helper:execWithLuaValue('take', 7) return got", "number 7"},
             {"helper:execModuleFuncWithLuaValue('taker', 'take', '13800138000') return got", "string 13800138000"},
             {"helper:execWithLuaValue('take', {})", "the value is neither a number nor a text"},

             {"FighterDlg:createForExpedition(scene(), -2 ^ 31, 0) return 'served first'", "served first"},
             {"ItemInforSkillView:createWithPackItemPageLua(scene(), 2 ^ 31 - 1) return 'no next layer'",
              "no next layer"},
             {"return TimeUtil:sharedTimeUtil():getSecondInOneDay(1, 2, 3)", "3723"},
             {"return TimeUtil:sharedTimeUtil():getSecondInOneDay(2e9, 0, 0)", "2147483647"},
             {"return DataManager:sharedDataManager():getSecondsInOneDay(-2e9, 0, 0)", "-2147483648"},

             {"Call:create('name')", "a call wants a function"},
             {"Animate:create(nil, 0.1)", "an animation wants a table of frame names"},
         })
        EXPECT_EQ(result(statements), answer) << statements;
}

// Whatever walks along them would run out of stack.
TEST_F(script_crashes, NodesAndMotionsLieOnlySoDeepWithinEachOther) {
    // The first text makes the start of the chain and the second one link. Some links wrap what is
    // there already, others grow inwards from the scene, so the depth has to be noticed from both
    // ends.
    for (const auto& [first, next] : std::vector<std::pair<const char*, const char*>>{
             {"Node:create()", "Node:create() made:addChild(last)"},
             {"scene()", "Node:create() last:addChild(made)"},
             {"scene()", "LuaDlg:create(last)"},
             {"Node:create()", "ScrollViewPage:create(scene(), Size(), Size()) made:addSubNode(last, 0, 0)"},
             {"Delay:create(0)", "Sequence:create{last}"},
             {"Delay:create(0)", "Parallel:create{last}"},
             {"Delay:create(0)", "Speed:create(last, 1)"},
             {"Delay:create(0)", "Ease:sineOut(last)"}}) {
        // The link is set behind "local made =", so it may go on with a second statement that uses
        // made. The script must fail before its 50000 rounds are over.
        EXPECT_FALSE(Scripts::run(format("last = %s for i = 1, 50000 do local made = %s last = made end", first, next)))
            << next;
        EXPECT_NE(log.find("within each other"), std::string::npos) << next << log;
        // A message left in the log would let the next row pass without one of its own. The new
        // scene gets rid of the chain that hangs in the old one.
        log.clear();
        frame();
        enterScene();
    }
}

TEST_F(script_crashes, WidgetsOutliveTheLossOfTheirChildren) {
    ASSERT_TRUE(Scripts::run(R"(
        button, box = TextButton:create("甲", "", 0, eButtonStyle0), ui:createEditBox(Size(100, 20))
        label = StrokeLabel:create("甲", 100, 20, 12)
        for _, widget in ipairs{button, box, label} do scene():addChild(widget) widget:removeAllChildren() end
    )")) << log;
    // A frame passes with the emptied widgets in the scene, before the setters reach for what they
    // have lost.
    frame();
    EXPECT_EQ(result("button:setDisable(true) button:setText('乙') box:setText('丙') label:setString('丁')"
                     "return button:getText(), box:getText(), label:getString()"),
              "乙 丙 丁");
}

TEST_F(script_crashes, MenuFindsItsPlacesInASceneWithoutSize) {
    // A scale of 0 has no inverse, so places in the window cannot be turned back into places in
    // the scene. The menu must still come out with a plain scale of 1.
    EXPECT_EQ(result("scene():setScale(0) return FlexMenuPanel:create(scene()):getScale()"), "1") << log;
}

TEST_F(script_crashes, StoryMovesTheCameraOverALayerThatItHasRemoved) {
    AnimationEffectScene* shown = play(R"(
        story:setAnmiationEffectScene(player)
        player:removeChildByTag(97001)
        local actor = story:createActor(9999)
        player:getChildByTag(97002):addChild(actor:getActor())
        story:addBackActionToArray(actor, Delay:create(0.2))
        story:addBackActionToArray(actor, story:animationSceneMove(0.5, 100, 2, 1))
        story:playAllAction())");
    // Longer than the delay of 0.2 and the move of 0.5 together, so the camera has arrived at 100
    // when it is looked at.
    pass(2);
    EXPECT_EQ(shown->getActionLayer()->getPositionX(), 100) << log;
}

TEST_F(script_crashes, BattleIsReadFromAMessagesBody) {
    model().getUser().name = "Ann";
    // Emptied, so that actions found at the end can only come from this message.
    model().getBattle() = {};
    Packet packet(replies::sampleBattle("Ann", 7).bytes());
    // Only points to packet, which therefore has to live until the dispatch is over.
    PacketWrapper body(&packet);
    Scripts::run(
        "reader = {onSocketMsg = function(_, _, body) parsed = logic:parseBattleData(body) end}"
        "LuaMsgMgr:sharedLuaMsgMgr():register_socket(13, 'reader')");
    LuaMsgMgr::sharedLuaMsgMgr()->dispatch_socket(13, &body);
    LuaMsgMgr::sharedLuaMsgMgr()->unregister_socket("reader");
    EXPECT_EQ(Scripts::eval("parsed"), "true") << log;
    EXPECT_FALSE(model().getBattle().actions.empty());
}

TEST_F(script_crashes, MotionsPlayFramesEaseAndCallBack) {
    // The functions are held by nothing but the motion, so the collectgarbage() at the end would
    // take them if the motion did not keep them. The sheet has no frame called "none", and the
    // first function raises an error. Neither may stop the sequence.
    ASSERT_TRUE(Scripts::run(R"(
        assert(Sprite:addSheet("zzz/pending.plist"))
        sprite = Sprite:create()
        scene():addChild(sprite)
        sprite:runMotion(Sequence:create{
            Parallel:create{Animate:create({"pending_0001.png", "none", "pending_0002.png"}, 0.5),
                            Ease:easeIn(MoveBy:create(1, Point(100, 0)), 2), Ease:easeOut(MoveBy:create(1, Point(0, 100)), 2)},
            Call:create(function() error("goes no further") end),
            Call:create(function(node) called = node == sprite end)})
        collectgarbage()
    )")) << log;
    // Without easing both moves would stand at 55 after 0.55 of their second. The bounds of 40 and
    // 60 lie on either side of that, so they tell easeIn from easeOut. The calls wait for the
    // whole Parallel, hence the nil.
    pass(0.55f);
    EXPECT_EQ(Scripts::eval(
                  "sprite:getPositionX() < 40, sprite:getPositionY() > 60, sprite:getContentSize().width > 0, called"),
              "true true true nil");
    pass(1);
    EXPECT_EQ(Scripts::eval("called"), "true");
}

TEST_F(script_crashes, GuardedGlobalsHideNoTab) {
    // With this metatable the mere reading of a missing global raises an error, and UISwitch is
    // missing. The tab has to show all the same.
    Scripts::run("UISwitch = nil setmetatable(_G, {__index = function(_, name) error('no global ' .. name) end})");
    EXPECT_TRUE(GameLogic::sharedGameLogic()->getIsShowTabByLua("Unknown"));
    // The Lua state goes on to other tests, which read globals that may be nil.
    Scripts::run("setmetatable(_G, nil)");
}

// The errors of the binding say what a function wants. It gets 1 for a number, and nil for every text and object until
// it refuses nil.
TEST_F(script_crashes, NilEndsNoProcess) {
    // wanted() makes the call and takes from the error text which argument is refused and what
    // kind it should be; one is subtracted for self. If self is refused, try() looks for the
    // shared object of the class and gives up without one. Otherwise it mends one argument per
    // round, up to 40 rounds, until no argument is complained of. An error of another sort also
    // counts as reached. unpack() gets the count because the list may have nil in it.
    ASSERT_TRUE(Scripts::run(R"(
        local makers = {
            number = function() return 1 end, boolean = function() return false end, table = function() return {} end,
            Point = function() return Point() end, Size = function() return Size() end, Rect = function() return Rect() end,
            Colour = function() return Colour() end, Pair = function() return Pair() end, Buffer = function() return Buffer() end,
            Node = scene, Layer = scene, Dialog = function() return LuaDlg:create(scene()) end,
            Motion = function() return Delay:create(1) end,
        }
        local function wanted(call, self, arguments, count)
            local done, text = pcall(call, self, unpack(arguments, 1, count))
            if done then return end
            local place, kind = text:match("argument #(%d+) is '.-'; '(.-)' expected")
            return place and place - 1, kind
        end
        reached = 0
        function try(class, name)
            local owner = _G[class]
            local call, self = owner[name], owner
            if not call then return end
            if wanted(call, owner, {}, 0) == 0 then
                local shared = owner["shared" .. class] or owner.getSingleton or owner.sharedAnmationEffectCreator
                self = shared and shared(owner) or class == "SDK" and Client:getSDK()
                if not self then return end
            end
            local arguments, kinds, count = {}, {}, 0
            for _ = 1, 40 do
                local place, kind = wanted(call, self, arguments, count)
                if not place then reached = reached + 1 return end
                if kind ~= "value" then kinds[place] = kind end
                if kind == "value" or not kind:find("^%u") then
                    local make = makers[kinds[place]]
                    if not make and kind ~= "string" then return end
                    arguments[place] = make and make()
                end
                count = math.max(count, place)
            end
        end
    )")) << log;
    for (const auto& entry : ScriptApi::get().classes)
        for (const std::string& name : entry.functions) {
            // Like new_local, but nobody deletes what it makes.
            if (name == "new") continue;
            // An argument of type Node, for example, is first passed as nil. If the function then
            // asks for a 'value', the kind noted in the round before picks the maker, and the next
            // round passes the scene. run() fails here only if an error gets out of try() itself.
            EXPECT_TRUE(Scripts::run("try('" + entry.name + "', '" + name + "')")) << entry.name << ":" << name << "\n"
                                                                                   << log;
            // The call may have changed or emptied the scene, so the next function gets a new one
            // and an empty log.
            frame();
            enterScene();
            log.clear();
        }
    // try() also returns quietly when it cannot build an argument or find an object. Without this
    // bound the test would pass even if it hardly got into any function.
    EXPECT_GT(std::stoi(Scripts::eval("reached")), 500);
}
