/*
 * Rebuilds the model's current room from the body in three levels: the room, its members by place
 * from 0, and the fighters of each member. The event follows when all of it is read.
 */
#include "logic/records/Team.h"
#include "messages/ParserSupport.h"

// The team room the player is in, with everybody's fighters.
class GroupRoomInfoMsg : public IMsgParser {
public:
    void parse(IPacket* body, IPair*) override {
        CopyCurrentRoomInfo& room = model().getCopyCurrentRoomInfo();
        room.CurrentRoomMemberInfos.clear();
        // One number goes to two places. GroupJoinRoomMsg writes the join index as well, so after
        // this message it agrees with the room shown.
        room.roomId = model().getCopyRoomsJoinIndex() = body->readUInt();
        room.leaderId = body->readUInt64();
        room.st = body->readByte();  // the least level to come in
        int place = 0;
        room.count = std::uint8_t(readList(*body, body->readByte(),
                                           [&](IPacket& in) { readMember(in, room.CurrentRoomMemberInfos[place++]); }));
        announce(EventType_CopyGroupGetRoomInfo);
    }

private:
    static void readMember(IPacket& body, CurrentRoomMemberInfo& member) {
        member.Id = body.readUInt64();
        member.name = readName(body);
        member.status = body.readByte();
        member.lv = body.readByte();
        member.color = body.readByte();
        member.headId = body.readUInt16();
        member.rankId = body.readUInt16();
        // Fighters are appended, which relies on parse having cleared the members beforehand.
        member.count = std::uint8_t(readList(body, body.readByte(), [&](IPacket& in) {
            HeroInfo& hero = member.HeroInfos.emplace_back();
            hero.Id = in.readUInt();
            hero.lv = in.readByte();
            hero.color = in.readByte();
        }));
    }
};
static const ParserEntry<GroupRoomInfoMsg> entry(Route::Group, 16);
