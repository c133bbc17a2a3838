/*
 * Sends message 144 with one byte, 0 to join and 1 to leave.
 */
#include "UI/campwar/CampWarRequests.h"

#include "core/SendRequest.h"

void campWar::requestJoin() {
    sendRequest(144, u8(0));
}

void campWar::requestLeave() {
    sendRequest(144, u8(1));
}
