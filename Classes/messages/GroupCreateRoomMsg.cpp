#include "messages/ParserSupport.h"

// The id of the room that the player has opened; 0 when he may not.
class GroupCreateRoomMsg : public IMsgParser {
public:
    void parse(IPacket* body, IPair*) override {
        model().getCopyRoomsCreateIndex() = body->readUInt();
        announce(EventType_CopyGroupCreateRoom);
    }
};
static const ParserEntry<GroupCreateRoomMsg> entry(Route::Group, 2);
