/*
 * Builds the messages that the practice and retreat dialogs and the online gift send to the
 * server. Each call gives the number of the request first and then its fields, whose order and
 * width belong to the format. The functions return nothing; an answer reaches the dialogs later,
 * as an event.
 */
#include "UI/practice/PracticeRequests.h"

#include "core/SendRequest.h"

namespace {
// The values of these four enums go out as bytes, so the order of the names is fixed: Stop is sent
// as 1.
enum FighterRequest { Start, Stop };
enum RetreatRequest { List, Begin, Change };
enum RetreatChange { Hurry, End };
enum GiftRequest { Claim, Show };
}  // namespace

void requestPractice() {
    sendRequest(48);
}

// The server wants the last three bytes as they are.
void practice::requestOccupy(int site) {
    sendRequest(once(51), u8(site), u8(0), u8(1), u8(0));
}

void practice::requestStart(int fighterId) {
    sendRequest(52, u8(Start), u32(fighterId));
}

void practice::requestStop(int fighterId) {
    sendRequest(52, u8(Stop), u32(fighterId));
}

void practice::requestGiveUp() {
    sendRequest(53);
}

void practice::requestSpeedUp() {
    sendRequest(once(54));
}

void practice::requestRetreatList() {
    sendRequest(55, u8(List));
}

void practice::requestRetreat(int fighterId, int ground, int hours) {
    sendRequest(55, u8(Begin), u32(fighterId), u8(ground), u32(hours));
}

void practice::requestHurry(int fighterId) {
    constexpr int hours = 1;
    sendRequest(55, u8(Change), u32(fighterId), u8(Hurry), u32(hours));
}

void practice::requestRetreatEnd(int fighterId) {
    sendRequest(55, u8(Change), u32(fighterId), u8(End), u32(0));
}

void practice::requestGift() {
    sendRequest(207, u8(Show));
}

void practice::requestGiftClaim() {
    sendRequest(207, u8(Claim));
}

void practice::requestOfflineClaim() {
    sendRequest(8, u8(0));  // the server wants the 0
}
