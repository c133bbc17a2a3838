/*
 * Counts how many pieces of a set a fighter wears and writes the line for what a number of pieces
 * gives. The two are independent: the caller passes the number of pieces to the text, which does
 * not check it against what is worn. A bonus line goes through valueText() unless it is about
 * critical hits.
 */
#include "logic/rules/SetRules.h"

#include <algorithm>

#include "base/Log.h"
#include "config/EquipSuitConfig.h"
#include "config/ItemPropConfig.h"
#include "logic/DataManager.h"
#include "logic/records/Fighter.h"
#include "logic/records/ItemKinds.h"

int SetRules::wornPieces(const EquipSuitInfor& set, int fighterId) {
    const Fighter* fighter = model().findFighter(fighterId);
    return fighter ? wornPieces(set, *fighter) : 0;
}

int SetRules::wornPieces(const EquipSuitInfor& set, const Fighter& fighter) {
    // Only slots from Weapon to Ring count, so other things the fighter carries add nothing. A
    // slot with item id 0 is empty.
    return int(std::ranges::count_if(fighter.equipments, [&set](const auto& worn) {
        const auto& [slot, piece] = worn;
        return slot >= WornSlot::Weapon && slot <= WornSlot::Ring && piece.eqId &&
               EquipSuitConfig::isEquipmentBelongToSuit(piece.eqId, set);
    }));
}

// The value is printed as it comes, so a percentage must already be multiplied by 100.
std::string SetRules::valueText(int valueType, float value, int pieces, const std::string& name) {
    return valueType == ATTRIBUTE_VALUE_PERCENT ? format("%d件:+%.1f%%%s", pieces, value, name.c_str())
                                                : format("%d件:+%.1f%s", pieces, value, name.c_str());
}

std::string SetRules::bonusText(int pieces, const ItemPropInfo& bonus) {
    struct Shown {
        qv::BASIC_ATTRIBUTE_TYPE column;
        const char* name;
    };
    // The order of the rows decides which attribute is told: with both strength and attack above
    // 0, only strength appears. Negative values are passed over like zeros.
    static constexpr Shown shown[] = {
        {qv::STR, "力量"},         {qv::VIT, "耐力"},   {qv::AGI, "敏捷"},  {qv::INT, "智力"},   {qv::WP, "意志"},
        {qv::ATK, "攻击"},         {qv::M_ATK, "法攻"}, {qv::DEF, "物防"},  {qv::M_DEF, "法防"}, {qv::HP, "生命"},
        {qv::TEN, "坚韧"},         {qv::SPD, "身法"},   {qv::HIT, "命中"},  {qv::EVD, "闪避"},   {qv::CRT, "暴击"},
        {qv::CRT_ATK, "暴击伤害"}, {qv::AAD, "破击"},   {qv::CATT, "反击"}, {qv::SR, "法术抵抗"}};
    // Only the first is told, and critical hits have two decimals. That came with the game.
    const Shown* first = std::find_if(std::begin(shown), std::end(shown),
                                      [&](const Shown& attribute) { return bonus.values[attribute.column] > 0; });
    if (first == std::end(shown)) return "";

    const bool isPercent = bonus.valueTypes[first->column] == ATTRIBUTE_VALUE_PERCENT;
    // Percentages are stored as fractions: 0.05 becomes 5 and is printed as "+5.0%".
    const float value = bonus.values[first->column] * (isPercent ? 100 : 1);
    // Here 0.125 as a percentage comes out as "+12.50%", where valueText() would leave one
    // decimal.
    if (first->column == qv::CRT || first->column == qv::CRT_ATK)
        return format("%d件:+%.02f%s%s", pieces, value, isPercent ? "%" : "", first->name);
    return valueText(bonus.valueTypes[first->column], value, pieces, first->name);
}
