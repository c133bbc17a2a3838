/*
 * Builds the messages of a talk, from the list of things a person offers to single lines and
 * changes of a task. Widths come from the argument types, hence the casts and typed constants.
 */
#include "devserver/replies/Talks.h"

#include "devserver/replies/Fields.h"
#include "logic/records/Panels.h"

namespace replies {

Reply talk(const NpcDialog_Start& offer) {
    Buffer body = fields(offer.npcId, offer.actionType, std::uint16_t(offer.NpcIssueTaskList.size()));
    // Only the values are sent, and the map's key is dropped; the client gets `interactId` from
    // the record.
    for (const auto& [id, task] : offer.NpcIssueTaskList)
        body.pushRaw(
            fields(task.interactType, task.interactToken, task.interactId, task.interactStep, task.interactMsg));
    return plain(80, body);
}

Reply talkLine(const NpcDialog_Interact& line) {
    return plain(81, fields(line.npcId, line.npcMsg, line.interactType, line.interactToken, line.interactMsg,
                            line.interactId, line.interactStep));
}

Reply taskChanged(int taskId, int action) {
    return plain(84, fields(taskId, std::uint16_t(action)));
}

Reply taskCompleted(int taskId) {
    constexpr std::uint8_t step = 0;
    // The types matter as much as the values: one byte, then twice four.
    constexpr std::uint32_t timesDone = 1, nextStepType = 0;  // no next step: the task is complete
    return plain(85, fields(taskId, step, timesDone, nextStepType));
}

static const Sample samples[]{
    Sample([] { return taskChanged(123, 0); }),
    Sample([] { return taskCompleted(123); }),
};

}  // namespace replies
