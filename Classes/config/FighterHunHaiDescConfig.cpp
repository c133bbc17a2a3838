/*
 * Looks up stage descriptions by id and keeps those it has found. The constructor's entry 0 must
 * stay, since the getter dereferences it unchecked for an id without a row.
 */
#include "config/FighterHunHaiDescConfig.h"

#include "config/ConfigManager.h"

// What answers for every id without a row.
FighterHunHaiDescConfig::FighterHunHaiDescConfig() {
    texts_.store(0, "");
}

const std::string& FighterHunHaiDescConfig::getFighterHunHaiDescInfo(int id) {
    const std::string* found = texts_.find(id, file_, "id", [](const Row& row) { return row.text("desc"); });
    return found ? *found : *texts_.find(0);
}

FighterHunHaiDescConfig* ConfigManager::getFighterHunHaiDescConfig(std::string cacheKey) {
    return cached<FighterHunHaiDescConfig>(cacheKey, "getFighterHunHaiDescConfig");
}
