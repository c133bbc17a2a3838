#pragma once
#include <vector>

#include "devserver/replies/Reply.h"

struct City;
struct DailyTask;
struct Npc;
struct Task;

// Tasks, and the city with those who give them.
namespace replies {

Reply tasks(const std::vector<Task>& accepted);      // 82
Reply usableTasks(const std::vector<int>& taskIds);  // 83
Reply dailyTasks(const DailyTask& offer);            // 87
Reply city(const City& city);                        // 161
Reply npcCame(std::uint32_t npcId, const Npc& npc);  // 162
Reply building(int location);                        // 160: where the player stands

}  // namespace replies
