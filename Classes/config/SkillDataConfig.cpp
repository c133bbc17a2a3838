/*
 * Finds the texts and effects that all levels of a skill share, by cutting the level off the skill
 * id.
 */
#include "config/SkillDataConfig.h"

#include "config/ConfigManager.h"
#include "config/ListText.h"

SkillDataInfo SkillDataConfig::getSkillDataInfoBySkillId(int skillId) const {
    SkillDataInfo skill;
    // The last two digits are the level, so 1203 and 1204 both give row 12.
    const int family = skillId / 100;
    Row row = file_.find("id", family);
    if (!row) {
        // Tells a missing row from one without a type1, which reads as 0.
        skill.type1 = -1;
        return skill;
    }
    skill.id = row.integer("id");
    skill.type1 = row.integer("type1");
    // The windows open one column for each effect, so an empty piece is none.
    for (const std::string& buff : ListText::pieces(row.text("specialbuff"), ","))
        if (!buff.empty()) skill.specialbuff.push_back(buff);
    skill.name = row.text("name");
    skill.rateInfo = row.text("rateInfo");
    skill.mainInfo = row.text("mainInfo");
    skill.moreInfo = row.text("moreInfo");
    skill.exclusiveInfo = row.text("exclusiveInfo");
    return skill;
}

SkillDataConfig* ConfigManager::getSkillDataConfig(std::string cacheKey) {
    return cached<SkillDataConfig>(cacheKey, "getSkillDataConfig");
}
