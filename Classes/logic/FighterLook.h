#pragma once
#include <string>

// How fighters are called and coloured.
namespace FighterLook {

// The player's own name for the player character, else the name from the fighter table.
std::string fighterName(int fighterId);

// 0 to 4: the steps in which a name turns from green to blue, purple, orange and the darkest colour.
int potentialClass(float potential);

}  // namespace FighterLook
