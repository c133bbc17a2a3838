#pragma once
#include <cstdint>

// What several messages tell about the player's own clan.
namespace clan {

// The level that goes with the clan's experience, 1 to 10.
int levelOf(std::uint32_t experience);

// Two halves of one byte: tasks done, and tasks in all.
void setTasks(std::uint8_t progress);

// The player belongs to no clan any more, or to one that is not known yet. Screens take the clan's id for requests, so
// it goes with the membership.
void leave(std::uint8_t flag = 1);

}  // namespace clan
