#include <algorithm>

#include "logic/records/Task.h"
#include "messages/ParserSupport.h"

// A step of a task moved on. With step type 0 the task is complete.
class UpdateTaskProcessMsg : public IMsgParser {
public:
    void parse(IPacket* body, IPair*) override {
        UpdateTaskInfo& update = model().getUpdateTaskInfo();
        update.flowId = body->readUInt();
        update.taskItem = body->readByte();
        update.taskValue = body->readUInt();
        update.taskStepType = body->readUInt();
        if (update.taskStepType != 0) return;

        // In this message the server calls the task's row in the table its flow id.
        auto& tasks = model().getTasks();
        const auto task =
            std::find_if(tasks.begin(), tasks.end(), [&](const Task& one) { return one.taskId == update.flowId; });
        if (task == tasks.end()) return;
        task->isCompleted = 1;
        announce(EventType_RefreshBuildNodes);
    }
};
static const ParserEntry<UpdateTaskProcessMsg> entry(Route::Main, 85);
