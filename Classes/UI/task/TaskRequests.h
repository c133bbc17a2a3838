#pragma once
#include <cstdint>

// After its answer the lists of tasks come anew, with event 112.
namespace task {

void requestAccept(std::uint32_t taskId);
// With the reward that the player chose, if the task lets him choose.
void requestHandIn(std::uint32_t taskId, int rewardItem = 0, int count = 0);
void requestAbandon(std::uint32_t taskId);

}  // namespace task
