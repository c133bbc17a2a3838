/*
 * Turns the numbers of items and pieces into the words, colours and lines that windows show,
 * without keeping anything between calls.
 */
#include "UI/item/ItemTexts.h"

#include "UI/common/kit/ScreenKit.h"
#include "base/Log.h"
#include "config/ItemConfig.h"
#include "logic/GameLogic.h"
#include "logic/records/Item.h"
#include "logic/records/ItemKinds.h"
#include "logic/rules/ItemRules.h"

namespace ItemTexts {

std::string whenItBinds(const std::string& kind, int titleMode) {
    return kind + (titleMode == ForSale ? "(购买后绑定)" : "(装备后绑定)");
}

std::string binding(const Equipment& piece, const ItemInfo& item, int titleMode) {
    const std::string kind = item.type == ItemType::Implement
                                 ? "法器"
                                 : GameLogic::sharedGameLogic()->getEquipmentPart(std::uint8_t(item.type));
    // Comes first, so a bound piece is named as such whatever its type; otherwise only gear,
    // trumps and artefacts get a text.
    if (piece.binding == 1) return kind + "(已绑定)";
    return ItemType::isGear(item.type) || ItemType::isTrumpOrArtefact(item.type) ? whenItBinds(kind, titleMode) : "";
}

std::string level(int level) {
    return format("使用等级：%d", level);
}

std::string career(int career) {
    static constexpr const char* names[] = {"儒 释 道", "儒", "释", "道"};
    // 0 stands for all three careers; a number outside 0 to 3 gives "无" instead of reading past
    // the array.
    return format("职业：%s", career >= 0 && career < int(std::size(names)) ? names[career] : "无");
}

std::string price(int taels) {
    return format("%d银币", taels);
}

Colour colourOf(const ItemInfo& item) {
    return ui().getColorByItemColorType(item.color);
}

DetailLine heading(const std::string& text) {
    return {.text = text, .colour = ink::light, .size = 11};
}

DetailLines attributes(const ItemPropInfo& prop, float x) {
    DetailLines lines;
    // The value is in percent already: 5 with isPercent becomes "+5.0%", and 5 without it "+5.0".
    for (const auto& [value, name, isPercent] : ItemRules::attributeLines(prop))
        lines.push_back({.text = format("+%.1f%s %s", value, isPercent ? "%" : "", name.c_str()), .x = x});
    return lines;
}

}  // namespace ItemTexts
