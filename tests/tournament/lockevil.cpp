/*
 * Drives the tower panel by server replies and button presses and compares the bytes it sends. In
 * these tests sent() gives the requests since its last call as id and hexadecimal body, so a call
 * without a check just empties the list. The order of replies matters: the panel asks for the
 * state first, then for a layer, and offers its actions once the layer is there.
 */
#include "devserver/replies/LockEvil.h"
#include "UI/lockevil/LockEvilRankDlg.h"
#include "UI/lockevil/LockEvilRequests.h"
#include "UI/lockevil/LockEvilTowerMainPanel.h"
#include "logic/records/Pack.h"
#include "logic/rules/LockEvilRules.h"
#include "script/ScriptHost.h"
#include "tests/panels/PanelTest.h"

namespace reply = replies::lockEvil;

namespace {
// The sample tower has twelve layers.
struct tournament_lockevil : PanelTest {
    // Both replies are needed: the state says what the player has reached, the layer fills the
    // view.
    void enter(const CTLockEvilTowerInfo& tower) {
        LockEvilTowerMainPanel::create(current());
        receive(reply::state(tower));
        receive(reply::layer(tower));
    }
};
}  // namespace

TEST_F(tournament_lockevil, RequestsHaveTheirWidths) {
    enter({.my_todayLayerRecord = 12, .currentLayerCursor = 6});
    // The layer asked for is the one above today's record, but not beyond the top, so a record of
    // 12 asks for 12 again. Numbers of two bytes start with the low one, hence 0c00.
    EXPECT_EQ(sent(), "169:00 169:010c00 ");
    press("继续前进");
    pass(0.6f);
    EXPECT_EQ(sent(), "169:010700 ");
    LockEvilTowerMainPanel::gotoLayer(7);
    lockEvil::requestFight(300, lockEvil::Rob);
    // 300 is 0x012c and goes out as 2c01, followed by 01 for robbing.
    EXPECT_EQ(sent(), "169:0107000000 169:052c0101 ");
    lockEvil::requestRanking(5, 5);
    lockEvil::requestSpeedUp();
    lockEvil::requestSpiritPool();
    lockEvil::requestGiveUp();
    lockEvil::requestReward();
    EXPECT_EQ(sent(), "169:0205000500 169:0301 169:0401 169:06 169:08 ");
}

TEST_F(tournament_lockevil, AutoSealNeedsItsSilverAndEndsOnTheTopLayer) {
    enter({.my_todayLayerRecord = 7, .my_historyLayerRecord = 12, .currentLayerCursor = 8});
    sent();
    // Layers 8 to 12 are five at 50 silver each, 250 in all. With 249 nothing is sent.
    for (auto [silver, bytes] : {std::pair{249, ""}, {250, "169:0705 "}}) {
        model.getUser().tael = silver;
        press("自动封神");
        pass(0.5f);
        press("确定");
        EXPECT_EQ(sent(), bytes);
    }
    // The question is opened before the reply moves the record to the top. Confirming it must
    // still send the five layers it asked about.
    press("自动封神");
    receive(reply::autoSealed(12, 100));
    EXPECT_EQ(sent(), "169:010c000000 ");
    press("确定");
    EXPECT_EQ(sent(), "169:0705 ") << "what the question has named";
}

TEST_F(tournament_lockevil, TheRobButtonReturnsWhenTheCoolDownEnds) {
    // The tower record is shared, so it is emptied before the panel first reads it.
    model.getLockEvilTowerObject() = {};
    LockEvilTowerMainPanel* panel = LockEvilTowerMainPanel::create(current());
    receive(reply::state({.my_todayLayerRecord = 3, .my_deamon_layer = 2}));
    model.passTime(1);
    EXPECT_FALSE(find("抢夺魂魄")) << "no layer is shown yet";
    // The panel has no robbery waiting, so the reply leads only to a request for the layer above
    // the record.
    receive(reply::gaveUp(0));
    EXPECT_EQ(sent(), "169:00 169:010400 ") << "whom he was to rob, an earlier panel knew";
    panel->removeFromParent();

    enter({.my_todayLayerRecord = 3, .currentLayerCursor = 3, .defend_cd_time = 2});
    EXPECT_FALSE(find("抢夺魂魄"));
    // The cool-down was 2 seconds, and this lets it run out.
    model.passTime(2);
    sent();
    press("抢夺魂魄");
    EXPECT_EQ(sent(), "169:05030001 ");
    // A result other than 0 leads to no request.
    receive(reply::gaveUp(1));
    EXPECT_EQ(sent(), "");
}

TEST_F(tournament_lockevil, NothingIsPressedWhileHisLayerIsGivenUp) {
    enter({.my_todayLayerRecord = 3, .currentLayerCursor = 3, .my_deamon_layer = 2});
    sent();
    press("抢夺魂魄");
    pass(0.5f);
    press("确定");
    pass(0.4f);
    // A second tap while the answer is awaited must open no new question. The robbery goes out
    // only after the reply.
    quickTap(middleOf(find("抢夺魂魄")));
    pass(0.1f);
    EXPECT_FALSE(find("确定"));
    receive(reply::gaveUp(0));
    EXPECT_EQ(sent(), "169:06 169:05030001 ");
}

TEST_F(tournament_lockevil, ALayerWithoutARowIsEmpty) {
    enter({.currentLayerCursor = 1});
    // Both numbers lie outside the twelve layers. The title still follows the number, but no
    // monster is shown.
    for (auto [layer, title] : {std::pair{0, "第零层"}, {5000, "第5000层"}}) {
        receive(reply::layer({.currentLayerCursor = std::int16_t(layer)}));
        EXPECT_TRUE(find(title));
        EXPECT_FALSE(find("山野狼妖"));
    }
    LockEvilRankDlg::create(current());
    receive(reply::ranking(1, 0, {{5000}}));
    // The event speaks of five rows while the list holds one, and only that one may get a button.
    fire(EventType_LockEvilEvent, {{"type", 2}, {"len", 5}});
    EXPECT_EQ(count("前 往"), 1);
}

TEST_F(tournament_lockevil, TreasuresWithoutAScriptOrWithABrokenOneCanBeClosed) {
    enter({.currentLayerCursor = 1});
    ScriptHost::get().start();
    // This module adds a child and then raises an error, so its page is left half built.
    ASSERT_TRUE(
        ScriptHost::get().runText("Half = {} function Half:init(page) page:addChild(Node:create()) error() end"));
    const int children = current()->getChildrenCount();
    press("LockEvilTower/treasures.png");
    EXPECT_EQ(current()->getChildrenCount(), children) << "no such activity";
    // No module name, a module that does not exist, and one that breaks off midway.
    for (const char* module : {"", "Nowhere", "Half"}) {
        ActInfo activity{.id = 6001};
        activity.data["fileName"] = "PageKit.lua";
        activity.data["moduleName"] = module;
        model.getActs() = {activity};
        press("LockEvilTower/treasures.png");
        pass(0.1f);
        ASSERT_EQ(current()->getChildrenCount(), children + 1) << module;
        press("common/btn_close.png");
        EXPECT_EQ(current()->getChildrenCount(), children) << module;
    }
}
