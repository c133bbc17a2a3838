/*
 * Sends the tower's actions under one message number; the first byte tells which action it is, and
 * the fields after it must keep their order and width.
 */
#include "UI/tower/TowerRequests.h"

#include "core/SendRequest.h"

namespace {
constexpr int message = 189;
// These values travel in the message, so renumbering them changes what is asked of the server.
enum { Battle = 2, Replay = 3, Award = 4, State = 5, BuyTicket = 6, QuickBattle = 7 };
}  // namespace

void tower::requestState() {
    sendRequest(message, u8(State));
}

void tower::requestBattle(int floor) {
    sendRequest(message, u8(Battle), u32(floor));
}

void tower::requestQuickBattle(int floor) {
    sendRequest(message, u8(QuickBattle), u32(floor));
}

void tower::requestReplay(int floor, std::uint32_t battleId) {
    // Here alone the floor has two bytes.
    sendRequest(message, u8(Replay), u16(floor), u32(battleId));
}

void tower::requestAward(int floor) {
    sendRequest(message, u8(Award), u32(floor));
}

void tower::requestBuyTicket() {
    sendRequest(message, u8(BuyTicket), u8(1));  // the server wants the 1
}
