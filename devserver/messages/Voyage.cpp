#include "config/ConfigManager.h"
#include "config/FighterConfig.h"
#include "devserver/Player.h"
#include "devserver/Requests.h"
#include "devserver/replies/Fields.h"
#include "devserver/replies/Reply.h"

// The voyage, as far as the package's scripts ask: a harbour with all ships at home, and who could sail.
namespace devserver {
namespace {

enum Subject { Harbour = 1, Sailors = 7 };

void tellHarbour(Request& request) {
    const u8 noSlots(0), noneAtSea(0), level(1), goldSpent(0);
    const u16 toNextLevel(10);
    const u32 explored(3);
    request.answer(
        replies::plain(59, replies::fields(u8(Harbour), noSlots, noneAtSea, level, goldSpent, toNextLevel, explored)));
}

// All are idle, and none brings an extra reward.
void tellSailors(Request& request) {
    Buffer ids, vocations, potentials, names;
    const Player& player = request.player;
    for (const Fighter& fighter : player.fighters) {
        const auto& row = tables().getFighterConfig()->getFighterInfo(int(fighter.id));
        pushFields(ids, u16(fighter.id));
        pushFields(vocations, u8(row.type));
        replies::pushFloat(potentials, fighter.potential_1);
        pushFields(names, &fighter == &player.fighters.front() ? player.user.name : row.name);
    }
    const u16 idleWithReward(0), idle(player.fighters.size()), busy(0);
    const u8 withReward(0);
    request.answer(replies::plain(
        59, replies::fields(u8(Sailors), idleWithReward, idle, ids, busy, withReward, vocations, potentials, names)));
}

const on handlers[] = {{59, Harbour, tellHarbour}, {59, Sailors, tellSailors}};

}  // namespace
}  // namespace devserver
