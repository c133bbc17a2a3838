#pragma once
#include <string>
#include <vector>

#include "devserver/replies/Reply.h"

namespace replies {

// What the sciences of a clan give its members.
struct ClanSkill {
    int id = 0;
    int level = 0;
};
Reply clanSkills(const std::vector<ClanSkill>& skills);

}  // namespace replies
