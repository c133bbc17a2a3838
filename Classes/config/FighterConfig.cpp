/*
 * Reads a fighter's name and vocation by id through a cache, so the reader below runs for ids not
 * yet kept.
 */
#include "config/FighterConfig.h"

#include "config/ConfigManager.h"

FighterInfo FighterConfig::getFighterInfo(int id) {
    return copyOr(fighters_.find(id, file_, "id", [](const Row& row) {
        return FighterInfo{row.text("name"), std::uint32_t(row.integer("vocation"))};
    }));
}

FighterConfig* ConfigManager::getFighterConfig(std::string cacheKey) {
    return cached<FighterConfig>(cacheKey, "getFighterConfig");
}
