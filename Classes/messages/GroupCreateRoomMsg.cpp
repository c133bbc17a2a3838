#include "messages/ParserSupport.h"

class GroupCreateRoomMsg : public IMsgParser {
public:
    void parse(IPacket* body, IPair*) override {
        model().getCopyRoomsCreateIndex() = body->readUInt();
        announce(EventType_CopyGroupCreateRoom);
    }
};
static const ParserEntry<GroupCreateRoomMsg> entry(Route::Group, 2);
