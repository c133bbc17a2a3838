#include "config/ShenQiSkillUpgradeConfig.h"

#include "config/ConfigManager.h"

const int ShenQiSkillUpgradeConfig::_t[8][9] = {{100, 100, 100, 100, 100, 100, 100, 100, 100},
                                                {25, 50, 100, 100, 100, 100, 100, 100, 100},
                                                {5, 10, 20, 25, 30, 50, 75, 100, 100},
                                                {1, 2, 5, 10, 12, 14, 16, 20, 24},
                                                {0, 1, 2, 5, 10, 12, 14, 16, 20},
                                                {0, 0, 1, 2, 5, 10, 12, 14, 16},
                                                {0, 0, 0, 1, 2, 5, 10, 12, 14},
                                                {0, 0, 0, 0, 1, 2, 5, 10, 12}};

int ShenQiSkillUpgradeConfig::getRatio(int row, int column) const {
    return row >= 0 && row < 8 && column >= 0 && column < 9 ? _t[row][column] : -1;
}

ShenQiSkillUpgradeConfig* ConfigManager::getShenQiSkillUpgradeConfig(std::string cacheKey) {
    return cached<ShenQiSkillUpgradeConfig>(cacheKey, "getShenQiSkillUpgradeConfig");
}
