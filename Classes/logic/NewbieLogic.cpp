/*
 * Works out how far the player has come along the guide tasks and which tutorial step follows
 * another. A task list event makes calculateOpenId derive openId_ from the model, and
 * EventType_OpenID then tells the listeners. isTaskUsable and isTaskAccept compare guide tasks
 * with openId_, so they depend on that calculation having run. getNextID walks the table of
 * progresses by step id, and stopCurProgress fires the task list event itself, which brings the
 * open id up to date again.
 */
#include "logic/NewbieLogic.h"

#include <algorithm>

#include "config/ConfigManager.h"
#include "config/TaskConfig.h"
#include "core/SendRequest.h"
#include "logic/DataManager.h"
#include "logic/GuideTasks.h"
#include "logic/records/Task.h"

namespace {

struct Progress {
    int steps;
    int next;        // 0 ends the chain
    bool triggered;  // waits for its own rule in getProgress instead of following another
};

// Stands for number 0 and anything else outside the table. With no steps it ends getNextID at
// once, and being triggered it stops a chain whose next is 0.
constexpr Progress noProgress{0, 0, true};

// Progress 1 first.
constexpr Progress progresses[] = {
    {6, 2, false},  {2, 3, false},  {3, 4, false},  {2, 5, false},  {4, 6, false},   // 1
    {2, 7, true},   {6, 8, true},   {6, 9, true},   {2, 10, true},  {4, 11, true},   // 6
    {1, 12, true},  {3, 13, true},  {1, 14, true},  {1, 15, true},  {1, 16, true},   // 11
    {4, 34, true},  {1, 18, true},  {7, 19, true},  {5, 20, true},  {5, 21, false},  // 16
    {2, 22, false}, {3, 23, false}, {9, 24, false}, {9, 25, true},  {2, 26, true},   // 21
    {4, 27, true},  {2, 28, true},  {1, 29, true},  {2, 0, true},   {4, 0, true},    // 26
    {12, 0, true},  {20, 0, true},  {1, 0, true},   {14, 0, false}, {20, 36, true},  // 31
    {4, 0, false},  {5, 0, true},   {16, 0, true},  {2, 0, true},   {31, 0, true},   // 36
    {5, 0, true},   {30, 0, true},  {4, 0, true},                                    // 41
};

const Progress& progressOf(int number) {
    return number >= 1 && number <= int(std::size(progresses)) ? progresses[number - 1] : noProgress;
}

}  // namespace

NewbieLogic* NewbieLogic::sharedNewbieLogic() {
    static auto* const logic = new NewbieLogic;
    return logic;
}

NewbieLogic::NewbieLogic() {
    registerEvent(EventType_GetTaskList);
    init();
}

void NewbieLogic::init() {
    openId_ = 0;
    pointerId_ = 0;
    totalSteps_ = int(std::size(guideTasks));
    lastIdleOpenId_ = 0;
    begun_.clear();
    pointers_.clear();
}

void NewbieLogic::onEventFired(EventType type, IPair*) {
    if (type != EventType_GetTaskList) return;
    calculateOpenId();
    EventManager::sharedEventManager()->fire(EventType_OpenID);
}

// Counts from 1, so that 0 can mean no guide task: 123 gives 1, task 1 gives 2.
int NewbieLogic::taskPosition(int taskId) const {
    const int* found = std::find(std::begin(guideTasks), std::end(guideTasks), taskId);
    return found == std::end(guideTasks) ? 0 : int(found - guideTasks) + 1;
}

// The server's order of the lists decides, not the guide's.
void NewbieLogic::calculateOpenId() {
    for (std::uint32_t taskId : model().getUsableTasks()) {
        if (int position = taskPosition(int(taskId))) {
            // The number of guide tasks before this one: task 3 stands fourth, so the open id
            // becomes 3.
            openId_ = position - 1;
            return;
        }
    }
    for (const Task& task : model().getTasks()) {
        if (int position = taskPosition(int(task.taskId))) {
            openId_ = position - 1;
            return;
        }
    }
    // Between two tasks the player waits for the level of the next one.
    const int level = model().getUserLevel();
    const TaskConfig* tasks = tables().getTaskConfig();
    // If no task is above the player's level, find_if returns the end, so the open id equals the
    // total and isGuiding turns false.
    openId_ = int(std::find_if(std::begin(guideTasks), std::end(guideTasks),
                               [&](int taskId) { return tasks->GetTaskInfoById(taskId).playerLevel > level; }) -
                  guideTasks);
}

bool NewbieLogic::isTaskUsable(int taskId) {
    const auto& usable = model().getUsableTasks();
    // It opens a lesson without a place among the guide's tasks, so the server's list decides whose turn it is.
    if (taskId == extraTask) {
        // Tasks of neither sort are skipped: 9191 ahead of task 1 is usable, behind it is not.
        const auto first =
            std::find_if(usable.begin(), usable.end(), [this](int id) { return id == extraTask || taskPosition(id); });
        return first != usable.end() && *first == extraTask;
    }
    // A task outside the guide has position 0 and never matches, as openId_ + 1 is at least 1.
    return taskPosition(taskId) == openId_ + 1 && std::find(usable.begin(), usable.end(), taskId) != usable.end();
}

bool NewbieLogic::isTaskAccept(int taskId) {
    const auto& tasks = model().getTasks();
    return taskPosition(taskId) == openId_ + 1 &&
           std::any_of(tasks.begin(), tasks.end(), [taskId](const Task& task) { return int(task.taskId) == taskId; });
}

// Unlike the two checks above, it ignores the open id.
bool NewbieLogic::isTaskSubmit(int taskId) {
    const auto& tasks = model().getTasks();
    return std::any_of(tasks.begin(), tasks.end(), [taskId](const Task& task) {
        return int(task.taskId) == taskId && task.isCompleted && !task.isSubmit;
    });
}

int NewbieLogic::getNextID(int stepId) {
    const int number = stepId / 100;
    const Progress& progress = progressOf(number);
    if (!progress.steps) return 0;
    if (stepId < number * 100 + progress.steps) return stepId + 1;
    // Step 106 is the last of progress 1, and progress 2 follows by itself, so 201 comes next.
    // After 504 the answer is 0, since progress 6 waits for getProgress.
    if (progressOf(progress.next).triggered) return 0;
    begun_.insert(progress.next);
    return progress.next * 100 + 1;
}

void NewbieLogic::reportStepId(int stepId) {
    if (stepId == pointerId_) reported_ = true;
}

void NewbieLogic::stopCurProgress() {
    // Cleared before the event goes out, so handlers find no step on screen.
    pointerId_ = 0;
    EventManager::sharedEventManager()->fire(EventType_GetTaskList);
}

void NewbieLogic::doEndNewbie() {
    // The server notes the 1 as the player's step, guide1. A newcomer has 0 there.
    sendRequest(227, u8(0), u16(1));
}
