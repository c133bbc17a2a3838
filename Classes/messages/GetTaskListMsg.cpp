/*
 * Rebuilds the model's task list from the body, with a nested list of step counts in each task,
 * and then announces two events, so that listeners of both find the new list.
 */
#include "logic/records/Task.h"
#include "messages/ParserSupport.h"

// The accepted tasks, sent whole.
class GetTaskListMsg : public IMsgParser {
public:
    void parse(IPacket* body, IPair*) override {
        std::list<Task>& tasks = model().getTasks();
        tasks.clear();
        readList(*body, body->readUInt16(), [&](IPacket& in) {
            Task task;
            task.flowId = in.readUInt();
            task.taskType = in.readByte();
            task.taskId = in.readUInt();
            task.acceptTime = in.readUInt();
            int step = 0;
            // Steps are numbered from 1: the counts 3 and 0 become steps[1] = 3 and steps[2] = 0.
            readList(in, in.readUInt16(), [&](IPacket& counts) { task.steps[++step] = counts.readUInt16(); });
            task.validStartTime = in.readUInt();
            task.validEndTime = in.readUInt();
            task.isCompleted = in.readByte();
            task.isSubmit = in.readByte();
            tasks.push_back(std::move(task));
        });
        announce(EventType_GetTaskList);
        announce(EventType_RefreshBuildNodes);
    }
};
static const ParserEntry<GetTaskListMsg> entry(Route::Main, 82);
