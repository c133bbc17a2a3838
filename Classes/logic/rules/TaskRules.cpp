#include "logic/rules/TaskRules.h"

#include "config/TaskConfig.h"

// The steps are 1 for a talk, 0 and a monster for a fight, or a monster and what it has to leave.
constexpr int fight = 0, talk = 1;

TaskRules::Goal TaskRules::goalOf(const TaskInfo& task) {
    const std::vector<int>& steps = task.stepList;
    if (steps.size() < 2 || steps[0] == talk) return {};
    return steps[0] == fight ? Goal{steps[1]} : Goal{steps[0], steps[1]};
}

int TaskRules::foeOf(const TaskInfo& task) {
    const std::vector<int>& steps = task.stepList;
    return steps.size() >= 2 && steps[0] == fight ? steps[1] : 0;
}
