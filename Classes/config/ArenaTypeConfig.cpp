/*
 * Looks up a kind of trial by id and fills its record by position, in the order of the fields.
 */
#include "config/ArenaTypeConfig.h"

#include "config/ConfigManager.h"

ArenaTypeInfo ArenaTypeConfig::getArenaTypeInfoById(int id) const {
    Row row = file_.find("id", id);
    return {row.integer("id"), row.text("label"), row.text("effect")};
}

ArenaTypeConfig* ConfigManager::getArenaTypeConfig(std::string cacheKey) {
    return cached<ArenaTypeConfig>(cacheKey, "getArenaTypeConfig");
}
