#pragma once
#include <string>

struct FuWenInfo;

// Skills, mind arts and runes.
namespace SkillRules {

// The last digit of a skill's or mind art's id is its layer.
constexpr int topLayer = 9;

// Fills the marks "{0}", "{1}", … of a description from comma-separated fields. A mark without a field stays.
std::string editCittaInfo(std::string description, const std::string& fields);

// The fighter's rune for a class of skills (skill id / 100), or null. It lasts until the runes change.
const FuWenInfo* findFuWenInfo(int fighterId, int skillClass);

// Whether a mind art has a next layer and the fighter the cultivation points for it.
bool canRaiseCitta(int cittaId, int fighterId);

}  // namespace SkillRules
