#include "UI/copy/CopyRequests.h"

#include "core/CommonUI.h"
#include "core/SendRequest.h"

namespace {
enum Action { State, Enter, Reset };
}

void dungeon::requestState(int copyId) {
    sendRequest(148, u8(State), u8(copyId));
    CommonUI::sharedCommonUI()->showPending(EventType_CopyArrival, 0.5f);
}

void dungeon::requestEnter(int copyId) {
    sendRequest(148, u8(Enter), u8(copyId));
    CommonUI::sharedCommonUI()->showPending(EventType_CopyInfo, 0.5f);
}

void dungeon::requestEnterFormation(int mapId) {
    sendRequest(149, u8(Enter), u8(mapId));
}

void dungeon::requestResetFormation(int mapId) {
    sendRequest(149, u8(Reset), u8(mapId));
}
