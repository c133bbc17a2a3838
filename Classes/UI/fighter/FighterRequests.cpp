/*
 * Turns each action into a message for the server: a number, then fields of fixed width in a fixed
 * order. Nothing is checked or awaited here, so callers test items and limits beforehand. The
 * widths differ between messages, a fighter's id being two bytes in some and four in others, and
 * must be kept as they are.
 */
#include "UI/fighter/FighterRequests.h"

#include "core/SendRequest.h"
#include "logic/records/ItemKinds.h"
#include "logic/rules/FighterRules.h"
#include "logic/rules/SoulRules.h"

namespace {
// Sent as numbers, counting on from 1 to Skill = 4, so the order matters.
enum Soul { Open = 1, LevelUp, Devour, Skill };
}

void fighter::requestWear(int fighterId, int slot, std::uint32_t piece) {
    sendRequest(208, u32(fighterId), u8(WornSlot::code(slot)), u32(piece));
}

void fighter::requestTakeOff(int fighterId, int slot) {
    // Piece 0 empties the slot.
    requestWear(fighterId, slot, 0);
}

void fighter::requestHideShapeshift(int fighterId, bool hidden) {
    sendRequest(254, u16(213), u8(1), u32(fighterId), u8(hidden));  // the server wants the 1
}

void fighter::requestWash(int fighterId, int mode) {
    // Mode and lock bits together have to fit into one byte.
    sendRequest(once(223), u32(fighterId), u8(mode));
}

void fighter::requestBreakThrough(int fighterId) {
    sendRequest(210, u16(fighterId));
}

void fighter::requestDismiss(int fighterId) {
    sendRequest(212, u32(fighterId));
}

void fighter::requestInherit(int leftId, int rightId, int exchangeFlags) {
    sendRequest(once(EventType_FighterInherit, 254), u16(29), u16(leftId), u16(rightId), u8(exchangeFlags));
}

void fighter::requestSoul(int fighterId) {
    SoulRules::requestSoul(fighterId);
}

void fighter::requestSoulOpen(int fighterId, int soulClass) {
    sendRequest(soulRequest(Open), u16(fighterId), u8(soulClass));
}

void fighter::requestSoulLevelUp(int fighterId) {
    sendRequest(soulRequest(LevelUp), u16(fighterId));
}

void fighter::requestDevour(int fighterId, int itemId, int count, bool bound) {
    Buffer pieces;
    // Three bytes for each piece. At mostDevoured that is 21843 * 3 = 65529, and 65533 with the
    // fighter and the count.
    for (int i = 0; i < count; ++i) pushFields(pieces, u16(itemId), u8(bound));
    sendRequest(soulRequest(Devour), u16(fighterId), u16(count), pieces);
}

// The flag is two bytes going on and one coming off.
void fighter::requestSoulSkillOn(int fighterId, int itemId, bool bound) {
    // The item coming off stands before the one going on; 0 means none.
    sendRequest(soulRequest(Skill), u16(fighterId), u16(0), u16(itemId), u16(bound));
}

void fighter::requestSoulSkillOff(int fighterId, int itemId) {
    sendRequest(soulRequest(Skill), u16(fighterId), u16(itemId), u16(0), u8(0));
}

void fighter::requestFullCultivation(int fighterId) {
    sendRequest(166, u32(fighterId));
}
