/*
 * Links an NPC to the player's tasks by looking up the table row of each task and comparing its
 * NPC id; the first match in the model's order wins.
 */
#include "logic/rules/NpcTasks.h"

#include "config/ConfigManager.h"
#include "config/TaskConfig.h"
#include "logic/DataManager.h"
#include "logic/records/Task.h"

static TaskInfo row(std::uint32_t taskId) {
    return tables().getTaskConfig()->GetTaskInfoById(int(taskId));
}

// Unfinished tasks count too unless completedOnly is set; null means that none ends here.
const Task* NpcTasks::endingWith(std::uint32_t npcId, bool completedOnly) {
    for (const Task& task : model().getTasks())
        if ((task.isCompleted || !completedOnly) && std::uint32_t(row(task.taskId).npcFinish) == npcId) return &task;
    return nullptr;
}

// Searches the tasks that can still be taken; 0 stands for none.
std::uint32_t NpcTasks::offeredBy(std::uint32_t npcId) {
    for (std::uint32_t id : model().getUsableTasks())
        if (std::uint32_t(row(id).npcPublish) == npcId) return id;
    return 0;
}
