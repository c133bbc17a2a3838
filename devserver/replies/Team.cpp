/*
 * Builds the messages of the team hall as family 153, where the sub number tells them apart. Rooms
 * nest lists in lists: each list is preceded by a one-byte count, and the reader finds the next
 * record only by following these counts. Fields must therefore keep their order and width.
 */
#include "devserver/replies/Team.h"

#include "devserver/replies/Fields.h"
#include "logic/records/Copy.h"
#include "logic/records/Team.h"

namespace replies {

Reply teamProgress(std::span<const CopyProgressInfo> dungeons) {
    Buffer body = fields(std::uint8_t(dungeons.size()));
    // Cleared alone, and by a team; then whether the day's normal and hard team entries are used up.
    for (const CopyProgressInfo& one : dungeons)
        body.pushRaw(fields(one.copyId, one.isPass0, one.isPass1, one.pass1, one.pass2));
    return family(153, 15, body);
}

Reply teamHall(bool isInside) {
    return family(153, 0, fields(std::uint8_t(isInside)));
}

Reply teamRooms(std::uint32_t total, std::uint32_t first, std::span<const RoomInfo> page) {
    // `total` is sent as given, while the last byte counts only the rooms of this page. A span
    // lets the caller pass part of a longer list without copying it.
    Buffer body = fields(total, first, 0_1, std::uint8_t(page.size()));
    // `st` is the least level to come in, and `ed` the highest, which no screen uses.
    for (const RoomInfo& room : page) {
        body.pushRaw(
            fields(room.roomId, room.leaderId, room.st, room.ed, room.hasPWD, std::uint8_t(room.RoomMembers.size())));
        for (const RoomMemberInfo& one : room.RoomMembers)
            body.pushRaw(fields(one.Id, one.name, one.lv, one.color, one.headId));
    }
    return family(153, 1, body);
}

Reply teamRoomCreated(std::uint32_t roomId) {
    return family(153, 2, fields(roomId));
}

Reply teamRoomJoined(std::uint32_t roomId) {
    return family(153, 3, fields(roomId));
}

Reply teamRoomFound(bool found) {
    return family(153, 5, fields(std::uint8_t(found)));
}

Reply teamRoom(const CopyCurrentRoomInfo& room) {
    Buffer body = fields(room.roomId, room.leaderId, room.st, std::uint8_t(room.CurrentRoomMemberInfos.size()));
    // The slot key is not sent, so members are known by their order and id.
    for (const auto& [slot, one] : room.CurrentRoomMemberInfos) {
        body.pushRaw(fields(one.Id, one.name, one.status, one.lv, one.color, one.headId, one.rankId,
                            std::uint8_t(one.HeroInfos.size())));
        // A member's heroes follow him directly, before the next member; with none, his record
        // ends at a count of 0.
        for (const HeroInfo& hero : one.HeroInfos) body.pushRaw(fields(hero.Id, hero.lv, hero.color));
    }
    return family(153, 16, body);
}

Reply teamRoomLeft() {
    return family(153, 4, fields(1_1));
}

}  // namespace replies
