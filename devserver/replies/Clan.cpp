#include "devserver/replies/Clan.h"

Reply replies::clanSkills(const std::vector<ClanSkill>& skills) {
    Buffer body;
    push8(body, 6);
    push8(body, std::int64_t(skills.size()));
    for (const ClanSkill& skill : skills) {
        push8(body, skill.id);
        push8(body, skill.level);
    }
    return plain(105, body);
}
