#pragma once
#include <cstdint>

namespace devserver {

struct Request;

// Plays the duel behind a line of the player's arena reports. False for the number of another battle.
bool replayDuel(Request& request, std::uint32_t reportId);

}  // namespace devserver
