#pragma once
#include <string>
#include <vector>

struct TaskInfo;

enum class TaskTitleKind { Completed, UnderWay, Offered, Upcoming };

// A row of the task book.
struct TaskTitle {
    int taskId = 0;
    TaskTitleKind kind = TaskTitleKind::Completed;
    bool operator==(const TaskTitle&) const = default;
};

// What the task screens show, without a window.
namespace task {

// By kind, then by type. The next task of a higher level comes only when the story offers nothing else.
std::vector<TaskTitle> bookRows();

// All empty for a task that the table lacks.
TaskInfo info(int taskId);
// "[主线]", empty for an unknown type.
const char* typeLabel(int type);

std::string goalText(const TaskInfo& task);
// "city > building > name"
std::string whereabouts(int npcId);

struct Reward {
    int icon;  // an item
    std::string text;
    bool animated = false;
};
std::vector<Reward> rewardsOf(const TaskInfo& task);

}  // namespace task
