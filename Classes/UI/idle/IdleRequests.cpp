/*
 * Packs the player's wishes about idle fights into numbered messages. Both kinds of run share one
 * layout, an action and then the map, and differ only in the message number.
 */
#include "UI/idle/IdleRequests.h"

#include "core/SendRequest.h"

namespace {
// The position is the value sent, 0 to 2, so a new action belongs at the end.
enum Action { Begin, Stop, Finish };

int messageOf(AutoRun run) {
    return run == AutoRun::Dungeon ? 150 : 152;
}
}  // namespace

void idle::requestHook(std::uint32_t monsterId) {
    sendRequest(157, u32(monsterId));
}

void idle::requestHookEnd() {
    sendRequest(158);
}

void idle::requestHookSpeedUp() {
    sendRequest(once(159));
}

void idle::requestRun(AutoRun run, int map, int payment) {
    sendRequest(messageOf(run), u8(Begin), u8(map), u8(payment));
}

void idle::requestRunEnd(AutoRun run, int map) {
    sendRequest(messageOf(run), u8(Stop), u8(map));
}

void idle::requestRunFinish(AutoRun run, int map) {
    sendRequest(messageOf(run), u8(Finish), u8(map));
}
