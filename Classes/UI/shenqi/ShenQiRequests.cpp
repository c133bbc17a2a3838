/*
 * Turns the actions of the artefact pages into messages to the server. Five of them share request
 * 254 and differ by an operation number from 176 to 180, while the exchange has a request of its
 * own. The order and width of the fields are the message format, so they can't be changed on this
 * side alone.
 */
#include "UI/shenqi/ShenQiRequests.h"

#include "core/SendRequest.h"
#include "logic/rules/SealRules.h"

// Writes what the five operations have in common, the number, the wearer and the item, and then
// the operation's own fields in the order given.
static void requestOperation(RequestId id, int number, shenqi::Piece artefact, const auto&... fields) {
    sendRequest(id, u16(number), u16(artefact.fighterId), u32(artefact.itemId), fields...);
}
constexpr RequestId onceAnswered = once(EventType_ShenQiSelectChanged, 254);

void shenqi::requestSmelt(Piece artefact, const Bag::Cell& fragments) {
    // Sent ahead of the fragments as their number of entries; a single entry follows.
    constexpr int lines = 1;
    requestOperation(254, 176, artefact, u16(lines), u32(fragments.itemId), u8(fragments.bound), u16(fragments.count));
}

void shenqi::requestEnhance(Piece artefact, int material, bool bound) {
    requestOperation(onceAnswered, 177, artefact, u32(material), u8(bound));
}

void shenqi::requestSeal(Piece artefact, int slot, int material, bool bound) {
    requestOperation(onceAnswered, 178, artefact, u8(slot), u32(material), u8(bound));
}

void shenqi::requestReset(Piece artefact, int slot, int seal, bool boundCharm) {
    requestOperation(254, 179, artefact, u8(slot), u32(seal), u32(SealRules::resetCharm), u8(boundCharm));
}

void shenqi::requestRelease(Piece artefact, int slot) {
    requestOperation(254, 180, artefact, u8(slot));
}

// Names both wearers first and then both items, so the pieces are not sent one after the other.
void shenqi::requestExchange(Piece source, Piece target, int optionFlags) {
    constexpr int artefacts = 0x40;
    sendRequest(once(EventType_UpgradeInheritSuccess, 71), u16(source.fighterId), u16(target.fighterId),
                u32(source.itemId), u32(target.itemId), u8(artefacts), u8(optionFlags));
}
