#pragma once
#include <cstdint>

#include "devserver/replies/Reply.h"

struct ArenaInfoStruct;
struct ClimbTowerData;

// The modes in which the player measures himself with others.
namespace replies {

Reply arena(const ArenaInfoStruct& arena);   // 197: the player's standing, and his opponents
Reply tower(const ClimbTowerData& tower);    // 189
Reply expeditionMerit(std::uint32_t merit);  // 58

}  // namespace replies
