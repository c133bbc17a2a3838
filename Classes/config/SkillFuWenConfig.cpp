#include "config/SkillFuWenConfig.h"

#include "config/ConfigManager.h"
#include "config/TableReader.h"

SkillFuWenConfig::SkillFuWenConfig() {
    for (Row row : TableReader("config/skill_fuwen.xml")) families_.insert(row.integer("skill_type_id"));
}

bool SkillFuWenConfig::isSkillCanEmbedFuWen(int id) const {
    return families_.count(id);
}

SkillFuWenConfig* ConfigManager::getSkillFuWenConfig(std::string place) {
    return tableAt<SkillFuWenConfig>(place, "getSkillFuWenConfig");
}
