#include "UI/idle/IdleRequests.h"

#include "core/SendRequest.h"

namespace {
enum Action { Begin, Stop, Finish };

int messageOf(AutoRun run) {
    return run == AutoRun::Dungeon ? 150 : 152;
}

RequestId shownUntilReport(AutoRun run) {
    return shownUntil(
        run == AutoRun::Dungeon ? EventType_CopyAutoFightUpdate : EventType_FormationAutoFightUpdate, messageOf(run));
}
}  // namespace

void idle::requestHook(std::uint32_t monsterId) {
    sendRequest(shownUntil(EventType_HookUpdate, 157), u32(monsterId));
}

void idle::requestHookEnd() {
    sendRequest(158);
}

void idle::requestHookSpeedUp() {
    sendRequest(shownUntil(EventType_HookUpdate, 159));
}

void idle::requestRun(AutoRun run, int map, int payment) {
    sendRequest(shownUntilReport(run), u8(Begin), u8(map), u8(payment));
}

void idle::requestRunEnd(AutoRun run, int map) {
    sendRequest(messageOf(run), u8(Stop), u8(map));
}

void idle::requestRunFinish(AutoRun run, int map) {
    sendRequest(shownUntilReport(run), u8(Finish), u8(map));
}
