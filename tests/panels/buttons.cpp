/*
 * Checks where the buttons of the home screen stand, when they appear and what a tap on them does.
 * The tests set the level or the tutorial task, build a panel and compare the places of its
 * pictures, mostly in cells counted from the edges of the window. Changes reach a standing panel
 * through events, so the model is always set before the event is fired. Since some panels move
 * their buttons or wait before they renew themselves, time is passed before the places are
 * compared.
 */
#include "UI/panels/ChatPanel.h"
#include "UI/panels/FlexMenuPanel.h"
#include "UI/panels/HotPanel.h"
#include "UI/panels/LandDirectPanel.h"
#include "UI/panels/LeftPanel.h"
#include "config/LuaPageConfig.h"
#include "core/EventManager.h"
#include "logic/records/Clan.h"
#include "logic/records/Daily.h"
#include "logic/records/Practice.h"
#include "logic/records/Shop.h"
#include "tests/panels/PanelTest.h"
#include "time/WallClock.h"

namespace {

struct panels_buttons : PanelTest {
    // In cells from the right edge of the window, and from its lower or upper one.
    static std::pair<int, int> cell(const std::string& picture) {
        // The side of a button's cell. Neighbouring buttons are 84 apart, and 42 leads from the
        // middle of one to its edge.
        constexpr float u = 84;
        const Point place = at(picture);
        // The fraction is cut off, so a middle at (918, 126) gives column 0 and row 1. A picture
        // that is not shown lies at (-1000, -1000) and gives (23, -11), which matches no expected
        // cell.
        return {int((960 - place.x) / u), int((place.y < 320 ? place.y : 640 - place.y) / u)};
    }
    using Cell = std::pair<int, int>;
    // Makes this the only usable task. What is open has to be worked out anew before the event
    // tells the panels to look.
    void tutorialAt(std::uint32_t task) {
        model.getUsableTasks() = {task};
        guide.calculateOpenId();
        fire(EventType_OpenID);
    }
};

// Remembers the last call to hide or show the tutorial: 0 or 1, and -1 as long as none has come.
struct Visibility : EventHandler {
    Visibility() { registerEvent(EventType_NewbieVisible); }
    void onEventFired(EventType, IPair* payload) override { last = payload->getInt("visible"); }
    int last = -1;
};

}  // namespace

TEST_F(panels_buttons, TheFoldedMenuShowsPinnedButtonsNextToItselfAndMakesRoomForTheOthers) {
    FlexMenuPanel::create(current());
    EXPECT_EQ(cell("home/flexmenu/task.png"), Cell(0, 1));
    EXPECT_FALSE(find("home/flexmenu/system.png"));
    tutorialAt(33);
    EXPECT_EQ(cell("home/flexmenu/fighter.png"), Cell(3, 0));
    // Folded, the pinned button stands right beside the menu button in the corner.
    EXPECT_EQ(cell("home/flexmenu/upgrade.png"), Cell(1, 0));

    tap(at("home/flexmenu/menu_n.png"));
    pass(1);
    // Upgrade, formation, duels, system.
    EXPECT_EQ(cell("home/flexmenu/system.png"), Cell(1, 0));
    // Three buttons now stand between it and the menu button, so it has moved from column 1 to
    // column 4. Folding the menu brings it back.
    EXPECT_EQ(cell("home/flexmenu/upgrade.png"), Cell(4, 0));
    tap(at("home/flexmenu/menu_n.png"));
    pass(1);
    EXPECT_FALSE(find("home/flexmenu/system.png"));
    EXPECT_EQ(cell("home/flexmenu/upgrade.png"), Cell(1, 0));
}

TEST_F(panels_buttons, AButtonWhoseFeatureClosesAgainSharesItsPlaceWithNoOther) {
    setLevel(45);
    FlexMenuPanel::create(current());
    tap(at("home/flexmenu/menu_n.png"));
    pass(1);
    // The feature closes while the menu is unfolded. Its button keeps its place until then shared
    // with no other, so the neighbours must not close up over it.
    setLevel(1);
    fire(EventType_OpenID);
    EXPECT_EQ(cell("home/flexmenu/market.png"), Cell(2, 0));
    EXPECT_EQ(cell("home/flexmenu/system.png"), Cell(1, 0));
    EXPECT_TRUE(find("home/flexmenu/compose.png"));
}

TEST_F(panels_buttons, ANewFeatureFliesInWhenItIsThereAndTheTutorialComesBackWhateverEndsTheFlight) {
    Visibility tutorial;
    FlexMenuPanel::create(current());
    Pair flight;
    flight.set("x", 480);
    flight.set("y", 320);
    flight.set("name", "pack");
    EventManager::sharedEventManager()->fire(EventType_MenuOpen, flight);
    // No button of this name is there yet, so the flight has to wait and the tutorial stays as it
    // is.
    EXPECT_EQ(tutorial.last, -1);

    // The task opens the feature, and the waiting flight starts from the place that the event had
    // named.
    tutorialAt(14);
    EXPECT_EQ(tutorial.last, 0);
    EXPECT_EQ(at("home/flexmenu/pack.png"), Point(480, 320));
    pass(0.3f);
    // Folding or unfolding in the middle of the flight cuts it short. The tutorial must come back
    // even so, or it would stay hidden for good.
    tap(at("home/flexmenu/menu_n.png"));
    EXPECT_EQ(tutorial.last, 1);
    pass(1);
    EXPECT_TRUE(find("home/flexmenu/pack.png"));
    EXPECT_EQ(cell("home/flexmenu/pack.png").second, 0);
}

TEST_F(panels_buttons, TheGiftCountsTheSecondsSinceItsListCameAndEachMapAsksOnceForANewList) {
    // On a busy machine a second may pass before the panel stands.
    wallClock::set(wallClock::now());
    model.setServerStartTime(1000000);
    // The list came 100 seconds ago. Of the 161 seconds it gave, 61 are left, shown as 00:01:01.
    model.timeLimitGiftTime() = model.getServerTime() - 100;
    model.timeLimitGifts()[1] = {.giftId = 1, .leftTime = 161};
    LeftPanel* panel = LeftPanel::create(current());
    EXPECT_TRUE(find("00:01:01"));
    EXPECT_EQ(sent(), "");
    panel->close();

    // 50 seconds given and 100 gone by would be negative; the clock has to stop at zero.
    model.timeLimitGifts()[1].leftTime = 50;
    for (int i = 0; i < 2; ++i) {
        panel = LeftPanel::create(current());
        EXPECT_TRUE(find("00:00:00"));
        pass(2);
        EXPECT_EQ(sent(), "38:03 ");
        // The second panel stays open for the answer that follows.
        if (!i) panel->close();
    }
    // The answer still holds the gift that has run out. Asking again at once would go round in a
    // circle with the server.
    fire(EventType_TimeLimitGift, {{"type", 3}});
    pass(1);
    EXPECT_EQ(sent(), "") << "for what has run out in the answer too";
    model.timeLimitGifts().clear();
    fire(EventType_TimeLimitGift, {{"type", 3}});
    EXPECT_FALSE(find("home/left/limitGift.png"));
    EXPECT_TRUE(find("home/left/world.png"));
}

TEST_F(panels_buttons, TheUnfoldedMenuLeavesTheTaskTrackerFree) {
    setLevel(70);
    FlexMenuPanel::create(current());
    tap(at("home/flexmenu/menu_n.png"));
    pass(1);
    EXPECT_EQ(at("home/flexmenu/expedition.png") - at("home/flexmenu/lilian.png"), Point(84, 0));
    // The upper edge of the button has to stay below the 178 at the top of the window that the
    // tracker takes.
    EXPECT_LT(at("home/flexmenu/task.png").y + 42, 640 - 178);
    EXPECT_EQ(cell("home/flexmenu/expedition.png"), Cell(0, 1));
}

TEST_F(panels_buttons, TheChatLineGivesWayToALongRow) {
    setLevel(70);
    tutorialAt(33);
    ChatPanel::create(current());
    EXPECT_EQ(find("home/chat/pattern.png")->getOpacity(), 255) << "also without a line";
    FlexMenuPanel::create(current());
    // Each round checks first and taps afterwards: folded, unfolded and folded again.
    for (bool shown : {true, false, true}) {
        EXPECT_EQ(find("home/chat/pattern.png") != nullptr, shown);
        tap(at("home/flexmenu/menu_n.png"));
        pass(1);
    }
}

TEST_F(panels_buttons, ALongColumnLeavesTheChatButtonFree) {
    setLevel(60);
    // A gift in the list adds its own button, which makes the column as long as it gets here.
    model.timeLimitGifts()[1].leftTime = 50;
    LeftPanel::create(current());
    EXPECT_EQ(at("home/left/clan.png") - at("home/left/friend.png"), Point(0, -84));
    EXPECT_EQ(at("home/left/practice.png") - at("home/left/world.png"), Point(84, 0));
    // The lower edge of the lowest button, 42 below its middle, has to stay above 80.
    EXPECT_GT(at("home/left/clan.png").y, 80 + 42);
}

TEST_F(panels_buttons, TheActivitiesCloseUpToTheRightWithTheGiftBelow) {
    model.getLoginVars().onlineGift = 0;
    HotPanel::create(current());
    EXPECT_EQ(sent(), "207:01 ");
    EXPECT_EQ(cell("home/hot/activity.png"), Cell(0, 0));
    EXPECT_EQ(at("home/hot/onlineGift.png"), at("home/hot/activity.png") - Point(14, 84 + 11));

    // Nobody tells that the gift is ready by now.
    model.getRewardData().countDown = 2;
    fire(EventType_RewardDraw);
    EXPECT_FALSE(find("daily/red.png"));
    pass(2.1f);
    EXPECT_TRUE(find("daily/red.png"));
    tutorialAt(37);
    EXPECT_FALSE(find("daily/boss_5010.png"));
    tutorialAt(38);
    model.getDailyData().bossinfolist[0] = {.bossState = 1, .bossId = 5010};
    fire(EventType_RefreshHotPanelUI);
    EXPECT_EQ(cell("home/hot/dailytask.png"), Cell(1, 0));
    pass(0.6f);
    EXPECT_TRUE(find("common/tipFrame.png"));
}

TEST_F(panels_buttons, TheClanLandHintsAtWhatIsDueFirst) {
    struct Land : LandInfoNodeDelegate, Ref {
        void onMoveToBuilding(BuildingType type) override { went = type; }
        int went = 0;
    } land;
    auto& buffs = model.getUserBuffList();
    auto& array = model.getClanTurnTable();
    auto& stones = model.getClanStone().selfStoneInfoes;
    // Builds the panel anew for the present state, taps it and returns the building it leads to.
    // The result is kept from one call to the next, but neighbouring checks expect different
    // buildings, so a tap without effect would be noticed.
    const auto hint = [&] {
        LandDirectPanel* panel = LandDirectPanel::create(current(), &land);
        tap(at("task/taskPanel.png"));
        panel->close();
        return land.went;
    };
    EXPECT_EQ(hint(), BuildingType_Array);
    // The index alone creates an empty entry, and that is enough for the stone to come before the
    // array.
    stones[1];
    EXPECT_EQ(hint(), BuildingType_Stone);
    // With these two buffs neither the stone nor the array is due any more.
    buffs[208] = 10;
    buffs[90] = 10;
    EXPECT_EQ(hint(), BuildingType_Anywhere);
    buffs[206] = 10;
    // Buff 206 and an award time no later than the start of the present round make the array due
    // again.
    array.last_award_time = array.award_begin_time = 5;
    EXPECT_EQ(hint(), BuildingType_Array);
}

TEST_F(panels_buttons, TheShopNeedsNoActivityWhereOtherPagesDo) {
    // Neither page has an activity. The one of type 10 is shown all the same, the one of type 1 is
    // not.
    for (auto [id, type, icon] : {std::tuple(1, 10, "home/hot/shop.png"), {2, 1, "home/hot/pot.png"}}) {
        model.getLuaPageTabs()[id].type = type;
        model.getLuaPageTabs()[id].icon = icon;
    }
    HotPanel::create(current());
    EXPECT_TRUE(find("home/hot/shop.png"));
    EXPECT_FALSE(find("home/hot/pot.png"));
}
