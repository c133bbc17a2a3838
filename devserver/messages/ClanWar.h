#pragma once
#include <cstdint>

namespace devserver {

struct Request;

// Plays a duel of the clan war. False for the number of another battle.
bool replayClanDuel(Request& request, std::uint32_t reportId);

}  // namespace devserver
