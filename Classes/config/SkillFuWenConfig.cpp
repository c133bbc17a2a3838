/*
 * Reads the skill classes from the table once, at construction, and answers from that set; the
 * parsed file is dropped after the loop, and repeated classes collapse into one.
 */
#include "config/SkillFuWenConfig.h"

#include "config/ConfigManager.h"
#include "config/TableReader.h"

SkillFuWenConfig::SkillFuWenConfig() {
    for (Row row : TableReader("config/skill_fuwen.xml")) classes_.insert(row.integer("skill_type_id"));
}

bool SkillFuWenConfig::isSkillCanEmbedFuWen(int skillClass) const {
    return classes_.count(skillClass);
}

SkillFuWenConfig* ConfigManager::getSkillFuWenConfig(std::string cacheKey) {
    return cached<SkillFuWenConfig>(cacheKey, "getSkillFuWenConfig");
}
