/*
 * Turns the dialog's wishes into requests to the server. Those about acupoints, skills and arts
 * start with the fighter and then the operation, while those about runes start with the operation.
 * The order and width of the arguments form the message, so neither may change on this side alone.
 */
#include "UI/skill/SkillRequests.h"

#include "config/CittaIds.h"
#include "core/SendRequest.h"

namespace {
enum SkillOperation { Acupoint = 41, Order = 42, Equip = 44, Unequip = 45, Level = 46 };
enum LevelArgument { Upgrade = 1, Release = 2 };
// Melt is 2 and Disperse 3 by position, so a value inserted between them would change what is
// sent.
enum RuneOperation { Unseal = 1, Melt, Disperse };
}  // namespace

void skill::requestRaiseAcupoint(int fighterId, int acupoint, int toLevel) {
    // Callers count acupoints from 1 and the message from 0: acupoint 1 is sent as 0. The level
    // goes before it.
    sendRequest(126, u32(fighterId), u8(Acupoint), u16(toLevel), u16(acupoint - 1));
}

void skill::requestMoveSkill(int fighterId, int skillId, int slot) {
    sendRequest(126, u32(fighterId), u8(Order), u32(skillId), u8(slot));
}

void skill::requestEquip(int fighterId, int cittaId, int slot) {
    sendRequest(126, u32(fighterId), u8(Equip), u32(cittaId), u8(slot));
}

void skill::requestUnequip(int fighterId, int cittaId) {
    sendRequest(126, u32(fighterId), u8(Unequip), u32(cittaId));
}

void skill::requestUpgrade(int fighterId, int cittaId) {
    sendRequest(126, u32(fighterId), u8(Level), u32(cittaId), u8(Upgrade));
}

void skill::requestRelease(int fighterId, int cittaId) {
    sendRequest(once(126), u32(fighterId), u8(Level), u32(cittaId), u8(Release));
}

void skill::requestLearn(int fighterId, int cittaId) {
    const int book = int(getItemIDFromCittaID(unsigned(cittaId)));
    if (Bag::count(book) > 0) Bag::useItem(book, Bag::bound(book) > 0, 1, fighterId);
}

void skill::requestUnseal(int fighterId, int runeId) {
    sendRequest(88, u8(Unseal), u32(fighterId), u32(runeId));
}

void skill::requestMelt(int fighterId, int runeId, const Bag::Cell& material) {
    constexpr int materials = 1;
    // The list always has one entry, and its count is the number to spend.
    sendRequest(88, u8(Melt), u32(fighterId), u32(runeId), u16(materials), u32(material.itemId), u16(material.count),
                u8(material.bound));
}

void skill::requestDisperse(int fighterId, int runeId, bool withCharm) {
    sendRequest(88, u8(Disperse), u32(fighterId), u32(runeId), u8(withCharm));
}
