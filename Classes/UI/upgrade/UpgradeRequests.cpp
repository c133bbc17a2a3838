/*
 * Turns each action of the upgrade dialog into one message for the server: its number, then the
 * fields in the order and width in which they travel. Most messages start with the wearer and the
 * item id; those for souls and inheritance arrange them differently. Order and width belong to the
 * message, so a swapped field or another width would shift whatever follows it.
 */
#include "UI/upgrade/UpgradeRequests.h"

#include "core/SendRequest.h"
#include "logic/GameLogic.h"

// An id of 0 or less names no piece and is not looked up; its fighter is 0, the same as for a
// piece in the bag.
upgrade::Piece upgrade::pieceNamed(int itemId) {
    return {itemId > 0 ? GameLogic::sharedGameLogic()->isItemEquiped(itemId) : 0, itemId};
}

// Awaited in every scene; the indicator of the message itself shows on the home map only.
void upgrade::requestEnhance(Piece piece, bool fineMaterial, int count, int targetLevel) {
    // Count and target level are sent even when the caller left them at 0, so the message keeps
    // one length.
    sendRequest(once(EventType_Eq_Enhance, unawaited(176)), u16(piece.fighterId), u32(piece.itemId), u8(fineMaterial),
                u16(count), u8(targetLevel));
}

void upgrade::requestPunch(Piece piece) {
    sendRequest(once(177), u16(piece.fighterId), u32(piece.itemId));
}

void upgrade::requestEmbed(Piece piece, int gem, bool bound) {
    sendRequest(178, u16(piece.fighterId), u32(piece.itemId), u16(gem), u8(bound));
}

void upgrade::requestUnembed(Piece piece, int hole, bool fineStone) {
    sendRequest(179, u16(piece.fighterId), u32(piece.itemId), u8(hole), u8(fineStone));
}

// The mask travels in one byte, which leaves room for the locks of eight attributes.
void upgrade::requestPurify(Piece piece, unsigned locks) {
    sendRequest(once(180), u16(piece.fighterId), u32(piece.itemId), u8(locks));
}

void upgrade::requestUnseal(Piece piece) {
    sendRequest(once(187), u16(piece.fighterId), u32(piece.itemId));
}

void upgrade::requestForge(Piece piece) {
    sendRequest(185, u16(piece.fighterId), u32(piece.itemId));
}

void upgrade::requestForgeTrump(Piece piece, int slot) {
    sendRequest(41, u16(piece.fighterId), u32(piece.itemId), u8(slot));
}

// The same message, but here the server wants the slot in four bytes.
void upgrade::requestForgeUniqueTrump(Piece piece, int slot) {
    sendRequest(41, u16(piece.fighterId), u32(piece.itemId), u32(slot));
}

void upgrade::requestRankUp(Piece trump) {
    sendRequest(184, u16(trump.fighterId), u32(trump.itemId));
}

// The server takes a lower number for a stack's, and would read a binding and a count behind it.
void upgrade::requestMeltTrumps(Piece trump, const std::vector<int>& materials) {
    // The ids are gathered apart because their number goes before them and is known only after the
    // filter.
    Buffer list;
    int count = 0;
    for (int material : materials) {
        // Compared without sign, so an id with its top bit set, negative as an int, still counts
        // as a piece.
        if (std::uint32_t(material) < Bag::firstPiece) continue;
        pushFields(list, u32(material));
        ++count;
    }
    sendRequest(183, u16(trump.fighterId), u32(trump.itemId), u16(count), list);
}

// Shares its number with requestMeltTrumps, but the list has one entry and goes on behind the id:
// a bound stack of 30 ends in 1, the id, 1, 30.
void upgrade::requestMeltStack(Piece trump, const Bag::Cell& material) {
    sendRequest(183, u16(trump.fighterId), u32(trump.itemId), u16(/*materials*/ 1), u32(material.itemId),
                u8(material.bound), u16(material.count));
}

// The operation goes first, as 0 for Infuse and 1 for TransferSoul, so the order of the enum is
// part of the message.
void upgrade::requestSoul(SoulOperation operation, Piece piece) {
    sendRequest(operation == Infuse ? 186 : once(186), u8(operation), u16(piece.fighterId), u32(piece.itemId));
}

// Both wearers go before both items, not piece by piece.
void upgrade::requestInherit(Piece source, Piece target, int flags) {
    constexpr int mark = 1;  // the server wants it
    sendRequest(once(EventType_UpgradeInheritSuccess, 188), u16(source.fighterId), u16(target.fighterId),
                u32(source.itemId), u32(target.itemId), u8(flags), u8(mark));
}
