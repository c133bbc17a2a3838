/*
 * Answers the upgrade ratio for a skill level and a material level from a fixed table.
 */
#include "config/ShenQiSkillUpgradeConfig.h"

#include "config/ConfigManager.h"

// In percent.
const int ShenQiSkillUpgradeConfig::_t[8][9] = {{100, 100, 100, 100, 100, 100, 100, 100, 100},
                                                {25, 50, 100, 100, 100, 100, 100, 100, 100},
                                                {5, 10, 20, 25, 30, 50, 75, 100, 100},
                                                {1, 2, 5, 10, 12, 14, 16, 20, 24},
                                                {0, 1, 2, 5, 10, 12, 14, 16, 20},
                                                {0, 0, 1, 2, 5, 10, 12, 14, 16},
                                                {0, 0, 0, 1, 2, 5, 10, 12, 14},
                                                {0, 0, 0, 0, 1, 2, 5, 10, 12}};

int ShenQiSkillUpgradeConfig::getRatio(int skillLevel, int materialLevel) const {
    // Both levels count from 0, the skill's up to 7 and the material's up to 8. Outside them the
    // answer is -1, which is distinct from the real entry 0: skill 5 with material 1 gives 0,
    // skill 2 with material 4 gives 30.
    if (skillLevel < 0 || skillLevel >= 8 || materialLevel < 0 || materialLevel >= 9) return -1;
    return _t[skillLevel][materialLevel];
}

ShenQiSkillUpgradeConfig* ConfigManager::getShenQiSkillUpgradeConfig(std::string cacheKey) {
    return cached<ShenQiSkillUpgradeConfig>(cacheKey, "getShenQiSkillUpgradeConfig");
}
