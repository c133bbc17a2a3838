#include <algorithm>
#include <cmath>
#include <iterator>

#include "config/ConfigManager.h"
#include "config/FighterConfig.h"
#include "config/ItemConfig.h"
#include "logic/Bag.h"
#include "logic/DataManager.h"
#include "logic/GameLogic.h"
#include "logic/NewbieLogic.h"
#include "logic/records/Fighter.h"
#include "logic/records/Item.h"
#include "logic/records/ItemKinds.h"
#include "logic/records/Player.h"
#include "logic/records/Shop.h"
#include "time/WallClock.h"

// When each progress of the tutorial starts: which task the guide has come to, and whether the player still has to do
// what the progress teaches.

namespace {

// Items that the guide hands out.
constexpr int renDe = 4997;         // the weapon that is enhanced to 4 and gets the first gem
constexpr int treasureDrum = 9577;  // calls the fighter below
constexpr int drumFighter = 52;
constexpr int enhanceStone = 502;

int count(int itemId) {
    return GameLogic::sharedGameLogic()->getItemNum(itemId);
}

// The item worn in a slot of the player character, 0 for an empty slot.
int wornItem(const Fighter& character, int slot) {
    const Equipment* worn = model().findWorn(character.id, slot);
    return worn ? worn->eqId : 0;
}

const Equipment* findInBag(int itemId) {
    for (const auto& [id, piece] : model().getEquipments())
        if (piece.eqId == itemId) return &piece;
    return nullptr;
}

const Equipment* findRenDe() {
    for (const auto& [id, fighter] : model().getFighters()) {
        const Equipment* weapon = model().findWorn(id, WornSlot::Weapon);
        if (weapon && weapon->eqId == renDe) return weapon;
    }
    return findInBag(renDe);
}

template <class Test>
bool anyCharacter(Test test) {
    for (const auto& [id, fighter] : model().getFighters())
        if (id < 10 && test(fighter)) return true;
    return false;
}

int acupointLevel(const Fighter& fighter, int acupoint) {
    const auto found = fighter.acupoints.find(acupoint);
    return found == fighter.acupoints.end() ? 0 : found->second;
}

// What the bag holds for the first fighter.
bool hasFittingEquipment() {
    if (model().getFighters().empty()) return false;
    const auto& [id, fighter] = *model().getFighters().begin();
    const int vocation = int(tables().getFighterConfig()->getFighterInfo(id).type);
    for (const auto& [instance, piece] : model().getEquipments()) {
        const ItemInfo item = tables().getItemConfig()->getItemInfo(piece.eqId);
        // The guide goes on with a piece the tables do not know.
        if (!item.id) return true;
        if (item.level <= fighter.level && (!item.career || item.career == vocation)) return true;
    }
    return false;
}

}  // namespace

int NewbieLogic::getProgress() {
    if (!isGuiding() || model().getUserLevel() >= 54) return 0;
    const int progress = findProgress();
    if (!progress) lastIdleOpenId_ = openId_;
    return progress;
}

// The first rule that holds decides. Rules behind it are not tried: one of them sends a request.
int NewbieLogic::findProgress() {
    const int level = model().getUserLevel();

    if (isTaskUsable(123)) return 1;
    if (isTaskSubmit(123)) return 2;
    if (isTaskUsable(1)) return 3;
    if (isTaskSubmit(1)) return 4;
    if (canArmWeapon()) return 5;
    if (isTaskAccept(201) && hasFittingEquipment()) return 6;
    if (isTaskAccept(13) && count(18) == 1) return 7;
    if (isTaskAccept(14) && !isTaskSubmit(14)) return 8;
    if (isTaskUsable(17)) return 9;
    if (canArmTrump()) return 10;
    if (isTaskUsable(21) && canArmBeiDongFaBao()) return 30;
    if (isTaskUsable(28)) return 11;
    if (canUpgradeEquip()) return 12;
    if (isTaskUsable(33) && level >= 20) return 31;
    if (isTaskUsable(36) && canUpgradeEightEq()) return 32;
    if (isTaskAccept(41)) return 14;
    if (isTaskUsable(44)) return 33;
    if (isCampDue()) return 15;
    if (canAutoHook()) return 16;
    if (isTaskAccept(124) && level >= 30) return 34;
    if (isTaskAccept(50)) return 17;
    if (isTaskAccept(127)) return 13;
    if (isTaskUsable(55) && canEnhanceRenDe()) return 35;
    if (isTaskUsable(55) && isRenDeEnhanceTo4()) return 36;
    if (canFill()) return 18;
    if (isTaskUsable(60) && isRenDeNotEmbed()) return 37;
    if (isTaskUsable(211) && level >= 40) return 38;
    if (isTaskUsable(213)) return 19;
    if (isTaskSubmit(213)) {
        const auto& shelf = model().getBookData().shelf;
        const bool bought = std::any_of(shelf.begin(), shelf.end(), [](const BookSlot& slot) { return !slot.itemId; });
        return bought ? 21 : 20;
    }
    if (isTaskUsable(214)) return 22;
    if (canArmCitta()) return 23;
    if (isTaskUsable(215)) return 39;
    if (canPractice()) return 24;
    if (isTaskAccept(219)) return 25;
    if (isTaskUsable(80) && canChongXue()) return 40;
    if (isTaskUsable(90) && canGetZhenBaGu()) return 41;
    if (isTaskUsable(221) && canPurify()) return 42;
    if (isTaskUsable(9191)) return 27;
    if (isTaskAccept(222)) return 28;
    if (isTaskAccept(225)) return 29;
    if (canRefreshHotel_50()) return 43;
    return 0;
}

bool NewbieLogic::canArmWeapon() {
    return isTaskUsable(2) &&
           anyCharacter([](const Fighter& character) { return !wornItem(character, WornSlot::Weapon); });
}

bool NewbieLogic::canArmTrump() {
    const Fighter* character = model().getMajorFigher();
    if (!isTaskUsable(18) || !character) return false;
    for (int slot : {WornSlot::UniqueTrump, WornSlot::FirstPassiveTrump, WornSlot::SecondPassiveTrump})
        if (wornItem(*character, slot)) return false;
    switch (tables().getFighterConfig()->getFighterInfo(character->id).type) {
        case 1:
            return findInBag(1600);
        case 2:
            return findInBag(1601);
        default:
            return findInBag(1602);
    }
}

bool NewbieLogic::canArmBeiDongFaBao() {
    const Fighter* character = model().getMajorFigher();
    return character && !wornItem(*character, 17) && findInBag(1503);
}

bool NewbieLogic::canUpgradeEquip() {
    return isTaskAccept(32) && count(enhanceStone) == 1 && anyCharacter([](const Fighter& character) {
               const Equipment* weapon = model().findWorn(character.id, WornSlot::Weapon);
               return weapon && !weapon->enhanceLevel;
           });
}

bool NewbieLogic::canUpgradeEightEq() {
    const Fighter* character = model().getMajorFigher();
    if (count(enhanceStone) < 8 || !character) return false;
    int slot = WornSlot::Weapon;
    for (int itemId : {2200, 2201, 2203, 2202, 2204, 2205, 2206, 2207}) {
        const Equipment* worn = model().findWorn(character->id, slot++);
        if (!worn || worn->eqId != itemId || worn->enhanceLevel) return false;
    }
    return true;
}

bool NewbieLogic::canAutoHook() {
    return isTaskAccept(124) && !isTaskSubmit(124) && !model().getIsHooking();
}

bool NewbieLogic::canEnhanceRenDe() {
    const Equipment* weapon = findRenDe();
    return weapon && weapon->enhanceLevel < 4;
}

bool NewbieLogic::isRenDeEnhanceTo4() {
    if (!GameLogic::sharedGameLogic()->hasUIObject("UpgradeDlg") || count(503) < 1) return false;
    const Equipment* weapon = findRenDe();
    return weapon && weapon->enhanceLevel >= 4;
}

bool NewbieLogic::canFill() {
    return isTaskUsable(56) && GameLogic::sharedGameLogic()->getFirstOrangeEquipItemId() && count(510) >= 1 &&
           count(5033) == 1;
}

bool NewbieLogic::isRenDeNotEmbed() {
    const Equipment* weapon = findRenDe();
    return count(510) >= 1 && count(5065) >= 1 && weapon && weapon->jewelIds.size() == 1;
}

// The character still has only the mind art it was born with, and the book of its next one lies in the bag.
bool NewbieLogic::canArmCitta() {
    if (taskPosition(214) != openId_ + 1) return false;
    if (!anyCharacter([](const Fighter& character) { return character.citta.size() == 1; })) return false;
    switch (GameLogic::sharedGameLogic()->getMyCareer()) {
        case 1:
            return count(1200) == 1;
        case 2:
            return count(1204) == 1;
        default:
            return count(1207) == 1;
    }
}

bool NewbieLogic::canPractice() {
    const Fighter* character = model().getMajorFigher();
    return isTaskAccept(216) && !GameLogic::sharedGameLogic()->getIsPracticing() && character &&
           !acupointLevel(*character, 1);
}

bool NewbieLogic::canChongXue() {
    const Fighter* character = model().getMajorFigher();
    return count(30) >= 17 && character && acupointLevel(*character, 1) == 3 && !acupointLevel(*character, 2);
}

// Uses the drum for the player, who only gets to see whom it has called.
bool NewbieLogic::canGetZhenBaGu() {
    if (count(treasureDrum) < 1) return false;
    if (const Fighter* called = model().findFighter(drumFighter))
        return GameLogic::sharedGameLogic()->getPlayerLevel() != called->level;
    // The rules are tried many times before the answer arrives. The clock may have been set back meanwhile.
    if (std::abs(wallClock::now() - drumAskedAt_) >= 10) {
        drumAskedAt_ = wallClock::now();
        Bag::useItem(treasureDrum, Bag::bound(treasureDrum) > 0, 1);
    }
    return true;
}

bool NewbieLogic::canPurify() {
    const Fighter* character = model().getMajorFigher();
    return count(509) >= 40 && (!character || character->potential_1 < 1.2f);
}

// The guide found nothing to do at task 227 and has moved on since.
bool NewbieLogic::canRefreshHotel_50() {
    return lastIdleOpenId_ != openId_ && taskPosition(227) == lastIdleOpenId_ + 1 && model().getUser().coupon >= 1000;
}
