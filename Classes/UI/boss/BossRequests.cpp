/*
 * Sends bossRequest 2 to leave, or 3 with a position to fly.
 */
#include "UI/boss/BossRequests.h"

#include "core/SendRequest.h"

void worldBoss::requestLeave() {
    sendRequest(bossRequest(2));
}

void worldBoss::requestFlight(int x, int y) {
    sendRequest(bossRequest(3), u32(x), u32(y));
}
