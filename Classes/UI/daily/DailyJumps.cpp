/*
 * Sends the player from the daily screens to the feature that he picked. A destination or a
 * script's page number is mapped to a dialog on the given scene, and a building to a walk. A few
 * targets do not use the scene: the trial enters the arena, the idle spot starts tracking, and
 * practice is requested. No state is kept between calls.
 */
#include "UI/daily/DailyJumps.h"

#include "UI/fighter/FighterDlg.h"
#include "UI/hotel/HotelDlg.h"
#include "UI/pack/DanDingMainDlg.h"
#include "UI/pack/PackDlg.h"
#include "UI/practice/PracticeRequests.h"
#include "UI/practice/RetreatMainDlg.h"
#include "UI/shenqi/ShenQiMainDlg.h"
#include "UI/shop/BookDlg.h"
#include "UI/shop/ShopDlg.h"
#include "UI/skill/SkillDlg.h"
#include "UI/upgrade/UpgradeDlg.h"
#include "config/ConfigManager.h"
#include "config/MapConfig.h"
#include "config/MonsterConfig.h"
#include "core/CommonUI.h"
#include "core/DownloadLogic.h"
#include "core/Pair.h"
#include "logic/GameLogic.h"
#include "logic/rules/ActivityRules.h"
#include "logic/rules/UpgradeRules.h"

namespace {

void enterTrial() {
    Pair trial;
    trial.set("type", 0);  // 1 would be the duel ranking
    CommonUI::sharedCommonUI()->enterScene(SceneType_Arena, trial);
}

// Goes from the monster of the idle fight to its entry in the monster table, and from there to the
// foothold to be tracked. The table must have an entry for that monster, because the result is
// used at once.
void trackIdleSpot() {
    CommonUI::sharedCommonUI()->track(
        tables().getMonsterConfig()->getMonsterInfo(ActivityRules::hookMonster()).footHoldId);
}

}  // namespace

// clang-format off
void daily::goTo(Node* scene, Destination destination) {
    // All eleven destinations have a case and there is no default, so a new one needs its line
    // here, or choosing it does nothing.
    switch (destination) {
        case Destination::Books:    BookDlg::create(scene);                           break;
        case Destination::Tavern:   HotelDlg::create(scene);                          break;
        case Destination::Trial:    enterTrial();                                     break;
        case Destination::Enhance:  UpgradeDlg::create(scene, UpgradeRules::Enhance); break;
        case Destination::Purify:   UpgradeDlg::create(scene, UpgradeRules::Purify);  break;
        case Destination::Shop:     ShopDlg::create(scene, ShopDlg::firstTab);        break;
        case Destination::Practice: requestPractice();                                break;
        case Destination::Bag:      PackDlg::create(scene);                           break;
        case Destination::IdleSpot: trackIdleSpot();                                  break;
        case Destination::Retreat:  RetreatMainDlg::create(scene);                    break;
        case Destination::Cauldron: DanDingMainDlg::create(scene);                    break;
    }
}

void daily::jumpToPage(Node* scene, int jumpPageId) {
    // 32 gives feature 3 and tab 2, the shop's; 112 gives feature 11 and tab 2, the skills'. Where
    // a case does not pass the tab on, as with the bag, 50 and 57 do the same. Numbers below 10 or
    // above 129 match no case and are ignored.
    const int tab = jumpPageId % 10;
    // Scripts know the first four features by two tens each.
    switch (jumpPageId / 10) {
        case 1: case 2: UpgradeDlg::create(scene, tab);                       break;
        case 3: case 4: ShopDlg::create(scene, tab);                          break;
        case 5: case 6: PackDlg::create(scene);                               break;
        case 7: case 8: FighterDlg::create(scene, tab, /*bagFromEnd*/ false); break;
        case 9:         HotelDlg::create(scene);                              break;
        case 10:        requestPractice();                                    break;
        case 11:        SkillDlg::create(scene, tab);                         break;
        case 12:        ShenQiMainDlg::create(scene, tab);                    break;
    }
}
// clang-format on

void daily::walkTo(int building) {
    const int city = tables().getMapConfig()->getBuildingInfo(building).city;
    // The city is checked before any movement starts. This function does not remember the
    // building, so it does not resume the walk after a download.
    if (DownloadLogic::sharedDownloadLogic()->getIsCityNeedToLoad(city))
        CommonUI::sharedCommonUI()->showResourceDlg(CommonUI::RestIsMissing, /*enterHomeOnPostpone*/ false);
    else
        GameLogic::sharedGameLogic()->moveTo(building);
}
