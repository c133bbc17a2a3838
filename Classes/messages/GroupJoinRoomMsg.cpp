#include "messages/ParserSupport.h"

// The number of the room that the player has joined, or 0 when he was not let in.
class GroupJoinRoomMsg : public IMsgParser {
public:
    void parse(IPacket* body, IPair*) override {
        model().getCopyRoomsJoinIndex() = body->readUInt();
        announce(EventType_CopyGroupJoinRoom);
    }
};
static const ParserEntry<GroupJoinRoomMsg> entry(Route::Group, 3);
