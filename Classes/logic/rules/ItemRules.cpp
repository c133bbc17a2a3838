/*
 * Turns table rows into what can be told about an item: the attributes that a property set raises,
 * and the skill or mind art that a book teaches.
 */
#include "logic/rules/ItemRules.h"

#include "config/CittaEffectConfig.h"
#include "config/CittaIds.h"
#include "config/CittaNewConfig.h"
#include "config/ConfigManager.h"
#include "config/ItemPropConfig.h"

std::vector<ItemRules::AttributeLine> ItemRules::attributeLines(const ItemPropInfo& prop) {
    // Indexed by the same column as the values and their types, so the order must stay that of the
    // property set.
    static constexpr const char* names[qv::BASIC_ATTRIBUTE_COUNT] = {
        "力量",     "耐力", "敏捷", "智力", "意志", "元神", "灵力", "最大灵力", "物理攻击", "法术攻击", "物理防御",
        "法术防御", "生命", "坚韧", "身法", "命中", "闪避", "暴击", "暴击伤害", "破击",     "反击",     "法术抵抗"};
    std::vector<AttributeLine> lines;
    for (std::size_t i = 0; i < prop.values.size(); ++i) {
        // Columns at zero or below give no line.
        if (prop.values[i] <= 0) continue;
        if (prop.valueTypes[i] == ATTRIBUTE_VALUE_PLAIN) lines.push_back({prop.values[i], names[i], false});
        // Stored as a fraction: 0.25 is listed as 25.
        if (prop.valueTypes[i] == ATTRIBUTE_VALUE_PERCENT) lines.push_back({prop.values[i] * 100, names[i], true});
    }
    return lines;
}

ItemRules::Teaching ItemRules::teaches(int bookId) {
    const int cittaId = int(getCittaIDLevel1FromItemID(unsigned(bookId)));
    const CittaNewInfor citta = tables().getCittaNewConfig()->getCittaNewInforById(cittaId);
    // Level -1 marks a mind art without a table row, and the book then teaches Nothing.
    if (citta.level == -1) return {};
    const int skill = tables().getCittaEffectConfig()->getCittaEffectInforById(citta.effect).skill;
    // An effect that names a skill wins over the mind art, and the id is then the skill's.
    return skill >= 1 ? Teaching{Teaching::Skill, skill} : Teaching{Teaching::Citta, cittaId};
}
