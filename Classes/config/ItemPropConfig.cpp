/*
 * Reads attribute sets, in which each attribute has a number and a kind, plain or percent. The
 * table of attributes links a place in the set to its column and its label: readSet uses the
 * columns to fill a set, and getBasicAttribByType uses the labels to prepare one attribute for the
 * screen.
 */
#include "config/ItemPropConfig.h"

#include "config/ConfigManager.h"
#include "config/ListText.h"

namespace {
struct Attribute {
    const char* column;
    const char* label;
};
// The order must be that of qv::BASIC_ATTRIBUTE_TYPE, which is the index here and in the sets: ATK
// is 8 and finds the entry "ATK". An enum value added without an entry here would leave null
// pointers at the end.
constexpr Attribute attributes[qv::BASIC_ATTRIBUTE_COUNT] = {
    {"STR", "力量"},  {"VIT", "耐力"},   {"AGI", "敏捷"},        {"INT", "智力"},         {"WP", "意志"},
    {"PS", "元神"},   {"MP", "灵力"},    {"MAX_MP", "最大灵力"}, {"ATK", "物攻"},         {"M_ATK", "法攻"},
    {"DEF", "物防"},  {"M_DEF", "法防"}, {"HP", "生命"},         {"TEN", "坚韧"},         {"SPD", "身法"},
    {"HIT", "命中"},  {"EVD", "闪避"},   {"CRT", "暴击"},        {"CRT_ATK", "暴击伤害"}, {"AAD", "破击"},
    {"CATT", "反击"}, {"SR", "法术抵抗"}};

ItemPropInfo readSet(const Row& row) {
    ItemPropInfo set;
    set.SKILL = row.integer("SKILL");
    for (int i = 0; i < qv::BASIC_ATTRIBUTE_COUNT; ++i)
        ItemPropConfig::parseAttribute(row.text(attributes[i].column), set.values[i], set.valueTypes[i]);
    return set;
}
}  // namespace

ItemPropInfo ItemPropConfig::getItemPropInfo(int id) {
    return copyOr(sets_.find(id, file_, "id", readSet));
}

void ItemPropConfig::parseAttribute(std::string text, float& value, ATTRIBUTE_VALUE_TYPE& type) {
    // A percent sign anywhere in the text makes the value a fraction.
    std::size_t percent = text.find('%');
    type = percent == std::string::npos ? ATTRIBUTE_VALUE_PLAIN : ATTRIBUTE_VALUE_PERCENT;
    if (type == ATTRIBUTE_VALUE_PERCENT) text.erase(percent, 1);
    // The division is done in double and narrowed to float last.
    value = float(ListText::decimal(text) / (type == ATTRIBUTE_VALUE_PERCENT ? 100 : 1));
}

BasicAttrib ItemPropConfig::getBasicAttribByType(const ItemPropInfo& info, qv::BASIC_ATTRIBUTE_TYPE type) {
    // BASIC_ATTRIBUTE_COUNT is itself a value of the enum, so the upper bound has to be shut out
    // as well; it would read one place past the arrays.
    if (type < 0 || type >= qv::BASIC_ATTRIBUTE_COUNT) return {0, "未知属性", ATTRIBUTE_VALUE_UNKNOWN};
    return {info.values[type], attributes[type].label, info.valueTypes[type]};
}

ItemPropConfig* ConfigManager::getItemPropConfig(std::string cacheKey) {
    return cached<ItemPropConfig>(cacheKey, "getItemPropConfig");
}
