/*
 * Packs each wish of the player into a message for the server, and keeps no state. The first value
 * names the message; for operations and champions, the next byte says which one is meant.
 */
#include "UI/tournament/TournamentRequests.h"

#include "core/CommonUI.h"
#include "core/SendRequest.h"

namespace {
enum Message { Stages = 93, Report = 95, Operation = 232, State = 234, Champions = 235 };
enum { Signup = 1, Bet = 2, SyncSoul = 4, Adore = 17 };
enum { History = 1, LastChampion = 3 };

// On the wire, stages count from 1. The server wants the zeros, here as in State and Bet.
void requestStage(GSPanelID stage, int what) {
    sendRequest(Stages, u8(stage + 1), u8(what), u16(0), u8(0));
}
}  // namespace

void tournament::requestState() {
    sendRequest(State, u8(0), u8(0), u16(0), u8(0));
}

void tournament::requestSignupState() {
    sendRequest(State, u8(1), u8(0), u16(0), u8(0));
}

void tournament::requestReports(GSPanelID stage) {
    // These go into the same byte that requestBracket() fills with a division, so 1 means the
    // remaining players here and Sky there.
    enum { OwnReports, Players };
    requestStage(stage, OwnReports);
    requestStage(stage, Players);
}

void tournament::requestBracket(GSPanelID stage, int division) {
    requestStage(stage, division);
}

void tournament::requestSignup() {
    sendRequest(Operation, u8(Signup));
}

void tournament::requestBet(int phase, int division, int position) {
    const int stage = betStage(phase);
    // Stages below 2 have no divisions, so 0 is sent for them whatever the caller passes.
    sendRequest(Operation, u8(Bet), u8(stage), u8(0), u16(position), u8(stage >= firstKnockOutStage ? division : 0));
}

void tournament::requestSyncSoul() {
    sendRequest(Operation, u8(SyncSoul));
}

void tournament::requestAdore(bool withGold) {
    // The flag goes out as 0 or 1.
    sendRequest(Operation, u8(Adore), u8(withGold));
}

void tournament::requestHistory() {
    sendRequest(Champions, u8(History));
}

void tournament::requestChampion() {
    sendRequest(Champions, u8(LastChampion));
}

void tournament::requestBattle(std::uint32_t reportId) {
    sendRequest(Report, u8(3), u32(reportId));  // the server wants the 3
    // This answer comes as its own event, not as the tournament's, so the wait is for that one.
    CommonUI::sharedCommonUI()->showPending(EventType_Battle, /*delay*/ 0.5f);
}
