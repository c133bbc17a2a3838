#include "messages/ParserSupport.h"

// The player has entered or left the hall in which teams gather.
class GroupHallMsg : public IMsgParser {
public:
    void parse(IPacket* body, IPair*) override {
        announce(body->readByte() ? EventType_CopyGroupHallEnter : EventType_CopyGroupHallQuit);
    }
};
static const ParserEntry<GroupHallMsg> entry(Route::Group, 0);
