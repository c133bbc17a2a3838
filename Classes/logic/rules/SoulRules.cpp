/*
 * Turns a fighter's soul skills into attribute bonuses, names constellations, maps item types to
 * skill rows and asks the server for a soul.
 */
#include "logic/rules/SoulRules.h"

#include <iterator>

#include "config/ConfigManager.h"
#include "config/SoulSkillConfig.h"
#include "core/SendRequest.h"
#include "logic/records/Fighter.h"
#include "logic/records/ItemKinds.h"

float SoulRules::skillBonus(int attribute, const std::list<SoulSkillData>& skills) {
    constexpr int everyAttribute = 1;
    // By attribute: the skills have an order of their own.
    constexpr int skillOf[] = {0, 2, 4, 5, 3, 6};
    // Attribute 3 looks for skill 5 and attribute 4 for skill 3. One outside 1 to 5 gets 0, so
    // that just the skill for every attribute counts for it.
    const int own = attribute < 0 || attribute >= int(std::size(skillOf)) ? 0 : skillOf[attribute];

    const SoulSkillConfig* table = tables().getSoulSkillConfig();
    float bonus = 0;
    for (const SoulSkillData& skill : skills) {
        if (skill.skill_id != everyAttribute && (!own || skill.skill_id != own)) continue;
        const SoulSkillConfigInfor row = table->getSoulSkillConfigInforByIdAndLevel(skill.skill_id, skill.skill_level);
        // A row with id 0 adds nothing. The values are summed, not multiplied: 0.1 and 0.05 give
        // 0.15.
        if (row.id) bonus += row.value;
    }
    return bonus;
}

std::string SoulRules::constellationName(int constellation) {
    static constexpr const char* names[] = {"(无)", "角宿：攻击", "翼宿：身法", "斗宿：防御", "奎宿：生命"};
    return constellation < 0 || constellation >= int(std::size(names)) ? "" : names[constellation];
}

int SoulRules::skillRow(int itemType) {
    return itemType == ItemType::UpperSoulSkill ? 0 : itemType == ItemType::LowerSoulSkill ? 1 : -1;
}

void SoulRules::requestSoul(int fighterId) {
    constexpr int record = 0;
    sendRequest(soulRequest(record), u16(fighterId));
}
