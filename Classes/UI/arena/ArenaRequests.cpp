/*
 * Turns each wish of the arena's screens into a message number and a few small arguments. Several
 * wishes share a number, and the first argument tells them apart: Change takes 0 to 4 for new
 * trials, new opponents, giving up, clearing the cool-down and stamina. These values are a
 * contract with the server.
 */
#include "UI/arena/ArenaRequests.h"

#include "core/SendRequest.h"
#include "logic/ServerName.h"

namespace {
enum { State = 197, Challenge = 198, Change = 199, Award = 200, Choose = 201 };
}

void arena::requestState() {
    sendRequest(State, u16(0));
}

void arena::requestRanking() {
    sendRequest(State, u16(1));
}

void arena::requestDuel(const std::string& rival) {
    sendRequest(Challenge, u8(1), ServerName::wire(rival));
}

void arena::requestRankAward() {
    sendRequest(Award, u8(0));
}

// The enum's values are sent as they are. They skip 1, which requestTrial() uses under the same
// number, with two more bytes.
void arena::requestRivals(Rivals which) {
    sendRequest(Choose, u8(which));
}

void arena::requestNewTrials() {
    sendRequest(once(Change), u8(0));
}

void arena::requestStamina() {
    sendRequest(once(Change), u8(4));
}

void arena::requestTrial(int difficulty, int category) {
    sendRequest(Choose, u8(1), u8(difficulty), u8(category));
}

// The name goes through ServerName::wire(), because callers pass it as players see it.
void arena::requestTrialFight(const std::string& opponent) {
    sendRequest(Challenge, u8(2), ServerName::wire(opponent));
}

void arena::requestAllTrialFights() {
    sendRequest(Challenge, u8(3));
}

void arena::requestNewOpponents() {
    sendRequest(once(Change), u8(1));
}

void arena::requestAbandon() {
    sendRequest(Change, u8(2));
}

void arena::requestClearCoolDown() {
    sendRequest(once(Change), u8(3));
}

void arena::requestTrialAward() {
    sendRequest(Award, u8(1));
}
