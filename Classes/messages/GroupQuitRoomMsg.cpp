#include "messages/ParserSupport.h"

// Whether the player is out of his team's room.
class GroupQuitRoomMsg : public IMsgParser {
public:
    void parse(IPacket* body, IPair*) override {
        if (body->readByte() == 1) announce(EventType_CopyGroupRoomQuit);
    }
};
static const ParserEntry<GroupQuitRoomMsg> entry(Route::Group, 4);
