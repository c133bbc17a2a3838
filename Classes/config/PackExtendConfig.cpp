/*
 * Finds the next larger capacity and its price. The first match wins, so the rows must be sorted
 * by ascending capacity.
 */
#include "config/PackExtendConfig.h"

#include "config/ConfigManager.h"

PackExtendInfo PackExtendConfig::getPackExtendInfo(int capacity) const {
    for (Row row : file_)
        if (row.integer("capacity") > capacity) return {row.integer("capacity"), row.integer("gold")};
    return {};
}

PackExtendConfig* ConfigManager::getPackExtendConfig(std::string cacheKey) {
    return cached<PackExtendConfig>(cacheKey, "getPackExtendConfig");
}
