/*
 * Supplies the texts for seals and decides the state of each slot. Words are looked up by number,
 * and a number outside the table gives an empty string. The state of a slot follows from the
 * artefact's level and from how many seals it already holds, which works because slots are filled
 * in order.
 */
#include "logic/rules/SealRules.h"

#include <climits>
#include <iterator>

#include "base/Log.h"
#include "logic/records/Item.h"

std::string SealRules::attributeName(int type) {
    static constexpr const char* names[] = {"",         "力量", "耐力", "敏捷",     "智力", "意志", "元神",    "灵气",
                                            "最大灵气", "物攻", "法攻", "物防",     "法防", "生命", "坚韧",    "身法",
                                            "命中",     "闪避", "暴击", "暴击伤害", "破击", "反击", "法术抵抗"};
    return type < 0 || type >= int(std::size(names)) ? "" : names[type];
}

std::string SealRules::attributeText(const attrib_info_type& attribute) {
    // The plus flag writes the sign of raised values too. An unknown type leaves just the number
    // and the percent sign.
    return attributeName(attribute.attribType) + format("%+d%%", attribute.attribValue);
}

std::string SealRules::sizeWord(int size) {
    static constexpr const char* words[] = {"",
                                            "提高（小）",
                                            "提高（中）",
                                            "提高（大）",
                                            "提高（特大）",
                                            "降低（小）",
                                            "降低（中）",
                                            "降低（大）",
                                            "降低（特大）",
                                            "提高（极大）",
                                            "降低（极大）",
                                            "提高（超绝）",
                                            "降低（超绝）",
                                            "提高（40%）",
                                            "提高（无双）"};
    return size < 0 || size >= int(std::size(words)) ? "" : words[size];
}

int SealRules::openingLevel(int slot) {
    constexpr int levels[slots] = {1, 30, 75, 100};
    // INT_MAX puts a slot that does not exist beyond any real level, so slotState() reports it as
    // locked.
    return slot < 0 || slot >= slots ? INT_MAX : levels[slot];
}

SealRules::Slot SealRules::slotState(const god_weapon_info& weapon, int slot) {
    const int sealed = int(weapon.mosaicInfos.size());
    // The stored level is one below the shown one. This test comes first, so a level that is too
    // low outweighs a seal already in the slot.
    if (weapon.currentLevel + 1 < openingLevel(slot)) return Slot::Locked;
    // With two seals at stored level 74, shown as 75, slots 0 and 1 are sealed and slot 2 is next;
    // slot 3 was already found locked, as it needs 100.
    return slot < sealed ? Slot::Sealed : slot == sealed ? Slot::Next : Slot::Waiting;
}
