/*
 * Gives the steps for one kind of effect. They are the rows nested in the row of that kind, and
 * they keep the order of the table.
 */
#include "config/BattleBuffConfig.h"

#include "config/ConfigManager.h"

std::vector<effectInfo> BattleBuffConfig::getEffectInfoByEffectType1Index(int kind) {
    return copyOr(kinds_.find(kind, file_, "effectType1Idx", [](const Row& row) {
        std::vector<effectInfo> steps;
        for (Row step : row) steps.push_back({step.integer("doType"), step.integer("imageId")});
        return steps;
    }));
}

BattleBuffConfig* ConfigManager::getBattleBuffConfig(std::string cacheKey) {
    return cached<BattleBuffConfig>(cacheKey, "getBattleBuffConfig");
}
