/*
 * A skill is named by id and level together, which the one-attribute lookup of TableReader cannot
 * match, so each request walks the rows; no match gives id 0.
 */
#include "config/SoulSkillConfig.h"

#include "config/ConfigManager.h"

SoulSkillConfigInfor SoulSkillConfig::getSoulSkillConfigInforByIdAndLevel(int id, int level) const {
    for (Row row : file_)
        if (row.integer("id") == id && row.integer("level") == level)
            return {id, row.text("title"), level, row.integer("itemid"), row.decimal("value")};
    return {};
}

SoulSkillConfig* ConfigManager::getSoulSkillConfig(std::string cacheKey) {
    return cached<SoulSkillConfig>(cacheKey, "getSoulSkillConfig");
}
