/*
 * Looks things up in the model and the config tables: pictures, names and prices of items, who
 * wears a piece, which piece a lesson should point at, the model of a figure, and facts about the
 * player's main fighter. Two kinds of id run through it: an instance id names one piece of
 * equipment, while eqId names its kind in the config. Searches stop at the first match in the
 * container's order, and a failed lookup gives a fixed fallback such as 0, an empty string or a
 * placeholder picture.
 */
#include <algorithm>
#include <array>
#include <functional>
#include <utility>

#include "base/Log.h"
#include "base/Numbers.h"
#include "config/ConfigManager.h"
#include "config/GeneralConfig.h"
#include "config/ItemConfig.h"
#include "config/MonsterConfig.h"
#include "core/Account.h"
#include "core/DownloadLogic.h"
#include "draw/Sprite.h"
#include "files/Files.h"
#include "logic/Bag.h"
#include "logic/DataManager.h"
#include "logic/FighterLook.h"
#include "logic/GameLogic.h"
#include "logic/records/Fighter.h"
#include "logic/records/Item.h"
#include "logic/records/ItemKinds.h"
#include "logic/records/Shop.h"
#include "logic/rules/FighterRules.h"
#include "logic/rules/PurifyRules.h"

namespace {

ItemInfo itemInfo(int itemId) {
    return tables().getItemConfig()->getItemInfo(itemId);
}

GeneralInfo generalInfo(int fighterId) {
    return tables().getGeneralConfig()->getGeneralInfo(fighterId);
}

// A picture that has not come yet is fetched, and shown when the screen is next built.
std::string pictureOr(const std::string& name, const char* placeholder) {
    if (files::exists(name)) return name;
    DownloadLogic::sharedDownloadLogic()->downloadFile(name);
    return placeholder;
}

// The shop page and price under which the normal shop offers an item.
std::pair<int, int> shopOffer(int itemId) {
    for (const auto& [shop, offers] : model().getShopDataNormal())
        for (const ShopItemNormal& offer : offers)
            if (offer.itemId == itemId) return {shop, offer.price};
    // Not on offer: getShopTypeByItemId then gives 255 and getPriceByItemId -1.
    return {255, -1};
}

// Both answer the instance id of the first piece that passes the test, 0 without one.
using Test = std::function<bool(const Equipment&, const ItemInfo&)>;

int firstInBag(const Test& test) {
    for (const auto& [instanceId, equipment] : model().getEquipments())
        if (test(equipment, itemInfo(equipment.eqId))) return instanceId;
    return 0;
}

int firstWorn(const Test& test) {
    for (const auto& [id, fighter] : model().getFighters())
        for (const auto& [slot, worn] : fighter.equipments)
            if (worn.eqId && test(worn, itemInfo(worn.eqId))) return int(worn.itemId);
    return 0;
}

Sprite* platformBadge(int type, int level) {
    // Platform 2 has no badges.
    if (type == 0 || type == 2 || level < 1) return nullptr;
    return Sprite::tryCreate(format("diamond/%d/%d.png", type, level));
}

}  // namespace

int GameLogic::getItemNum(int itemId) {
    return Bag::count(itemId);
}

std::string GameLogic::getItemFile(int itemId) {
    const char* const placeholder = "item/g0000.jpg";
    if (!itemId) return placeholder;
    const ItemInfo item = itemInfo(itemId);
    // An item that comes back from the config with id 0 gets the placeholder without a download; a
    // known one gets it while its picture is fetched.
    return item.id ? pictureOr("item/" + item.imageId + ".jpg", placeholder) : placeholder;
}

std::string GameLogic::getHeadFile(int headId) {
    const char* const placeholder = "head/5000.jpg";
    // Padded to four digits: head 37 is head/0037.jpg.
    return headId ? pictureOr(format("head/%04d.jpg", headId), placeholder) : placeholder;
}

std::string GameLogic::getEqFile(int instanceId) {
    const int eqId = getEqIdByItemId(instanceId);
    return eqId ? getItemFile(eqId) : "";
}

Equipment GameLogic::getEquipmentByItemId(int instanceId) {
    const Equipment* found = model().findEquipment(std::uint32_t(instanceId));
    return found ? *found : Equipment();
}

int GameLogic::getEqIdByItemId(int instanceId) {
    const Equipment* found = model().findEquipment(std::uint32_t(instanceId));
    return found ? found->eqId : 0;
}

// The answer is the id of the fighter who wears the piece, 0 if nobody does. Instance 0 is turned
// away first, since it names no piece and might match a bare slot.
int GameLogic::isItemEquiped(int instanceId) {
    if (!instanceId) return 0;
    for (const auto& [id, fighter] : model().getFighters())
        for (const auto& [slot, worn] : fighter.equipments)
            if (worn.itemId == std::uint32_t(instanceId)) return id;
    return 0;
}

// The empty names at 0 and 9 hold the later ones at their index; a part of 13 or more gives an
// empty string too.
std::string GameLogic::getEquipmentPart(std::uint8_t part) {
    static const std::array<const char*, 13> names{"",     "武器", "头部", "胸部", "肩部",     "腰部", "腿部",
                                                   "项链", "戒指", "",     "法宝", "变身法宝", "神器"};
    return part < names.size() ? names[part] : "";
}

std::string GameLogic::getExtraAttributeName(std::uint8_t type) {
    // Beyond the types that there are, scripts get a stand-in.
    return type >= 10 && type <= 18 ? format("第%d属性", type) : PurifyRules::name(type);
}

int GameLogic::getPriceByItemId(int itemId) {
    return shopOffer(itemId).second;
}

int GameLogic::getShopTypeByItemId(int itemId) {
    return shopOffer(itemId).first;
}

int GameLogic::isJewlItem(int itemId) {
    // The families of the first ten levels follow one another; their levels 11 and 12 have ids of their own.
    if (itemId >= 5001 && itemId <= 5160) return (itemId - 1) % 10 + 1;
    const int family = itemId / 10, level = itemId % 10;
    const bool higher = (family >= 550 && family <= 557) || family == 563;
    // 5512 splits into family 551 and level 2, which gives 12; 5513 gives 0, as does an id of
    // another family.
    return higher && (level == 1 || level == 2) ? 10 + level : 0;
}

int GameLogic::getFirstOrangeEquipItemId() {
    // The lesson is to punch its first hole for a gem.
    const Test test = [](const Equipment& piece, const ItemInfo& item) {
        return ItemType::isGear(item.type) && item.color >= 5 && piece.jewelIds.empty();
    };
    const int worn = firstWorn(test);
    return worn ? worn : firstInBag(test);
}

int GameLogic::getFirstGuideEquipItemId() {
    for (const auto& [id, fighter] : model().getFighters()) {
        // Ends the search at the first id that is no character, so the characters have to come
        // before the others in the order of the fighters.
        if (!FighterRules::isCharacter(id)) break;
        const Equipment* worn = model().findWorn(id, WornSlot::Weapon);
        if (worn && worn->enhanceLevel == 0) return int(worn->itemId);
    }
    // No character wears a weapon at enhancement 0: now a weapon in the bag will do, whatever its
    // level, and failing that a piece of gear.
    const int weapon = firstInBag([](const Equipment&, const ItemInfo& item) { return item.type == ItemType::Weapon; });
    return weapon ? weapon
                  : firstInBag([](const Equipment&, const ItemInfo& item) { return ItemType::isGear(item.type); });
}

int GameLogic::getFirstTrumpItemId() {
    const Test test = [](const Equipment&, const ItemInfo& item) { return ItemType::isTrump(item.type); };
    // The bag goes first here, while getFirstOrangeEquipItemId starts with what is worn.
    const int inBag = firstInBag(test);
    return inBag ? inBag : firstWorn(test);
}

// Ids from 5000 on take the model that the monster config gives them, 1000 to 4999 are models
// already and pass unchanged, and those below 1000 are looked up as generals. For the back view,
// the name gets an a at the end if a plist of that name exists.
std::string GameLogic::getModelID(int figureId, bool fromBack) {
    int model = figureId;
    if (figureId >= 5000) {
        model = tables().getMonsterConfig()->getMonsterInfo(figureId).model;
    } else if (figureId < 1000) {
        const GeneralInfo figure = generalInfo(figureId);
        // Start of the models that stand in until the resources are complete, or when the config
        // names none. They follow career and gender: career 1 with gender 0 gives first itself,
        // career 3 with gender 1 gives 2 * 3 - 2 + 1 = 5 above it.
        const int first = fromBack ? FighterLook::firstBack : FighterLook::firstFront;
        if (figure.model && DownloadLogic::sharedDownloadLogic()->isResourceCompleted())
            model = figure.model;
        else if (figure.gender == 2)  // neither man nor woman: the model for all others
            model = first + FighterLook::characters;
        else
            model = saturated(std::int64_t(2) * figure.career - 2 + figure.gender + first);
    }
    const std::string name = std::to_string(model);
    return fromBack && files::exists("zzz/player/" + name + "a.plist") ? name + "a" : name;
}

// Without a main fighter, this and getMyCareer answer 1, while getMyFlyID and getPlayerLevel
// answer 0.
int GameLogic::getMyFighterId() {
    const Fighter* fighter = model().getMajorFigher();
    return fighter ? fighter->id : 1;
}

int GameLogic::getMyCareer() {
    const Fighter* fighter = model().getMajorFigher();
    return fighter ? generalInfo(fighter->id).career : 1;
}

// The figure in which the player flies about, 0 to 5 by his career and sex.
int GameLogic::getMyFlyID() {
    const Fighter* fighter = model().getMajorFigher();
    if (!fighter) return 0;
    const GeneralInfo figure = generalInfo(fighter->id);
    return figure.gender + 2 * figure.career - 2;
}

int GameLogic::getPlayerLevel() {
    const Fighter* fighter = model().getMajorFigher();
    return fighter ? fighter->level : 0;
}

// Each bound belongs to the higher star: 1.0 gives 2, 1.2 gives 3 and 1.5 gives 4.
int GameLogic::getFighterBasicStar(float potential) {
    if (potential < 1.0f) return 1;
    if (potential < 1.2f) return 2;
    if (potential < 1.5f) return 3;
    return potential >= 1.5f ? 4 : 0;  // 0 for what is not a number
}

Sprite* GameLogic::getDiamondIcon() {
    const VipInfo& vip = model().getVipInfo();
    return platformBadge(vip.type, vip.level);
}

// Type in the upper four bits, level in the lower: 53 is 3 * 16 + 5, so type 3 at level 5, with
// the picture diamond/3/5.png.
Sprite* GameLogic::getPlatformVipIconByFlag(std::uint8_t flag) {
    return platformBadge(flag >> 4, flag & 15);
}
