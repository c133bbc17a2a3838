#pragma once
#include "UI/item/DetailLine.h"

struct CittaEffectInfor;

// What the lists say about skills and mind arts.
namespace SkillSections {

// The tables write "NaN" where they have no text or no values.
bool isGiven(const std::string& text);

// The special buffs that the skill's text speaks of.
std::vector<int> buffs(int skillId);
// Cooldown, this layer, the next one and a closing remark. The layers are headed in the colour of their book.
DetailLines layers(int skillId, Colour bookColour);
// The fighter's rune, or the first tier while he has none. A tier that is not 0 is shown instead.
DetailLines rune(int skillClass, int fighterId, int tier, Colour textColour);

// A line for each attribute that a mind art raises.
DetailLines gains(const CittaEffectInfor& effect);

}  // namespace SkillSections
