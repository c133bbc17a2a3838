/*
 * Each SkillInfo is parsed on the first request for its id and copied from skills_ afterwards; an
 * id without a row gives an empty record and is looked up again next time.
 */
#include "config/SkillConfig.h"

#include "config/ConfigManager.h"

namespace {
SkillInfo readSkill(const Row& row) {
    SkillInfo skill;
    skill.name = row.text("name");
    std::size_t level = skill.name.find_first_of("LV");
    if (level != std::string::npos) skill.baseName = skill.name.substr(0, level);
    skill.XXI = row.integer("XXI");  // the cooldown
    return skill;
}
}  // namespace

SkillInfo SkillConfig::getSkillInfo(int id) {
    return copyOr(skills_.find(id, file_, "id", readSkill));
}

SkillConfig* ConfigManager::getSkillConfig(std::string cacheKey) {
    return cached<SkillConfig>(cacheKey, "getSkillConfig");
}
