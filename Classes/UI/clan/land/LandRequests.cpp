/*
 * Turns requests about the land into messages: a helper selects the group, its number the
 * operation, and the arguments follow in fixed widths. Nothing is returned, so callers learn the
 * outcome through events.
 */
#include "UI/clan/land/LandRequests.h"

#include "core/SendRequest.h"

void clanLand::requestEnter() {
    sendRequest(landRequest(1));
}

void clanLand::requestLeave() {
    sendRequest(landRequest(2));
}

void clanLand::requestFlight(int x, int y) {
    // Both go out as unsigned numbers, so neither may be negative.
    sendRequest(landRequest(3), u32(x), u32(y));
}

void clanLand::requestBuy(int good) {
    sendRequest(once(dealerRequest(2)), u8(good), /*count*/ u32(1));
}

void clanLand::requestOwnStones() {
    sendRequest(stoneRequest(1));
}

void clanLand::requestStonesOf(std::uint64_t memberId) {
    sendRequest(stoneRequest(2), u64(memberId));
}

void clanLand::requestHarvest(std::uint64_t owner, int stone) {
    sendRequest(stoneRequest(3), u64(owner), u16(stone));
}

void clanLand::requestUnlock() {
    sendRequest(stoneRequest(4));
}

void clanLand::requestRipen(int stone) {
    sendRequest(stoneRequest(5), u16(stone));
}

void clanLand::requestArray() {
    sendRequest(turnTableRequest(1));
}

void clanLand::requestGuard(int seat) {
    // The seat travels in 8 bits, so it must lie within 0 to 255.
    sendRequest(turnTableRequest(2), u8(seat));
}

void clanLand::requestGuardForGold(int seat) {
    sendRequest(turnTableRequest(3), u8(seat));
}

void clanLand::requestReward() {
    sendRequest(turnTableRequest(6));
}
