#pragma once
#include <cstdint>
#include <map>

#include "devserver/replies/Reply.h"

struct SwordPlayerInfo;

// The two maps on which players see each other fly about. Both speak alike, in families of their own.
namespace replies {

enum class Room { Boss, Land };  // 250, and family 2 of 254

// The player himself comes in. On the boss map with the two that can be attacked.
Reply roomEntered(Room room, std::uint64_t id, const SwordPlayerInfo& player, int bigBoss = 0, int smallBoss = 0);
Reply roomLeft(Room room, std::uint64_t id);
// `putBack`: the server has put the player there itself; on the boss map only.
Reply roomMove(Room room, std::uint64_t id, int x, int y, bool putBack = false);
Reply roomPlayers(Room room, const std::map<std::uint64_t, SwordPlayerInfo>& players);

// 175: what the map of the world boss shows, and the building where he stands.
enum class BossNumber { FullHp = 0, Hp = 1, SoulsGathered = 3, BossId = 4, BuildingId = 5 };
Reply bossNumber(BossNumber which, std::uint32_t value);

}  // namespace replies
