#pragma once
#include <string>

// How fighters are called, coloured and drawn.
namespace FighterLook {

// The player's own name for the player character, else the name from the fighter table.
std::string fighterName(int fighterId);

// 0 to 4: the steps in which a name turns from green to blue, purple, yellow and orange.
int potentialClass(float potential);

// The models of the six characters, by career and then by gender; the seventh is for all others. Battles show the
// player's own side from the back.
constexpr int characters = 6, firstBack = 3001, firstFront = 3008;

}  // namespace FighterLook
