/*
 * Looks a skill up by its full id, so each level has a row of its own, unlike SkillDataConfig,
 * which divides by 100.
 */
#include "config/SkillLevelConfig.h"

#include "config/ConfigManager.h"

SkillLevelInfo SkillLevelConfig::getSkillLevelInfoBySkillId(int skillId) const {
    // The column holds whole skill ids, whose last two digits are the level.
    Row row = file_.find("level", skillId);
    // Level 0 in the empty record shows that there is no row.
    if (!row) return {};
    SkillLevelInfo skill;
    skill.level = skillId;
    skill.apradio = row.integer("apradio");
    skill.duration = row.integer("duration");
    skill.cool = row.integer("cool");
    skill.rate = row.text("rate");
    skill.main = row.text("main");
    skill.more = row.text("more");
    return skill;
}

SkillLevelConfig* ConfigManager::getSkillLevelConfig(std::string cacheKey) {
    return cached<SkillLevelConfig>(cacheKey, "getSkillLevelConfig");
}
