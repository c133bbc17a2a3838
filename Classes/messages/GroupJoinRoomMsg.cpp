#include "messages/ParserSupport.h"

class GroupJoinRoomMsg : public IMsgParser {
public:
    void parse(IPacket* body, IPair*) override {
        model().getCopyRoomsJoinIndex() = body->readUInt();
        announce(EventType_CopyGroupJoinRoom);
    }
};
static const ParserEntry<GroupJoinRoomMsg> entry(Route::Group, 3);
