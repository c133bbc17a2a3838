/*
 * Packs each wish of the tower screens into message 169. The first byte is the request's Type, so
 * the order of that enum is part of the protocol: State is sent as 0 and Reward as 8. The fields
 * after it must keep their widths and order.
 */
#include "UI/lockevil/LockEvilRequests.h"

#include "core/SendRequest.h"

void lockEvil::requestState() {
    sendRequest(169, u8(State));
}

void lockEvil::requestLayer(int layer) {
    sendRequest(169, u8(ViewLayer), u16(layer));
}

void lockEvil::requestJump(int layer) {
    sendRequest(169, u8(ViewLayer), u32(layer));  // jumps have always sent 32 bits
}

void lockEvil::requestRanking(int start, int count) {
    sendRequest(169, u8(Ranking), u16(start), u16(count));
}

void lockEvil::requestSpeedUp() {
    sendRequest(169, u8(SpeedUp), u8(1));  // the server wants the 1
}

void lockEvil::requestSpiritPool() {
    sendRequest(169, u8(SpiritPool), u8(1));  // likewise
}

void lockEvil::requestFight(int layer, FightKind kind) {
    sendRequest(169, u8(Fight), u16(layer), u8(kind));
}

void lockEvil::requestGiveUp() {
    sendRequest(once(EventType_LockEvilEvent, 169), u8(GiveUp));
}

void lockEvil::requestAutoSeal(int layers) {
    sendRequest(169, u8(AutoSeal), u8(layers));
}

void lockEvil::requestReward() {
    sendRequest(169, u8(Reward));
}
