/*
 * Finds the equipment set of an item through an index that the constructor builds from the item
 * lists of all rows. The record itself is put together on each lookup.
 */
#include "config/EquipSuitConfig.h"

#include <algorithm>

#include "config/ConfigManager.h"
#include "config/ListText.h"

EquipSuitConfig::EquipSuitConfig() {
    // emplace keeps the first row for an item: with "5,6" and then "6,7", item 6 stays with the
    // first set.
    for (Row row : file_)
        for (const std::string& id : ListText::pieces(row.text("ids"), ",")) rowsByItem_.emplace(id, row);
}

EquipSuitInfor EquipSuitConfig::getEquipSuitInforByEqId(int itemId) const {
    auto found = rowsByItem_.find(std::to_string(itemId));
    if (found == rowsByItem_.end()) return {};
    Row row = found->second;
    EquipSuitInfor suit;
    suit.id = row.integer("id");
    suit.name = row.text("name");
    suit.adds2 = row.integer("adds2");
    suit.adds4 = row.integer("adds4");
    suit.adds6 = row.integer("adds6");
    suit.adds8 = row.integer("adds8");
    suit.ids = row.text("ids");
    suit.idList = ListText::pieces(suit.ids, ",");
    return suit;
}

bool EquipSuitConfig::isEquipmentBelongToSuit(int itemId, const EquipSuitInfor& suit) {
    // Whole pieces are compared as text, so 12 is not found in a set that has only 123.
    return std::find(suit.idList.begin(), suit.idList.end(), std::to_string(itemId)) != suit.idList.end();
}

EquipSuitConfig* ConfigManager::getEquipSuitConfig(std::string cacheKey) {
    return cached<EquipSuitConfig>(cacheKey, "getEquipSuitConfig");
}
