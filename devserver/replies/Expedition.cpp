/*
 * Builds the three expedition replies, which share the number 58 and differ by their first value:
 * the whole map, a changed line-up, and the result of a fight. The line-up is written by one
 * helper, so its layout is the same in all three.
 */
#include "devserver/replies/Expedition.h"

#include "devserver/replies/Fields.h"

namespace replies {

static void pushLineUp(Buffer& body, const Expedition& state) {
    push8(body, std::ssize(state.lineUp));
    for (const auto& [cell, fighter] : state.lineUp) {
        // The fighter goes ahead of the cell, the reverse of the map's order: cell 7 with fighter
        // 1 is sent as a 32-bit 1 and then a byte 7.
        push32(body, fighter);
        push8(body, cell);
    }
}

Reply expedition(const Expedition& state) {
    Buffer body = fields(1_1, std::uint8_t(state.points.size()));
    for (const auto& [id, point] : state.points) {
        push8(body, id);
        push8(body, std::ssize(point.nextPoints));
        for (int next : point.nextPoints) push8(body, next);
    }
    // States come in a pass of their own, without ids, and match the points above by order.
    for (const auto& [id, point] : state.points) push8(body, point.state);
    pushLineUp(body, state);
    push8(body, std::ssize(state.members));
    for (const auto& [id, member] : state.members)
        body.pushRaw(fields(id, member.hp, std::uint8_t(member.dead), member.maxHp, 0_1, 0_1).data());
    // No buffs, a seed, the point and the way so far, the restarts left.
    body.pushRaw(fields(0_1, 1_4, 0_1, "", 1_4, state.formation).data());
    return plain(58, body);
}

Reply expeditionLineUp(const Expedition& state) {
    Buffer body = fields(2_1);
    pushLineUp(body, state);
    push16(body, state.formation);
    return plain(58, body);
}

Reply expeditionFought(const Expedition& state, int pointWon) {
    Buffer body = fields(3_1, std::uint8_t(state.members.size()));
    for (const auto& [id, member] : state.members)
        body.pushRaw(fields(id, member.hp, std::uint8_t(member.dead), 0_1).data());
    pushLineUp(body, state);
    // A 0 byte stands for no victory and ends the message; for point 2, a 1 and then a 32-bit 2
    // are sent.
    push8(body, pointWon != 0);
    if (pointWon) push32(body, pointWon);
    return plain(58, body);
}

static Expedition sample() {
    return {.formation = 101, .lineUp = {{7, 1}}, .members = {{1, {50, 100}}, {11, {0, 100, true}}}};
}

static const Sample samples[]{
    Sample([] { return expeditionLineUp(sample()); }),
    Sample([] { return expeditionFought(sample(), 2); }),
};

}  // namespace replies
