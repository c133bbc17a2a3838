#pragma once
#include <string>

struct FuWenInfo;

// Skills, mind arts and runes.
namespace SkillRules {

// Fills the marks "{0}", "{1}", … of a description from comma-separated fields. A mark without a field stays.
std::string editCittaInfo(std::string description, const std::string& fields);

// The fighter's rune for a class of skills (skill id / 100), or null. It lasts until the runes change.
const FuWenInfo* findFuWenInfo(int fighterId, int skillClass);

}  // namespace SkillRules
