#include "logic/ChatLink.h"

#include "base/Log.h"
#include "config/ConfigManager.h"
#include "config/FighterConfig.h"
#include "config/ItemConfig.h"
#include "core/SendRequest.h"
#include "logic/Bag.h"
#include "logic/ChatMarkup.h"
#include "logic/DataManager.h"
#include "logic/GameLogic.h"
#include "logic/records/Player.h"
#include "logic/rules/ChatRules.h"

namespace ChatLink {
namespace {

using ChatMarkup::withoutMarks;

enum Kind : std::uint8_t { Piece = 1, Figure = 2, Stack = 3 };

// The line for the others, then what the server looks up when one of them opens it: a fighter by his owner and id, all
// else by the id alone.
void send(const std::string& line, Kind kind, std::uint64_t owner, std::uint32_t id) {
    sendRequest(32, u8(ChatChannel::World), line);
    sendRequest(35, u8(kind), u64(owner), u32(id));
}

std::string ownName() {
    return withoutMarks(model().getUser().name);
}

}  // namespace

// Whoever reads a link knows its kind by the number of its fields, so those behind the name are there even as zeros.
void showItem(std::uint32_t id) {
    if (!id) return;
    const bool piece = id >= Bag::firstPiece;
    GameLogic& logic = *GameLogic::sharedGameLogic();
    const int itemId = piece ? logic.getEqIdByItemId(int(id)) : int(id);
    const std::string name = withoutMarks(tables().getItemConfig()->getItemInfo(itemId).name);
    const int count = piece ? 1 : logic.getItemNum(itemId);
    send(format("#bFF11EE#|gm|%d|gm|%s|gm|%s|gm|%d|gm|0|gm|%d|gm|0", int(id), ownName().c_str(), name.c_str(), count,
                model().getUser().country),
         piece ? Piece : Stack, /*owner*/ 0, id);
}

void showFighter(int fighterId) {
    const std::string name = withoutMarks(tables().getFighterConfig()->getFighterInfo(fighterId).name);
    const std::uint64_t owner = model().ownPlayerId();
    send(format("#bFF11EE#|gm|%d|gm|%s|gm|%s|gm|0|gm|0|gm|0|gm|0|gm|%lld", fighterId, ownName().c_str(), name.c_str(),
                static_cast<long long>(owner)),
         Figure, owner, std::uint32_t(fighterId));
}

// The colour is read only with the 5 behind it.
std::string recruitment(const Room& room) {
    return format("#b36ff00#5|gm|%d|gm|%d,%d|gm|%s火爆招人中,%d级请进!立刻加入|gm|%d|gm|%d", int(room.roomId),
                  room.copyId, room.difficulty, withoutMarks(room.title).c_str(), room.level, int(room.hasPassword),
                  room.level);
}

}  // namespace ChatLink
