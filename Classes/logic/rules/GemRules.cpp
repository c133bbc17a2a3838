/*
 * Decodes a gem's family and level from its item id by arithmetic alone; only the value comes from
 * the item tables. read() does the decoding for the other functions, and the family it yields is
 * the index into `families`, which gives the name and the column of the property set. Family -1
 * has to be caught before that index is used, as name(), value() and isPercent() do.
 */
#include "logic/rules/GemRules.h"

#include "config/ConfigManager.h"
#include "config/ItemConfig.h"
#include "config/ItemPropConfig.h"

namespace {

struct Family {
    const char* name;
    qv::BASIC_ATTRIBUTE_TYPE column;
    bool hasTopLevels;  // 11 and 12
};

// The order belongs to the id scheme: row 1 stands for 5011 to 5020 and 5211 to 5220, so moving a
// row would relabel gems.
constexpr Family families[] = {{"力量", qv::STR, true},   {"敏捷", qv::AGI, true},  {"智力", qv::INT, true},
                               {"耐力", qv::VIT, true},   {"意志", qv::WP, true},   {"生命", qv::HP, true},
                               {"攻击", qv::ATK, true},   {"防御", qv::DEF, true},  {"命中", qv::HIT, false},
                               {"反击", qv::CATT, false}, {"闪避", qv::EVD, false}, {"暴击", qv::CRT, false},
                               {"破击", qv::AAD, false},  {"身法", qv::SPD, true},  {"坚韧", qv::TEN, false}};

struct Gem {
    int family = -1;
    int level = 0;
};

// Ten ids a family, and ten more for a kind that has none. The two top levels lie 500 ids above the others, the second
// set 200 ids above the first.
Gem read(int itemId) {
    if (itemId >= 5151 && itemId <= 5160) return {.level = itemId - 5150};
    for (int set : {5001, 5201}) {
        const int place = itemId - set;
        if (place >= 0 && place < 150) return {place / 10, place % 10 + 1};
        const int top = place - 500;
        // 5512 lies 11 above 5501, which makes it family 1 at level 12; 5513 fails the test of the
        // last digit and is no gem.
        if (top >= 0 && top < 150 && top % 10 < 2 && families[top / 10].hasTopLevels) return {top / 10, top % 10 + 11};
    }
    return {};
}

}  // namespace

int GemRules::family(int itemId) {
    return read(itemId).family;
}

int GemRules::level(int itemId) {
    return read(itemId).level;
}

std::string GemRules::name(int itemId) {
    const int gem = family(itemId);
    return gem < 0 ? "" : families[gem].name;
}

float GemRules::value(int itemId) {
    const int gem = family(itemId);
    if (gem < 0) return 0;
    const ItemPropInfo prop =
        tables().getItemPropConfig()->getItemPropInfo(tables().getItemConfig()->getItemInfo(itemId).propId);
    // Percent values are stored as fractions, so 0.05 becomes 5.
    return prop.values[families[gem].column] * (isPercent(itemId, prop) ? 100 : 1);
}

bool GemRules::isPercent(int itemId, const ItemPropInfo& prop) {
    const int gem = family(itemId);
    return gem >= 0 && prop.valueTypes[families[gem].column] == ATTRIBUTE_VALUE_PERCENT;
}
