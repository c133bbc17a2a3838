#pragma once
#include <list>
#include <string>

struct SoulSkillData;

// The souls of fighters.
namespace SoulRules {

// Soul strength cannot grow beyond this.
constexpr int topStrength = 154000;
inline bool isTopStrength(int strength) {
    return strength >= topStrength;
}

// By which fraction the learned skills raise an attribute: 1 strength, 2 endurance, 3 agility, 4 intelligence, 5 will.
float skillBonus(int attribute, const std::list<SoulSkillData>& skills);

std::string constellationName(int constellation);

// The row, 0 or 1, that an item's skill belongs to; -1 for items that carry no soul skill.
int skillRow(int itemType);

// Asks for the soul itself, which the answers about its changes do not carry.
void requestSoul(int fighterId);

}  // namespace SoulRules
