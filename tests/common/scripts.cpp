/*
 * Runs Lua modules inside the dialogs, pages and scenes that host them, and checks both sides of
 * that bridge. A test defines a module as a global table, opens a container by the module's name,
 * then sends events or lets time pass and asks the script about its own state. Much of it is about
 * failure: a module that is missing or breaks during init must leave the player a button to get
 * out. Script errors arrive in the log, which is collected and printed with failed expectations.
 */
#include "UI/common/script/LuaContainers.h"
#include "UI/common/script/LuaMarketDlg.h"
#include "UI/common/script/LuaPageDlg.h"
#include "UI/common/script/LuaVoyageDlg.h"
#include "UI/common/widgets/TabButton.h"
#include "app/Hand.h"
#include "base/Log.h"
#include "config/ConfigManager.h"
#include "config/LuaPageConfig.h"
#include "core/Account.h"
#include "core/LuaHelper.h"
#include "logic/DataManager.h"
#include "logic/records/Trade.h"
#include "script/ScriptHost.h"
#include "tests/common/DialogTest.h"

class common_scripts : public DialogTest {
protected:
    common_scripts() {
        // The script host is started before the tabs are refreshed and before log lines are
        // collected, so what the start itself logs is not in them.
        ScriptHost::get().start();
        ConfigManager::sharedConfigManager()->getLuaPageConfig()->refreshLuaPageTabs();
        setLogReader([this](const std::string& line) { lines += line + "\n"; });
    }
    // The reader holds a pointer to this test and must not outlive it.
    ~common_scripts() override { setLogReader(nullptr); }

    bool run(const std::string& text) { return ScriptHost::get().runText(text); }
    // Whether a condition of the script's holds.
    bool holds(const std::string& condition) { return run("assert(" + condition + ")"); }
    static void fire(EventType type) { EventManager::sharedEventManager()->fire(type); }
    // False when no button leads out.
    static bool leave() {
        // Time passes before the tap so that the button can appear, and after it so that the
        // closing is done when the caller looks.
        pass(0.1f);
        const bool found = hand::tap("common/btn_close.png");
        pass(0.1f);
        return found;
    }

    std::string lines;
};

// The screen that a module opens in place of the old one keeps the module's subscriptions; without one they end.
TEST_F(common_scripts, ModuleHearsAsLongAsItHasAScreen) {
    // With opensFirst the new screen exists before the old one goes, otherwise after it. In both
    // orders self.screen changes during init, which is why the old screen is remembered first.
    ASSERT_TRUE(run(R"(
        probe = {heard = 0, ticks = 0}
        function probe:init(screen)
            self.screen = screen
            screen:registerEvent(EventType_Expand)
            FrameLoop:get():getScheduler():scheduleLua("probe", "tick", 0, false, false)
        end
        function probe:tick() self.ticks = self.ticks + 1 end
        function probe:onEvent()
            self.heard = self.heard + 1
            local scene, old = CommonUI:sharedCommonUI():getCurrentScene(), self.screen
            if self.opensFirst then LuaDlg:createByCpp(scene, "probe") end
            old:removeFromParent()
            if not self.opensFirst then LuaDlg:createByCpp(scene, "probe") end
        end
    )")) << lines;
    LuaDlg::createByCpp(current(), "probe");
    // The first event replaces the screen, the second reaches the module through the new one: two
    // in all. A subscription that was lost or doubled in the change would give another count.
    fire(EventType_Expand);
    pass(0.1f);
    fire(EventType_Expand);
    EXPECT_TRUE(holds("probe.heard == 2 and probe.ticks > 0")) << lines;
    // Opened before the old one closes.
    run("probe.opensFirst = true");
    fire(EventType_Expand);
    pass(0.1f);
    fire(EventType_Expand);
    EXPECT_TRUE(holds("probe.heard == 4")) << lines;

    // A new scene takes the screen with it and nothing replaces it, so neither events nor ticks
    // may come any more.
    enterScene();
    // Set back after the change of scene, so that any tick counted from here on is one too many.
    run("probe.ticks = 0");
    pass(0.1f);
    fire(EventType_Expand);
    EXPECT_TRUE(holds("probe.heard == 4 and probe.ticks == 0")) << lines;
}

TEST_F(common_scripts, WrongCallsOfContainersOnlyLog) {
    // Creating a dialog without a scene is an error that the script can catch, and a page in a
    // scene gives nil. The other calls with nil go through, and arguments nobody has set read as 0
    // or as an empty string.
    EXPECT_TRUE(run(R"(
        local scene = CommonUI:sharedCommonUI():getCurrentScene()
        assert(not pcall(LuaDlg.create, LuaDlg, nil) and LuaPage:createByLua(scene, "x") == nil)
        local dialog = LuaDlg:createByLua(scene, nil)
        dialog:addBtnToTouchList(nil)
        dialog:setEditBox2Delegate(nil)
        assert(dialog:getArgInt("none") == 0 and dialog:getArgString("none") == "")
        dialog:removeFromParent()
    )")) << lines;
    LuaDlg* dialog = LuaDlg::create(current());
    // No file, an empty name and a missing file in turn, all on the same dialog; the module's name
    // has to appear in the log.
    dialog->initByLua(nullptr, "x");
    dialog->initByLua("", "x");
    dialog->initByLua("missing.lua", "missing");
    EXPECT_NE(lines.find("未找到模块:[missing]"), std::string::npos) << lines;
    const WeakPtr<Node> empty(dialog);
    EXPECT_TRUE(leave());
    EXPECT_FALSE(empty) << "nobody else could close it";
    // Closed as soon as they are made; the time that passes afterwards shows that nothing left
    // over from them fails.
    LuaMarketDlg::create(current())->close();
    LuaPageDlg::create(current(), 4711)->close();
    pass(0.1f);
}

TEST_F(common_scripts, ScriptThatFailsHalfWayLocksNobodyIn) {
    // One module succeeds without offering a way out, the other fails before it can offer one.
    ASSERT_TRUE(run(R"(
        sound, broken = {}, {}
        function sound:init() end
        function broken:init() error("before the close button") end
    )")) << lines;
    LuaDlg* whole = LuaDlg::createByCpp(current(), "sound");
    // A script that ran through is responsible for its own button, so none is added, and the
    // dialog has to be closed from here.
    EXPECT_FALSE(leave());
    whole->close();

    const WeakPtr<Node> dialog(LuaDlg::createByCpp(current(), "broken"));
    EXPECT_TRUE(leave());
    EXPECT_FALSE(dialog);

    // The same holds for whole scenes, where the way out leads to the home scene.
    for (const char* module : {"broken", "missing"}) {
        ui->enterLuaScene("PageKit.lua", module);
        EXPECT_TRUE(leave()) << module;
        EXPECT_EQ(ui->getCurrentScene()->getSceneType(), SceneType_Home) << module;
    }
    // The loop ends in the home scene, so the test returns to one of its own.
    enterScene();
}

// Its close button is the script's, and a second one would lie over it.
TEST_F(common_scripts, ErrorInALaterHookChangesNothingOnScreen) {
    ASSERT_TRUE(run(R"(
        late = {heard = 0}
        function late:init(screen) screen:registerEvent(EventType_Expand) end
        function late:onEvent()
            self.heard = self.heard + 1
            error("after the close button")
        end
    )")) << lines;
    LuaDlg* dialog = LuaDlg::createByCpp(current(), "late");
    // The error in the first call must not end the subscription; the second event still arrives.
    for (int i = 0; i < 2; ++i) fire(EventType_Expand);
    pass(0.1f);
    EXPECT_TRUE(holds("late.heard == 2")) << lines;
    // The module has added no children, so a single one here would be a close button put there by
    // mistake.
    EXPECT_EQ(dialog->getChildrenCount(), 0);
}

// Whatever the script has put there before.
TEST_F(common_scripts, WayOutLiesOverEverythingThatCoversTheWindow) {
    // The black layer fills the window at order 20000 before the error strikes, so a button added
    // at a modest order would be hidden under it.
    ASSERT_TRUE(run(R"(
        wall = {}
        function wall:init(screen)
            screen:setContentSize(Stage:get():getSize())
            screen:setPosition(0, 0)
            screen:addChild(ColourLayer:create(Colour(0, 0, 0, 255)), 20000, 7)
            error("before the close button")
        end
    )")) << lines;
    const WeakPtr<Node> dialog(LuaDlg::createByCpp(current(), "wall"));
    pass(0.1f);
    EXPECT_TRUE(hand::find("common/btn_close.png")->isDrawnAbove(dialog->getChildByTag(7)));
    EXPECT_TRUE(leave());
    EXPECT_FALSE(dialog);
}

TEST_F(common_scripts, PageRebuildsItselfThroughItsDialog) {
    LuaPageDlg::create(current(), 1, 12);
    EXPECT_TRUE(holds("ShopCommon.tab == 12")) << lines;
    // The tab is emptied first, so the 12 found afterwards can only come from rebuilding the page.
    // The type is checked because a script that saw a plain node would not find refreshPage.
    EXPECT_TRUE(run(R"(
        ShopCommon.tab = nil
        local dialog = CommonUI:sharedCommonUI():getCurrentScene():getChildByTag(-1)
        assert(tolua.type(dialog) == "LuaPageDlg", tolua.type(dialog))
        dialog:refreshPage()
        assert(ShopCommon.tab == 12)
        TabListPage:create(dialog, 1)
    )")) << lines;
}

TEST_F(common_scripts, DialogWithoutItsScriptClosesByItsButton) {
    // The loaded configuration is changed in place: one tab points to a missing script and one
    // group has no tabs.
    model().getLuaPageTabs()[900].tabs[1].luaName = "missing.lua";
    model().getLuaPageTabs()[900].tabs[1].moduleName = "missing";
    model().getLuaPageTabs()[901] = {};
    // A missing script, an unknown tab, no tabs.
    for (auto [group, tab] : {std::pair{900, 1}, {1, 77}, {901, 0}}) {
        WeakPtr<Dialog> dialog(LuaPageDlg::create(current(), group, tab));
        pass(0.5f);
        // The children are copied because a tap may close the dialog and change the list during
        // the loop.
        for (Node* child : std::vector(dialog->getChildren()))
            if (dynamic_cast<SpriteButton*>(child)) tap(child->getWorldBox().centre());
        pass(0.1f);
        EXPECT_FALSE(dialog) << group;
    }
}

TEST_F(common_scripts, ActivityNamesItsScriptAndHandsItItsData) {
    // The page receives the whole activity as one string, the keys that name the script included.
    ASSERT_TRUE(run("feast = {} function feast:init(page) self.data = page:getArgString('json_data') end"));
    ActInfo activity;
    activity.data["fileName"] = "PageKit.lua";
    activity.data["moduleName"] = "feast";
    activity.data["dish"] = "peach";
    LuaPage::create(dialog())->initByActivity(activity);
    EXPECT_TRUE(holds("feast.data:find('peach')")) << lines;
    // Data that is a number has no names to look up; the call must simply get through.
    activity.data = 7;
    LuaPage::create(dialog())->initByActivity(activity);
}

// Plainly opened, the shop leaves out its later counters until the fangxian menu is open.
TEST_F(common_scripts, ShopListsItsCounters) {
    // The strip is asked for keys 0 to 19, so a counter numbered higher would go unnoticed.
    auto tabs = [](LuaPageDlg* dialog) {
        std::string keys;
        for (Node* child : dialog->getChildren())
            if (auto* strip = dynamic_cast<TabListPage*>(child))
                for (int key = 0; key < 20; ++key)
                    if (strip->getTabBtnByKey(key)) keys += std::to_string(key) + " ";
        return keys;
    };
    EXPECT_EQ(tabs(LuaPageDlg::create(current(), 1)), "1 2 3 5 6 7 8 9 ");
    // Asking for a tab by number brings in counter 12, which the plain opening leaves out.
    LuaPageDlg* dialog = LuaPageDlg::create(current(), 1, 2);
    EXPECT_EQ(tabs(dialog), "1 2 3 5 6 7 8 9 12 ");
    Pair payload;
    payload.set("tabID", 12);
    // The shop that is already open follows the event and changes from tab 2 to tab 12.
    EventManager::sharedEventManager()->fire(EventType_PayRewardDlg, payload);
    EXPECT_TRUE(holds("ShopCommon.tab == 12")) << lines;
}

TEST_F(common_scripts, SamplePagesShowTheirTexts) {
    LuaPageDlg::create(current(), 101);
    pass(0.1f);
    EXPECT_TRUE(
        find("青云客栈新到一批百年佳酿，来者有份。\n昆仑战场今夜点将，两派弟子早做准备。\n"
             "云渡口的船家说，东海之上又见仙山。"))
        << lines;
    LuaPageDlg::create(current(), 102);
    pass(0.1f);
    EXPECT_TRUE(find("活动筹备中，敬请期待。")) << lines;
    LuaVoyageDlg::create(current());
    pass(0.1f);
    Pair answer;
    answer.set("repType", 1);
    answer.set("voyageLevel", 7);
    // Entries are divided by "|" and their values by commas. The first value is the number shown,
    // so 2 and 4 give the second and fourth ship.
    answer.set("onGoingExplores", "2,3600,11|4,60,12");
    EventManager::sharedEventManager()->fire(EventType_Voyage, answer);
    EXPECT_TRUE(find("远航等级 7")) << lines;
    EXPECT_TRUE(find("第2艘船正在海上\n第4艘船正在海上")) << lines;
}

TEST_F(common_scripts, MarketGoesToItsScriptsAsText) {
    // A reference into the shared data manager: what is set here would remain for later tests,
    // hence the clearing at the end.
    auto& sales = DataManager::sharedDataManager()->getMarketSalesItemsData();
    sales = {};
    EXPECT_EQ(LuaMarketDlgDataSender::getMarketSalesItemsDataString(), "");
    // Values are joined by commas and entries by semicolons, with none after the last.
    sales = {{7, 1, 0, 300, 0, 1}, {9, 2, 1, 50, 1, 0}};
    EXPECT_EQ(LuaMarketDlgDataSender::getMarketSalesItemsDataString(), "7,1,0,300,0,1;9,2,1,50,1,0");
    sales = {};
}
