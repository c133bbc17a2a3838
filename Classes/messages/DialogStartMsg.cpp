#include <algorithm>

#include "logic/records/Panels.h"
#include "messages/ParserSupport.h"

// What an NPC says and which tasks it has.
class DialogStartMsg : public IMsgParser {
public:
    void parse(IPacket* body, IPair*) override {
        NpcDialog_Start& dialog = model().getNpcDialog_Start();
        dialog.NpcIssueTaskList.clear();
        dialog.npcId = body->readUInt();
        dialog.actionType = body->readInt16();  // kept for scripts
        dialog.taskNum = body->readInt16();
        const unsigned count = readList(*body, unsigned(std::max<int>(dialog.taskNum, 0)), [&](IPacket& in) {
            NpcIssueTask task;
            task.interactType = in.readInt16();
            task.interactToken = in.readByte();  // kept for scripts
            task.interactId = in.readUInt();
            task.interactStep = in.readByte();
            task.interactMsg = in.readString();
            dialog.NpcIssueTaskList[int(task.interactId)] = task;
        });
        // A negative number means none, and scripts see it as it was sent.
        if (dialog.taskNum > 0) dialog.taskNum = std::int16_t(count);
        announce(EventType_DialogStart);
    }
};
static const ParserEntry<DialogStartMsg> entry(Route::Main, 80);
