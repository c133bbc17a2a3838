#pragma once
#include <cstdint>
#include <vector>

struct ArenaInfo;

namespace devserver {

struct Player;
struct Request;

// From rank 1.
std::vector<ArenaInfo> firstDuellists(Player& player, int count);

// Plays the duel behind a line of the player's arena reports. False for the number of another battle.
bool replayDuel(Request& request, std::uint32_t reportId);

}  // namespace devserver
