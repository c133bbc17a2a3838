/*
 * Sends the messages for hooking on a monster and for runs through a dungeon or a formation; the
 * two kinds of run share one layout and differ only in the message number.
 */
#include "UI/travel/TravelRequests.h"

#include "core/SendRequest.h"

namespace {
// The order counts: the values go to the server as 0, 1 and 2.
enum Action { Begin, Stop, Finish };

int messageOf(AutoRun run) {
    return run == AutoRun::Dungeon ? 150 : 152;
}
}  // namespace

void travel::requestHook(std::uint32_t monsterId) {
    sendRequest(157, u32(monsterId));
}

void travel::requestHookEnd() {
    sendRequest(158);
}

void travel::requestHookSpeedUp() {
    sendRequest(answeredBy(EventType_HookUpdate, 159));
}

void travel::requestRun(AutoRun run, int map, int payment) {
    sendRequest(messageOf(run), u8(Begin), u8(map), u8(payment));
}

void travel::requestRunEnd(AutoRun run, int map) {
    sendRequest(messageOf(run), u8(Stop), u8(map));
}

void travel::requestRunFinish(AutoRun run, int map) {
    sendRequest(messageOf(run), u8(Finish), u8(map));
}
