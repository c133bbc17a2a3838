/*
 * Describes the soul slots of equipment: which attribute each slot raises, by how much, and what
 * the next infusion needs. A soul record carries four slot levels and three formula numbers. The
 * first formula picks the slot that rises, and each formula's own slot level picks the tier at
 * which its material is looked up.
 */
#include "logic/rules/EquipSoulRules.h"

#include <algorithm>

#include "base/Log.h"
#include "config/ConfigManager.h"
#include "config/EqSoulConfig.h"
#include "config/EqSoulFormularConfig.h"
#include "logic/records/Item.h"
#include "logic/records/ItemKinds.h"

using namespace EquipSoulRules;

namespace {

// By item type, 1 to 8.
constexpr Type slots[8][4] = {{Attack, Pierce, Critical, Agility}, {Defence, Agility, Pierce, Life},
                              {Defence, Agility, Toughness, Life}, {Defence, Agility, Critical, Life},
                              {Defence, Agility, Toughness, Life}, {Defence, Agility, Toughness, Life},
                              {Attack, Life, Pierce, Destruction}, {Attack, Life, Critical, Destruction}};

// Indexed by Type, so the order must be that of the enum.
constexpr const char* names[] = {"", "攻击", "防御", "暴击", "破击", "身法", "坚韧", "毁灭", "生命"};

}  // namespace

// The gear check comes first because it keeps itemType - 1 inside the table.
Type EquipSoulRules::slotType(int itemType, int slot) {
    return !ItemType::isGear(itemType) || slot < 0 || slot > 3 ? None : slots[itemType - 1][slot];
}

std::string EquipSoulRules::name(int type) {
    return type < None || type > Life ? "" : names[type];
}

float EquipSoulRules::value(int type, const EqSoulInfor& level) {
    switch (type) {
        case Attack:
            return float(level.attack);
        case Defence:
            return float(level.defend);
        case Critical:
            return float(level.critical);
        case Pierce:
            return float(level.pierce);
        case Agility:
            return float(level.action);
        case Toughness:
            return float(level.tough);
        case Destruction:
            return level.criticaldmg;
        case Life:
            return float(level.hp);
        default:
            return 0;
    }
}

// The pictures count from 0 and the types from 1: Attack gives item/p7001.jpg, Life
// item/p7701.jpg.
std::string EquipSoulRules::picture(int type) {
    return type < Attack || type > Life ? "" : format("item/p7%d01.jpg", type - Attack);
}

int EquipSoulRules::level(const Soul& soul, int slot) {
    const int levels[] = {soul.soul1, soul.soul2, soul.soul3, soul.soul4};
    return slot < 0 || slot > 3 ? 0 : levels[slot];
}

// A formula's number is that of a slot, from 1. The first formula's is raised; the level of each decides its tier.
int EquipSoulRules::risingSlot(const Soul& soul) {
    // Formula 3 raises slot 2. Formula 0 gives -1 by the subtraction, and numbers above 4 by the
    // condition.
    return soul.formula1 <= 4 ? soul.formula1 - 1 : -1;
}

// Relies on the table answering with level 0 for a level that it does not have.
bool EquipSoulRules::canRise(int level) {
    return tables().getEqSoulConfig()->getEqSoulInforByLevel(level + 1).level > 0;
}

// Levels 0 to 4 are tier 1, 5 to 9 tier 2, and from 95 on it stays at 20.
int EquipSoulRules::tier(int level) {
    return std::min(level / 5 + 1, 20);
}

// A formula whose slot stands at level 12 is looked up at tier 3. A formula number without a slot
// counts as level 0, and so as tier 1. The result keeps the order of the formulas, so the first
// material belongs to the slot that rises.
std::array<UpgradeRules::Material, 3> EquipSoulRules::materials(int itemType, const Soul& soul) {
    const auto materialOf = [&](int formula) {
        const EqSoulFormularInfo row = tables().getEqSoulFormularConfig()->getESFByTypeFormulaItemId(
            itemType, formula, tier(level(soul, formula - 1)));
        return UpgradeRules::Material{row.realItemId, row.num};
    };
    return {materialOf(soul.formula1), materialOf(soul.formula2), materialOf(soul.formula3)};
}
