#pragma once

struct TaskInfo;

namespace TaskRules {

// What a task asks for.
struct Goal {
    int monster = 0;  // 0 for a talk with the one who takes the task back
    int item = 0;     // to be collected from the monster
};
Goal goalOf(const TaskInfo& task);
// The monster of a task that is one fight, else 0.
int foeOf(const TaskInfo& task);

}  // namespace TaskRules
