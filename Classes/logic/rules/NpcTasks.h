#pragma once
#include <cstdint>

struct Task;

// What the people of a city have to do with the player's tasks.
namespace NpcTasks {

// The first accepted task that ends with this person; null when there is none.
const Task* endingWith(std::uint32_t npcId, bool completedOnly = false);
// The first task that this person has to offer, or 0.
std::uint32_t offeredBy(std::uint32_t npcId);

}  // namespace NpcTasks
