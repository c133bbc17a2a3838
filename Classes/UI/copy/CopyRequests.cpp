/*
 * Sends the player's dungeon actions as message 148 and those on formation maps as 149, each with
 * an action byte and then the id. Progress travels as a group request instead. Where a waiting
 * indicator is opened, it is tied to the event expected as the answer.
 */
#include "UI/copy/CopyRequests.h"

#include "core/CommonUI.h"
#include "core/SendRequest.h"
#include "logic/rules/CopyRules.h"

namespace {
// These values are sent to the server, so their numbers must stay. 3 is skipped, hence the
// explicit 4.
enum Action { State, Enter, Reset, Fight = 4 };
}

void dungeon::requestState(int copyId) {
    sendRequest(148, u8(State), u8(copyId));
    CommonUI::sharedCommonUI()->showPending(EventType_CopyArrival, /*delay*/ 0.5f);
}

void dungeon::requestEnter(int copyId) {
    sendRequest(148, u8(Enter), u8(copyId));
    // Dungeons entered at once are answered by a different event, and the indicator has to wait
    // for the right one.
    const EventType answer = CopyRules::isEnteredAtOnce(copyId) ? EventType_CopyInfoHome : EventType_CopyInfo;
    CommonUI::sharedCommonUI()->showPending(answer, /*delay*/ 0.5f);
}

void dungeon::requestReset(int copyId) {
    sendRequest(148, u8(Reset), u8(copyId));
}

void dungeon::requestFight(int copyId) {
    sendRequest(148, u8(Fight), u8(copyId));
    CommonUI::sharedCommonUI()->showPending(EventType_Battle, /*delay*/ 0.5f);
}

void dungeon::requestProgress() {
    constexpr int progress = 15;  // among the messages of team dungeons
    sendRequest(groupRequest(progress));
}

void dungeon::requestFormation(int mapId) {
    sendRequest(149, u8(State), u8(mapId), u8(1));  // the server wants the 1
}

void dungeon::requestEnterFormation(int mapId) {
    sendRequest(149, u8(Enter), u8(mapId));
}

void dungeon::requestResetFormation(int mapId) {
    sendRequest(149, u8(Reset), u8(mapId));
}

void dungeon::requestFlagFight(int mapId, int flag) {
    sendRequest(149, u8(Fight), u8(mapId), u8(flag));
}
