#include "logic/rules/EquipSoulRules.h"

#include "config/EqSoulConfig.h"
#include "logic/records/ItemKinds.h"

using namespace EquipSoulRules;

namespace {

// By item type, 1 to 8.
constexpr Type slots[8][4] = {{Attack, Pierce, Critical, Agility}, {Defence, Agility, Pierce, Life},
                              {Defence, Agility, Toughness, Life}, {Defence, Agility, Critical, Life},
                              {Defence, Agility, Toughness, Life}, {Defence, Agility, Toughness, Life},
                              {Attack, Life, Pierce, Destruction}, {Attack, Life, Critical, Destruction}};

constexpr const char* names[] = {"", "攻击", "防御", "暴击", "破击", "身法", "坚韧", "毁灭", "生命"};

}  // namespace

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
