#include "config/SoulStrengthConfig.h"

#include "config/ConfigManager.h"

SoulStrengthConfigInfor SoulStrengthConfig::getSoulStrengthConfigInforByNeed(int value, int next) const {
    Row reached, tier;
    for (Row row : file_) {
        reached = tier;
        tier = row;
        if (row.integer("need") > value) break;
    }
    // Below the first tier and from the last one on there is no choice.
    if (next == 0 && reached && tier.integer("need") > value) tier = reached;
    return {tier.text("title"), tier.text("color"), tier.integer("power"), tier.decimal("addition"),
            tier.integer("need")};
}

SoulStrengthConfig* ConfigManager::getSoulStrengthConfig(std::string cacheKey) {
    return cached<SoulStrengthConfig>(cacheKey, "getSoulStrengthConfig");
}
