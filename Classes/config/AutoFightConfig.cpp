/*
 * Picks the monster for a player's level from the table, or 5010 when that level has no row.
 */
#include "config/AutoFightConfig.h"

#include "config/ConfigManager.h"

int AutoFightConfig::GetAutoFightID(int level) const {
    constexpr int usualMonster = 5010;
    Row row = file_.find("level", level);
    return row ? row.integer("id") : usualMonster;
}

AutoFightConfig* ConfigManager::getAutoFightConfig(std::string cacheKey) {
    return cached<AutoFightConfig>(cacheKey, "getAutoFightConfig");
}
