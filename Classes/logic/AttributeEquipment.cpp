/*
 * Adds what a fighter's equipment gives to a Fighter_Attribute that the caller has already
 * started. caculateFighterAttributeByEquipment takes each worn piece in turn for its own
 * attributes, gems, extra attributes, enhancement and souls, then goes over the equipment again
 * for sets and artefacts. Tables of member pointers, indexed by the type number in the data,
 * choose the field a value goes to, so the order of their rows must not change. Seals on artefacts
 * can multiply the aura collected so far, which makes the order of the steps matter.
 */
#include <algorithm>
#include <vector>

#include "base/Log.h"
#include "config/ConfigManager.h"
#include "config/EqSoulConfig.h"
#include "config/EquipSuitConfig.h"
#include "config/ItemConfig.h"
#include "config/ItemPropConfig.h"
#include "logic/AttributeManager.h"
#include "logic/records/Fighter.h"
#include "logic/records/Item.h"
#include "logic/records/ItemKinds.h"
#include "logic/rules/ArtefactRules.h"
#include "logic/rules/EnhanceRules.h"
#include "logic/rules/EquipSoulRules.h"
#include "logic/rules/MeltRules.h"
#include "logic/rules/SetRules.h"

// What a fighter wears.

namespace {

using Field = float Fighter_Attribute::*;

ItemPropInfo propOf(const ItemInfo& item) {
    return tables().getItemPropConfig()->getItemPropInfo(item.propId);
}

// By type of the extra attribute, 1 to 9.
constexpr Field exPropTargets[] = {
    nullptr,
    &Fighter_Attribute::life_base,
    &Fighter_Attribute::act_add,
    &Fighter_Attribute::hit_base,
    &Fighter_Attribute::dodge_add,
    &Fighter_Attribute::crit_add,
    &Fighter_Attribute::broke_base,
    &Fighter_Attribute::repel_add,
    &Fighter_Attribute::tough_add,
    &Fighter_Attribute::dodge_magic_add,
};

// By EquipSoulRules::Type.
constexpr Field soulTargets[] = {
    nullptr,
    &Fighter_Attribute::attack_base,
    &Fighter_Attribute::defence_base,
    &Fighter_Attribute::crit_add,
    &Fighter_Attribute::broke_base,
    &Fighter_Attribute::act_add,
    &Fighter_Attribute::tough_add,
    &Fighter_Attribute::crit_times,
    &Fighter_Attribute::life_base,
};

// By type of a seal's attribute. Types 7, 8 and 19 have rules of their own, and 6 changes nothing.
constexpr Field sealTargets[] = {
    nullptr,
    &Fighter_Attribute::strength_extra,
    &Fighter_Attribute::endurance_extra,
    &Fighter_Attribute::quick_extra,
    &Fighter_Attribute::intelligence_extra,
    &Fighter_Attribute::willpower_extra,
    nullptr,
    nullptr,
    nullptr,
    &Fighter_Attribute::attack_extra,
    &Fighter_Attribute::attack_magic_extra,
    &Fighter_Attribute::defence_extra,
    &Fighter_Attribute::defence_magic_extra,
    &Fighter_Attribute::life_extra,
    &Fighter_Attribute::tough_extra,
    &Fighter_Attribute::act_extra,
    &Fighter_Attribute::hit_extra,
    &Fighter_Attribute::dodge_extra,
    &Fighter_Attribute::crit_extra,
    nullptr,
    &Fighter_Attribute::broke_extra,
    &Fighter_Attribute::repel_extra,
    &Fighter_Attribute::dodge_magic_extra,
};

}  // namespace

void AttributeManager::caculateFighterAttributeByEquipment(Fighter& fighter, Fighter_Attribute& attribute) {
    for (const auto& [slot, piece] : fighter.equipments) {
        // A slot can be present with no item in it; id 0 marks that.
        if (!piece.eqId) continue;
        const ItemInfo item = tables().getItemConfig()->getItemInfo(piece.eqId);
        ItemPropInfo prop = propOf(item);
        // prop is a copy, so melting scales this piece alone and not the table's row.
        if (ItemType::isTrump(item.type)) MeltRules::scale(prop, MeltRules::level(piece, item), item.color);
        addFighterAttributeWithPropItem(attribute, prop, 1);
        for (std::uint16_t gem : piece.jewelIds)
            if (gem) addFighterAttributeWithPropItem(attribute, propOf(tables().getItemConfig()->getItemInfo(gem)), 1);
        for (const ExProp& extra : piece.exProps) addFighterAttributeWithEquipmentExProp(attribute, extra);
        // Enhancement builds on the piece's own attributes; gems and extra attributes don't enter
        // into it.
        addFighterAttributeWithEquipmentEnhance(attribute, fighter.id, piece.enhanceLevel, item, prop);
        addFighterAttributeWithEquipmentSoul(attribute, piece.soul, item);
    }
    addFighterAttributeWithEquipmentSuit(attribute, fighter);
    addFighterAttributeWithGodEquipment(attribute, fighter);
}

void AttributeManager::addFighterAttributeWithEquipmentExProp(Fighter_Attribute& attribute, const ExProp& prop) {
    // Type 0 and numbers past the table have no field. A value of 25 adds 25 to act_add as type 2,
    // but 2.5 to hit_base as type 3.
    if (prop.type < 1 || prop.type >= std::size(exPropTargets)) return;
    // Types 3 to 9 are stored in tenths.
    attribute.*exPropTargets[prop.type] += prop.type <= 2 ? prop.exValue : prop.exValue / 10.0f;
}

void AttributeManager::addFighterAttributeWithEquipmentEnhance(Fighter_Attribute& attribute, int fighterId,
                                                               int enhanceLevel, const ItemInfo& item,
                                                               const ItemPropInfo& prop) {
    if (enhanceLevel < 1 || !ItemType::isGear(item.type)) return;
    const float ratio = EnhanceRules::ratio(enhanceLevel);
    // The piece's own attributes are already counted, so this is just the gain: a ratio of 0.2 on
    // an ATK of 500 adds 100 to attack_base.
    if (item.type == ItemType::Weapon) {
        attribute.attack_base += ratio * prop.values[qv::ATK];
        attribute.attack_magic_base += ratio * prop.values[qv::M_ATK];
    } else if (ItemType::isArmour(item.type)) {
        attribute.defence_base += ratio * prop.values[qv::DEF];
        attribute.defence_magic_base += ratio * prop.values[qv::M_DEF];
    } else {
        // The remaining gear gains life, measured against an initial value for this fighter and
        // item instead of the piece's own attributes.
        attribute.life_base += EnhanceRules::hpRatio(enhanceLevel) * EnhanceRules::initialHp(fighterId, item);
    }
}

void AttributeManager::addFighterAttributeWithEquipmentSoul(Fighter_Attribute& attribute, const Soul& soul,
                                                            const ItemInfo& item) {
    if (item.color != 5) return;
    int slot = 0;
    // The slot number moves on for an empty socket too, because slotType goes by position: with
    // soul1 at 0, soul2 is still slot 1.
    for (int level : {soul.soul1, soul.soul2, soul.soul3, soul.soul4}) {
        const EquipSoulRules::Type type = EquipSoulRules::slotType(item.type, slot++);
        if (!level || type == EquipSoulRules::None) continue;
        attribute.*soulTargets[type] +=
            EquipSoulRules::value(type, tables().getEqSoulConfig()->getEqSoulInforByLevel(level));
    }
}

void AttributeManager::addFighterAttributeWithEquipmentSuit(Fighter_Attribute& attribute, Fighter& fighter) {
    std::vector<EquipSuitInfor> counted;
    // A set is worked out once, at the first of its pieces; later pieces that belong to a counted
    // set are skipped, or the bonuses would be added again for each.
    for (int slot = WornSlot::Weapon; slot <= WornSlot::Ring; ++slot) {
        const auto worn = fighter.equipments.find(slot);
        if (worn == fighter.equipments.end() || !worn->second.eqId) continue;
        const int eqId = worn->second.eqId;
        if (std::any_of(counted.begin(), counted.end(), [eqId](const EquipSuitInfor& set) {
                return EquipSuitConfig::isEquipmentBelongToSuit(eqId, set);
            }))
            continue;
        const EquipSuitInfor set = tables().getEquipSuitConfig()->getEquipSuitInforByEqId(eqId);
        if (set.id < 1) continue;
        counted.push_back(set);
        const int pieces = SetRules::wornPieces(set, fighter);
        // The steps add up: six pieces give the bonuses for 2, 4 and 6, but not the one for 8.
        for (auto [needed, bonus] : {std::pair{2, set.adds2}, {4, set.adds4}, {6, set.adds6}, {8, set.adds8}})
            if (pieces >= needed)
                addFighterAttributeWithPropItem(attribute, tables().getItemPropConfig()->getItemPropInfo(bonus), 1);
    }
}

// Comes on top of the plain attributes of the same piece.
void AttributeManager::addFighterAttributeWithGodEquipment(Fighter_Attribute& attribute, Fighter& fighter) {
    for (const auto& [slot, piece] : fighter.equipments) {
        if (!piece.eqId) continue;
        const ItemInfo item = tables().getItemConfig()->getItemInfo(piece.eqId);
        if (item.type != ItemType::Artefact) continue;
        const double growth = ArtefactRules::growth(piece.god_weapon, item.color);
        if (!growth) continue;  // below purple, where seals do not count either
        // A growth of 0.5 on a plain value of 200 adds 100 to the 200 counted before.
        addFighterAttributeWithPropItem(attribute, propOf(item), float(growth));
        for (const mosaic_info_type& seal : piece.god_weapon.mosaicInfos)
            for (const attrib_info_type& attrib : seal.attribs)
                convertGodWeaponAttribute(attribute, attrib.attribType, attrib.attribValue);
    }
}

void AttributeManager::convertGodWeaponAttribute(Fighter_Attribute& attribute, std::int16_t type, std::int16_t value) {
    logLine("AttributeManager::convertGodWeaponAttribute type:%d value:%d", type, value);
    // Seal values are hundredths: 15 of type 9 adds 0.15 to attack_extra. Type 19 adds its value
    // whole, so 15 adds 15 to crit_times.
    const float share = value / 100.0f;
    // The two aura types multiply what init_aura or max_aura holds at this moment. Two seals of 10
    // give 1.1 * 1.1 = 1.21 times the aura, and aura that mind arts, clan skills or the soul add
    // later isn't multiplied.
    if (type == 7)
        attribute.init_aura *= 1 + share;
    else if (type == 8)
        attribute.max_aura *= 1 + share;
    else if (type == 19)
        attribute.crit_times += value;
    else if (type >= 0 && type < int(std::size(sealTargets)) && sealTargets[type])
        attribute.*sealTargets[type] += share;
}
