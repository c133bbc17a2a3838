#include "messages/ParserSupport.h"

// Whether the server looks for a room for the player.
class GroupAutoJoinRoomMsg : public IMsgParser {
public:
    void parse(IPacket* body, IPair*) override {
        model().getCopyRoomsAutonJoinState() = body->readByte();
        announce(EventType_CopyGroupAutoJoinRoom);
    }
};
static const ParserEntry<GroupAutoJoinRoomMsg> entry(Route::Group, 5);
