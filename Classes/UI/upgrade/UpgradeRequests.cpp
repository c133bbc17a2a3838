#include "UI/upgrade/UpgradeRequests.h"

#include "core/SendRequest.h"
#include "logic/GameLogic.h"

upgrade::Piece upgrade::pieceNamed(int itemId) {
    return {itemId > 0 ? GameLogic::sharedGameLogic()->isItemEquiped(itemId) : 0, itemId};
}

void upgrade::requestEnhance(Piece piece, bool fineMaterial, int count, int targetLevel) {
    sendRequest(unawaited(176), u16(piece.fighterId), u32(piece.itemId), u8(fineMaterial), u16(count), u8(targetLevel));
    blockScreenUntil(EventType_Eq_Enhance);
}

void upgrade::requestPunch(Piece piece) {
    sendRequest(shownUntil(EventType_Eq_Punch, 177), u16(piece.fighterId), u32(piece.itemId));
}

void upgrade::requestEmbed(Piece piece, int gem, bool bound) {
    sendRequest(shownUntil(EventType_Eq_Embedd, 178), u16(piece.fighterId), u32(piece.itemId), u16(gem), u8(bound));
}

void upgrade::requestUnembed(Piece piece, int hole, bool fineStone) {
    sendRequest(shownUntil(EventType_Eq_Unembed, 179), u16(piece.fighterId), u32(piece.itemId), u8(hole),
                u8(fineStone));
}

void upgrade::requestPurify(Piece piece, unsigned locks) {
    sendRequest(shownUntil(EventType_Eq_Purify, unawaited(180)), u16(piece.fighterId), u32(piece.itemId), u8(locks));
}

void upgrade::requestActivate(Piece piece) {
    sendRequest(answeredBy(EventType_Eq_Activate, 187), u16(piece.fighterId), u32(piece.itemId));
}

void upgrade::requestForge(Piece piece) {
    sendRequest(answeredBy(EventType_Eq_Upgrade, 185), u16(piece.fighterId), u32(piece.itemId));
}

void upgrade::requestForgeTrump(Piece piece, int slot) {
    sendRequest(answeredBy(EventType_Eq_Upgrade, 41), u16(piece.fighterId), u32(piece.itemId), u8(slot));
}

void upgrade::requestForgeUniqueTrump(Piece piece, int slot) {
    sendRequest(answeredBy(EventType_Eq_Upgrade, 41), u16(piece.fighterId), u32(piece.itemId), u32(slot));
}

void upgrade::requestRankUp(Piece trump) {
    sendRequest(184, u16(trump.fighterId), u32(trump.itemId));
    blockScreenUntil(EventType_Eq_Trump_L_Order);
}

// The server takes a lower number for a stack's, and would read a binding and a count behind it.
void upgrade::requestMeltTrumps(Piece trump, const std::vector<int>& materials) {
    Buffer list;
    int count = 0;
    for (int material : materials) {
        if (std::uint32_t(material) < Bag::firstPiece) continue;
        pushFields(list, u32(material));
        ++count;
    }
    sendRequest(answeredBy(EventType_Eq_Trump_Upgrade, 183), u16(trump.fighterId), u32(trump.itemId), u16(count), list);
}

void upgrade::requestMeltStack(Piece trump, const Bag::Cell& material) {
    sendRequest(183, u16(trump.fighterId), u32(trump.itemId), u16(1), u32(material.itemId), u8(material.bound),
                u16(material.count));
}

void upgrade::requestSoul(SoulOperation operation, Piece piece) {
    // Infusing is done again and again, up to the level wanted.
    const RequestId request = operation == Infuse ? 186 : answeredBy(EventType_Eq_Soul, 186);
    sendRequest(request, u8(operation), u16(piece.fighterId), u32(piece.itemId));
    if (operation == Infuse) blockScreenUntil(EventType_Eq_Soul);
}

void upgrade::requestInherit(Piece source, Piece target, int flags) {
    constexpr int mark = 1;
    sendRequest(shownUntil(EventType_UpgradeInheritSuccess, 188), u16(source.fighterId), u16(target.fighterId),
                u32(source.itemId), u32(target.itemId), u8(flags), u8(mark));
}
