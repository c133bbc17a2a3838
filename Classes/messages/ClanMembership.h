#pragma once
#include <cstdint>

// What several clan messages do to the player's own clan.
namespace ClanMembership {

// 1 to 10, a level for every 60000 points.
int levelOf(std::uint32_t exp);

// Both halves of the byte that counts the clan's tasks of the day.
void setTasks(std::uint8_t progress);

// The player has no clan any more. With it goes the clan's id: the next clan has another one.
void leave();

}  // namespace ClanMembership
