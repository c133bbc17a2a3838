#pragma once

namespace devserver {

struct Player;

// The first grade of a formation opens with the character's level. False when there is nothing new.
bool openFormations(Player& player);

}  // namespace devserver
