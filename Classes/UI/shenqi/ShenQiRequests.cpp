#include "UI/shenqi/ShenQiRequests.h"

#include "core/Answers.h"
#include "core/SendRequest.h"
#include "logic/rules/SealRules.h"

static void requestOperation(int number, shenqi::Piece artefact, const auto&... fields) {
    sendRequest(answeredBy(EventType_ShenQiSelectChanged, 254), u16(number), u16(artefact.fighterId),
                u32(artefact.itemId), fields...);
}

bool shenqi::isAwaited() {
    return answers::isAwaited(EventType_ShenQiSelectChanged);
}

void shenqi::requestSmelt(Piece artefact, const Bag::Cell& fragments) {
    constexpr int lines = 1;
    requestOperation(176, artefact, u16(lines), u32(fragments.itemId), u8(fragments.bound), u16(fragments.count));
}

// Pressed many times in a row.
void shenqi::requestEnhance(Piece artefact, int material, bool bound) {
    sendRequest(254, u16(177), u16(artefact.fighterId), u32(artefact.itemId), u32(material), u8(bound));
    blockScreenUntil(EventType_ShenQiSelectChanged);
}

void shenqi::requestSeal(Piece artefact, int slot, int material, bool bound) {
    requestOperation(178, artefact, u8(slot), u32(material), u8(bound));
}

void shenqi::requestReset(Piece artefact, int slot, int seal, bool boundCharm) {
    requestOperation(179, artefact, u8(slot), u32(seal), u32(SealRules::resetCharm), u8(boundCharm));
}

void shenqi::requestRelease(Piece artefact, int slot) {
    requestOperation(180, artefact, u8(slot));
}

void shenqi::requestExchange(Piece source, Piece target, int marks) {
    constexpr int artefacts = 0x40;
    sendRequest(shownUntil(EventType_UpgradeInheritSuccess, 71), u16(source.fighterId), u16(target.fighterId),
                u32(source.itemId), u32(target.itemId), u8(artefacts), u8(marks));
}
