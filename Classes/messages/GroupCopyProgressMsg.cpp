#include "logic/records/Copy.h"
#include "messages/ParserSupport.h"

// Of each dungeon: whether the player has cleared it alone, and with a team, and whether the day's normal and hard
// entries for teams are used up. What a message does not name stays as it was.
class GroupCopyProgressMsg : public IMsgParser {
public:
    void parse(IPacket* body, IPair*) override {
        CurrentCopyProgressInfo& progress = model().getCurrentCopyProgressInfo();
        progress.count = std::uint8_t(readList(*body, body->readByte(), [&](IPacket& in) {
            CopyProgressInfo copy;
            copy.copyId = in.readByte();
            copy.isPass0 = in.readByte();
            copy.isPass1 = in.readByte();
            copy.pass1 = in.readByte();
            copy.pass2 = in.readByte();
            progress.ProgressInfos[copy.copyId] = copy;
        }));
        announce(EventType_CopyGroupProgress);
    }
};
static const ParserEntry<GroupCopyProgressMsg> entry(Route::Group, 15);
