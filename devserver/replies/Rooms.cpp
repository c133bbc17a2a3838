/*
 * Builds the messages of both player maps with the same code. message() picks the envelope by
 * room, and player() writes the record that entering and the full list share. The boss map gets
 * additional fields in two of the messages.
 */
#include "devserver/replies/Rooms.h"

#include "devserver/replies/Fields.h"
#include "logic/records/Scene.h"

namespace replies {

static Reply message(Room room, int sub, const Buffer& body) {
    return room == Room::Boss ? family(250, sub, body) : extended(2, sub, body);
}

static Buffer player(std::uint64_t id, const SwordPlayerInfo& one) {
    return fields(id, one.name, one.cls_id, one.level, one.color, one.clan, one.vip_level, one.diamond_type,
                  one.diamond_level, one.pos_x, one.pos_y);
}

Reply roomEntered(Room room, std::uint64_t id, const SwordPlayerInfo& one, int bigBoss, int smallBoss) {
    Buffer body = fields(0_1);
    body.pushRaw(player(id, one));
    // These follow the player's record on the boss map only; on the other map both boss arguments
    // are ignored.
    if (room == Room::Boss) body.pushRaw(fields(0_4, std::uint32_t(bigBoss), "", 0_4, 0_4, std::uint32_t(smallBoss)));
    return message(room, 1, body);
}

Reply roomLeft(Room room, std::uint64_t id) {
    return message(room, 2, fields(0_1, id));
}

Reply roomMove(Room room, std::uint64_t id, int x, int y, bool putBack) {
    Buffer body = fields(0_1, id);
    // This byte stands between id and coordinates, so its place matters as much as its value.
    if (room == Room::Boss) body.push(std::uint8_t(putBack));
    body.pushRaw(fields(std::uint32_t(x), std::uint32_t(y)));
    return message(room, 3, body);
}

Reply roomPlayers(Room room, const std::map<std::uint64_t, SwordPlayerInfo>& players) {
    Buffer body;
    push16(body, std::int64_t(players.size()));
    // The map yields players by ascending id, and each id is sent with its record.
    for (const auto& [id, one] : players) body.pushRaw(player(id, one));
    return message(room, 4, body);
}

Reply bossNumber(BossNumber which, std::uint32_t value) {
    return plain(175, fields(6_1, std::uint8_t(which), value));
}

}  // namespace replies
