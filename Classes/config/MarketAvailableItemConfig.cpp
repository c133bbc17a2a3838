/*
 * Answers which goods suit the main fighter's level by scanning the whole table at each call.
 */
#include "config/MarketAvailableItemConfig.h"

#include "config/ConfigManager.h"
#include "config/ModelAccess.h"

std::set<int> MarketAvailableItemConfig::getAvailableItemsId() const {
    std::set<int> items;
    int level = ModelAccess::majorFighterLevel ? ModelAccess::majorFighterLevel() : -1;
    if (level < 0) return items;
    // Both bounds belong to the range: with minLevel 10 and maxLevel 20, level 20 matches and 21
    // does not.
    for (Row row : file_)
        if (row.integer("minLevel") <= level && level <= row.integer("maxLevel")) items.insert(row.integer("id"));
    return items;
}

MarketAvailableItemConfig* ConfigManager::getMarketAvailableItemConfig(std::string cacheKey) {
    return cached<MarketAvailableItemConfig>(cacheKey, "getMarketAvailableItemConfig");
}
