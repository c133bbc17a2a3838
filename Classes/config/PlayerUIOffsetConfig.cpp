/*
 * Looks up the shift of a figure by its model id, searching the table anew at each call.
 */
#include "config/PlayerUIOffsetConfig.h"

#include "config/ConfigManager.h"

PlayerUIOffsetInfo PlayerUIOffsetConfig::getPlayerUIOffsetInfo(int modelId) const {
    Row row = file_.find("modelId", modelId);
    return {row.integer("x"), row.integer("y")};
}

PlayerUIOffsetConfig* ConfigManager::getPlayerUIOffsetConfig(std::string cacheKey) {
    return cached<PlayerUIOffsetConfig>(cacheKey, "getPlayerUIOffsetConfig");
}
