/*
 * Answers whether a menu is open from the guide's progress, the player's level and camp, his items
 * and the login variables. Nothing is stored here, so an answer follows the model at the moment of
 * the call. A menu with several conditions needs them to hold together, and the arena takes over
 * those of the tower.
 */
#include "core/Account.h"
#include "logic/DataManager.h"
#include "logic/GameLogic.h"
#include "logic/NewbieLogic.h"
#include "logic/records/Player.h"

// Which features the player has unlocked. Most open with a task of the guide, some of them only once it is accepted.

namespace {

int level() {
    return model().getUserLevel();
}
// Each closes its feature when it is other than 0.
const LoginVars& switches() {
    return model().getLoginVars();
}
bool hasCamp() {
    return model().getUser().country != noCamp;
}

}  // namespace

bool NewbieLogic::isFighterMenuOpen() {
    return reached(2);
}
bool NewbieLogic::isPackMenuOpen() {
    return accepted(13);
}
bool NewbieLogic::isFormMenuOpen() {
    return accepted(14);
}
bool NewbieLogic::isHotelMenuOpen() {
    return accepted(14);
}
bool NewbieLogic::isBookMenuOpen() {
    return accepted(213);
}
bool NewbieLogic::isUpgradeMenuOpen() {
    return accepted(32);
}
bool NewbieLogic::isHookMenuOpen() {
    return accepted(124);
}
// Reaching task 124 is enough here and for the ranking, while isHookMenuOpen waits until the same
// task is accepted.
bool NewbieLogic::isClanMenuOpen() {
    return reached(124);
}
bool NewbieLogic::isRankMenuOpen() {
    return reached(124);
}
bool NewbieLogic::isDailyTaskMenuOpen() {
    return accepted(36);
}
bool NewbieLogic::isPracticeMenuOpen() {
    return accepted(216);
}
bool NewbieLogic::isPvpLilianMenuOpen() {
    return accepted(50);
}
bool NewbieLogic::isPvpLadderMenuOpen() {
    return reached(28);
}
bool NewbieLogic::isPotMenuOpen() {
    return accepted(222);
}
bool NewbieLogic::isRetreatMenuOpen() {
    return accepted(212);
}
bool NewbieLogic::isSkillMenuOpen() {
    return accepted(214);
}

bool NewbieLogic::isMarketMenuOpen() {
    return level() >= 45;
}
bool NewbieLogic::isComposeMenuOpen() {
    return level() >= 45;
}
bool NewbieLogic::isShenqiMenuOpen() {
    return level() >= 50;
}

// The gift boxes of the first levels have to be opened before.
bool NewbieLogic::isLockEvilTowerMenuOpen() {
    // A single box left keeps the tower closed whatever the level: with a camp, level 45 and one
    // item 20 the answer is still false.
    for (int giftBox : {18, 19, 20, 21})
        if (GameLogic::sharedGameLogic()->getItemNum(giftBox)) return false;
    return hasCamp() && level() >= 40;
}

bool NewbieLogic::isFangXianMenuOpen() {
    return !switches().fangxian.disable && hasCamp() && level() >= 60;
}
bool NewbieLogic::isArenaMenuOpen() {
    // Through the tower's check an unopened gift box or a missing camp closes the arena too, and a
    // change to level 40 there moves both.
    return !switches().arena && isLockEvilTowerMenuOpen() && !isGuiding();
}
bool NewbieLogic::isDianFengDpuJianOpen() {
    return !switches().weeklyArena && level() >= 50;
}
bool NewbieLogic::isBalanceArenaMenuOpen() {
    return !switches().balancedArena && level() >= 70;
}
bool NewbieLogic::isExpeditionMenuOpen() {
    return !switches().expedition && level() >= 70;
}
bool NewbieLogic::isVoyageMenuOpen() {
    return !switches().voyage && level() >= 50;
}
bool NewbieLogic::isClimbTowerMenuOpen() {
    return !switches().abyss && level() >= 40;
}
bool NewbieLogic::isCampDue() {
    // Stays true from level 31 until a camp is chosen, so level alone does not prove that there is
    // one.
    return level() >= 31 && !hasCamp();
}
