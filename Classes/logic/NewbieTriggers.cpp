#include <algorithm>
#include <functional>
#include <iterator>

#include "config/ConfigManager.h"
#include "config/FighterConfig.h"
#include "config/ItemConfig.h"
#include "logic/Bag.h"
#include "logic/DataManager.h"
#include "logic/GameLogic.h"
#include "logic/GuideTasks.h"
#include "logic/NewbieLogic.h"
#include "logic/records/Fighter.h"
#include "logic/records/Item.h"
#include "logic/records/ItemKinds.h"
#include "logic/records/Player.h"
#include "logic/records/Shop.h"
#include "logic/rules/EmbedRules.h"
#include "logic/rules/FighterRules.h"

// When each progress of the tutorial starts: which task the guide has come to, and whether the player still has to do
// what the progress teaches.

namespace {

// Items that the guide hands out.
constexpr int renDe = 4997;         // the weapon that is enhanced to 4 and gets the first gem
constexpr int treasureDrum = 9577;  // calls the drummer
constexpr int enhanceStone = 502, safeEnhanceStone = 503, punchStone = 510;
constexpr int cultivationPill = 30, washingPill = 509;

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
        if (FighterRules::isCharacter(id) && test(fighter)) return true;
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

// An empty place on the merchant's shelf.
bool hasBoughtBook() {
    const auto& shelf = model().getBookData().shelf;
    return std::any_of(shelf.begin(), shelf.end(), [](const BookSlot& slot) { return !slot.itemId; });
}

}  // namespace

int NewbieLogic::getProgress() {
    if (!isGuiding() || model().getUserLevel() >= 54) return 0;
    const int progress = findProgress();
    if (!progress) lastIdleOpenId_ = openId_;
    return progress;
}

// The first lesson that is due decides. Those behind it are not tried: one of them uses up an item.
int NewbieLogic::findProgress() {
    using Guide = NewbieLogic;
    enum TaskState { Usable, Accepted, Finished, Current, NoTask };
    struct Lesson {
        int progress;
        TaskState state;  // of the task, before anything else is looked at
        int task;
        std::function<bool(Guide&)> isNeeded;
    };
    const auto fromLevel = [](int level) { return [level](Guide&) { return model().getUserLevel() >= level; }; };
    static const Lesson lessons[] = {
        {1, Usable, 123},                                                         // taking a task
        {2, Finished, 123},                                                       // handing it in
        {3, Usable, 1},                                                           // taking the next one
        {4, Finished, 1},                                                         // handing it in
        {5, Usable, 2, &Guide::canArmWeapon},                                     // putting on a weapon
        {6, Accepted, 201, [](Guide&) { return hasFittingEquipment(); }},         // putting on the best gear at once
        {7, Accepted, 13, [](Guide&) { return count(18) == 1; }},                 // opening a gift in the bag
        {8, Accepted, 14, [](Guide& guide) { return !guide.isTaskSubmit(14); }},  // hiring a fighter
        {9, Usable, 17},                                                          // looking at fighters
        {10, Usable, 18, &Guide::canArmTrump},                                    // carrying a trump
        {30, Usable, 21, &Guide::canArmBeiDongFaBao},                             // carrying a passive one too
        {11, Usable, 28},                                                         // the duels
        {12, Accepted, 32, &Guide::canUpgradeEquip},                              // enhancing the weapon
        {31, Usable, 33, fromLevel(20)},                                          // the gift of level 20
        {32, Usable, 36, &Guide::canUpgradeEightEq},                              // enhancing all gear
        {14, Accepted, 41},                                                       // enhancing trumps
        {33, Usable, 44},                                                         // checking the gear
        {15, NoTask, 0, &Guide::isCampDue},                                       // choosing a camp
        {16, Accepted, 124, &Guide::canAutoHook},                                 // the idle fight
        {34, Accepted, 124, fromLevel(30)},                                       // the gift of level 30
        {17, Accepted, 50},                                                       // the trials
        {13, Accepted, 127},                                                      // the day's schedule
        {35, Usable, 55, &Guide::canEnhanceRenDe},                                // enhancing to level 4
        {36, Usable, 55, &Guide::isRenDeEnhanceTo4},                              // doing so without losses
        {18, Usable, 56, &Guide::canFill},                                        // holes and gems
        {37, Usable, 60, &Guide::isRenDeNotEmbed},                                // a second gem
        {38, Usable, 211, fromLevel(40)},                                         // the gift of level 40
        {19, Usable, 213},                                                        // taking the task of a book
        {21, Finished, 213, [](Guide&) { return hasBoughtBook(); }},              // handing it in
        {20, Finished, 213},                                                      // the book merchant
        {22, Usable, 214},                                                        // taking the task of a mind art
        {23, Current, 214, &Guide::canArmCitta},                                  // learning a mind art
        {39, Usable, 215},                                                        // new books every day
        {24, Accepted, 216, &Guide::canPractice},                                 // practice
        {25, Accepted, 219},                                                      // the day's dungeons
        {40, Usable, 80, &Guide::canChongXue},                                    // acupoints
        {41, Usable, 90, &Guide::canGetZhenBaGu},                                 // sending a fighter into retreat
        {42, Usable, 221, &Guide::canPurify},                                     // washing a fighter's potential
        {27, Usable, extraTask},                                                  // the talents of fighters
        {28, Accepted, 222},                                                      // the cauldron
        {29, Accepted, 225},                                                      // purifying gear
        {43, NoTask, 0, &Guide::canRefreshHotel_50},                              // the tavern's offers of the day
    };
    const auto isTask = [this](TaskState state, int task) {
        switch (state) {
            case Usable:
                return isTaskUsable(task);
            case Accepted:
                return isTaskAccept(task);
            case Finished:
                return isTaskSubmit(task);
            case Current:
                return taskPosition(task) == openId_ + 1;
            default:
                return true;
        }
    };
    for (const Lesson& lesson : lessons)
        if (isTask(lesson.state, lesson.task) && (!lesson.isNeeded || lesson.isNeeded(*this))) return lesson.progress;
    return 0;
}

bool NewbieLogic::canArmWeapon() {
    return anyCharacter([](const Fighter& character) { return !wornItem(character, WornSlot::Weapon); });
}

bool NewbieLogic::canArmTrump() {
    const Fighter* character = model().getMajorFigher();
    if (!character) return false;
    for (int slot : {WornSlot::UniqueTrump, WornSlot::FirstPassiveTrump, WornSlot::SecondPassiveTrump})
        if (wornItem(*character, slot)) return false;
    switch (tables().getFighterConfig()->getFighterInfo(character->id).type) {
        case 1:
            return findInBag(ruTrump);
        case 2:
            return findInBag(shiTrump);
        default:
            return findInBag(daoTrump);
    }
}

// No screen fills slot 17, so the trump in the bag decides.
bool NewbieLogic::canArmBeiDongFaBao() {
    const Fighter* character = model().getMajorFigher();
    return character && !wornItem(*character, 17) && findInBag(passiveTrump);
}

bool NewbieLogic::canUpgradeEquip() {
    return count(enhanceStone) == 1 && anyCharacter([](const Fighter& character) {
               const Equipment* weapon = model().findWorn(character.id, WornSlot::Weapon);
               return weapon && !weapon->enhanceLevel;
           });
}

bool NewbieLogic::canUpgradeEightEq() {
    const Fighter* character = model().getMajorFigher();
    if (count(enhanceStone) < 8 || !character) return false;
    // One whole set of gear, in the order of the slots.
    int slot = WornSlot::Weapon;
    for (int itemId : {2200, 2201, 2203, 2202, 2204, 2205, 2206, 2207}) {
        const Equipment* worn = model().findWorn(character->id, slot++);
        if (!worn || worn->eqId != itemId || worn->enhanceLevel) return false;
    }
    return true;
}

bool NewbieLogic::canAutoHook() {
    return !isTaskSubmit(124) && !model().getIsHooking();
}

bool NewbieLogic::canEnhanceRenDe() {
    const Equipment* weapon = findRenDe();
    return weapon && weapon->enhanceLevel < 4;
}

bool NewbieLogic::isRenDeEnhanceTo4() {
    if (!GameLogic::sharedGameLogic()->hasUIObject("UpgradeDlg") || count(safeEnhanceStone) < 1) return false;
    const Equipment* weapon = findRenDe();
    return weapon && weapon->enhanceLevel >= 4;
}

bool NewbieLogic::canFill() {
    return GameLogic::sharedGameLogic()->getFirstOrangeEquipItemId() && count(punchStone) >= 1 &&
           count(EmbedRules::firstLessonGem) == 1;
}

bool NewbieLogic::isRenDeNotEmbed() {
    const Equipment* weapon = findRenDe();
    return count(punchStone) >= 1 && count(EmbedRules::secondLessonGem) >= 1 && weapon && weapon->jewelIds.size() == 1;
}

// The character still has only the mind art it was born with, and the book of its next one lies in the bag.
bool NewbieLogic::canArmCitta() {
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
    return !GameLogic::sharedGameLogic()->getIsPracticing() && character && !acupointLevel(*character, 1);
}

bool NewbieLogic::canChongXue() {
    const Fighter* character = model().getMajorFigher();
    return count(cultivationPill) >= 17 && character && acupointLevel(*character, 1) == 3 &&
           !acupointLevel(*character, 2);
}

// Uses the drum for the player, who only gets to see whom it has called.
bool NewbieLogic::canGetZhenBaGu() {
    if (count(treasureDrum) < 1) return false;
    if (const Fighter* called = model().findFighter(drummer))
        return GameLogic::sharedGameLogic()->getPlayerLevel() != called->level;
    Bag::useItem(treasureDrum, Bag::bound(treasureDrum) > 0, 1);
    return true;
}

// Washing is due even without a character, which came with the game.
bool NewbieLogic::canPurify() {
    const Fighter* character = model().getMajorFigher();
    return count(washingPill) >= 40 && (!character || character->potential_1 < 1.2f);
}

// The guide found nothing to do at task 227 and has moved on since.
bool NewbieLogic::canRefreshHotel_50() {
    return lastIdleOpenId_ != openId_ && taskPosition(227) == lastIdleOpenId_ + 1 && model().getUser().coupon >= 1000;
}
