/*
 * Replaces the model's page of rooms: first the page's own numbers, then the rooms, each with a
 * nested list of its members. The two events go out one after the other once the whole page is in
 * place.
 */
#include "logic/records/Team.h"
#include "messages/ParserSupport.h"

// A page of the hall's rooms.
class GroupGetGroupListMsg : public IMsgParser {
public:
    void parse(IPacket* body, IPair*) override {
        CopyHallRoomsInfo& hall = model().getCopyHallRoomsInfo();
        // Needed for the members too: readRoom appends to RoomMembers, so a room left over at
        // place 0 would keep its old members in front of the new ones.
        hall.CopyHallRooms.clear();
        hall.max = body->readUInt();
        hall.index = body->readUInt();
        hall.type = body->readByte();
        // Rooms are keyed by their place in the message, from 0, not by roomId.
        int place = 0;
        hall.count = std::uint8_t(
            readList(*body, body->readByte(), [&](IPacket& in) { readRoom(in, hall.CopyHallRooms[place++]); }));
        announce(EventType_CopyGroupHallRoomList);
        announce(EventType_CopyGroupHallRoomList_Update);
    }

private:
    static void readRoom(IPacket& body, RoomInfo& room) {
        room.roomId = body.readUInt();
        room.leaderId = body.readUInt64();
        room.st = body.readByte();  // the least level to come in
        room.ed = body.readByte();
        room.hasPWD = body.readByte();
        room.count = std::uint8_t(readList(body, body.readByte(), [&](IPacket& in) {
            RoomMemberInfo& member = room.RoomMembers.emplace_back();
            member.Id = in.readUInt64();
            member.name = readName(in);
            member.lv = in.readByte();
            member.color = in.readByte();
            member.headId = in.readUInt16();
        }));
    }
};
static const ParserEntry<GroupGetGroupListMsg> entry(Route::Group, 1);
