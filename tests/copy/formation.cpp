/*
 * Walks a logged-in player through formation dungeon 1 with two taps. The fixture logs in and
 * waits for the home scene, then the test asks to enter, opens the map and taps the arrow for a
 * battle. A step may begin only when the event or scene of the step before has come.
 */
#include "UI/battle/BattleDlg.h"
#include "UI/copy/CopyRequests.h"
#include "app/Hand.h"
#include "core/SceneBase.h"
#include "logic/GameLogic.h"
#include "logic/records/Copy.h"
#include "tests/startup/Road.h"
#include "time/WallClock.h"

namespace {

// A player of level 45 in his city.
struct copy_formation : testing::Test, RoadToGame {
    copy_formation() {
        askVersion();
        logIn("mei");
        PlatformLogic::sharedPlatformLogic()->login(1);
        next(EventType_Login);
        // Or the activity centre would lie over the map.
        GameLogic::sharedGameLogic()->loadPreferences();
        GameLogic::sharedGameLogic()->writePreferencesAct(int(wallClock::seconds()));
        EXPECT_TRUE(until([this] { return isAt(SceneType_Home); }));
    }

    SceneBase* scene() { return ui->getCurrentScene(); }
    bool isAt(SceneType type) { return scene() && scene()->getSceneType() == type; }
    BattleDlg* battle() {
        for (const auto& child : scene()->getChildren())
            if (auto* dialog = dynamic_cast<BattleDlg*>(child.get())) return dialog;
        return nullptr;
    }
    // The arrow over the flag that can be attacked.
    Node* arrow() { return scene()->getChildByTag(0)->getChildByTag(2); }

    CommonUI* ui = CommonUI::sharedCommonUI();
};

}  // namespace

TEST_F(copy_formation, SecondFlagWakesWhenTheFirstHasFallenAndTheLastLeadsHome) {
    // Registered before the request goes out, so that next() can hear the answers.
    for (EventType type : {EventType_FormationEnter, EventType_BattleLoad}) registerEvent(type);
    dungeon::requestEnterFormation(1);
    next(EventType_FormationEnter);
    ui->enterScene(SceneType_Formation);
    ASSERT_TRUE(arrow());
    // Kept as a point, because the arrow has moved by the time of the second tap.
    const Point first = hand::middleOf(arrow());

    hand::tap(first);
    next(EventType_BattleLoad);
    // The flag has already advanced when the battle loads, before its dialog is closed.
    EXPECT_EQ(DataManager::sharedDataManager()->getFormationInfo().flag, 2);
    battle()->close();
    const Point second = hand::middleOf(arrow());
    EXPECT_GT(second.distance(first), 100);

    hand::tap(second);
    // Both must hold in the same frame: the last battle stands over the home scene.
    EXPECT_TRUE(until([this] { return isAt(SceneType_Home) && battle(); }));
}
