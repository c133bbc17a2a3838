#pragma once
#include <cstdint>

namespace task {

// The answer opens the talk.
void requestTalk(std::uint32_t npcId);
// The next line of a talk that belongs to a task, by the numbers that came with the one the player tapped.
void requestLine(std::uint32_t npcId, int type, std::uint32_t taskId, int step);

// After their answer the lists of tasks come anew, with EventType_GetTaskList.
void requestAccept(std::uint32_t taskId);
// With the reward that the player chose, if the task lets him choose.
void requestHandIn(std::uint32_t taskId, int rewardItem = 0, int count = 0);
void requestAbandon(std::uint32_t taskId);

}  // namespace task
