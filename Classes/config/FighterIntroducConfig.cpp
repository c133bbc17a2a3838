/*
 * Looks up a fighter's name, introduction and skill number by id. An unknown id gives a default
 * info with empty texts and skill 0.
 */
#include "config/FighterIntroducConfig.h"

#include "config/ConfigManager.h"

FighterIntroducInfo FighterIntroducConfig::getFighterInfo(int id) {
    return copyOr(fighters_.find(id, file_, "id", [](const Row& row) {
        // These values fill the struct by position, so they must follow the order of its fields.
        return FighterIntroducInfo{row.text("name"), row.text("introduc"), row.integer("skill")};
    }));
}

FighterIntroducConfig* ConfigManager::getFighterIntroducConfig(std::string cacheKey) {
    return cached<FighterIntroducConfig>(cacheKey, "getFighterIntroducConfig");
}
