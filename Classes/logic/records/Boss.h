#pragma once
#include <cstdint>
#include <map>

#include "logic/records/Scene.h"

// The room of the world boss.
struct BossRoom {
    std::uint8_t result = 0;  // 0 while the player is in the room
    std::uint64_t uid = 0;    // the player's own id
    std::uint32_t big_boss_id = 0;
    std::uint32_t small_boss_id = 0;  // of the souls that are fought until the boss appears
    SwordPlayerInfo my;
    std::map<std::uint64_t, SwordPlayerInfo> players;
};
