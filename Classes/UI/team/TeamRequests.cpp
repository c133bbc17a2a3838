/*
 * Turns the actions of the team screens into messages for the server. Each function picks a
 * sub-command for groupRequest and appends its fields in a fixed order and width. Nothing is
 * returned or awaited here: callers learn the outcome from events.
 */
#include "UI/team/TeamRequests.h"

#include "core/SendRequest.h"

namespace {
// The numbers go over the wire, so order and gaps matter: Hall is 0, QuickJoin 5, Details 16, Kick
// 18, Swap 19 and Signal 20. The two enums below are sent the same way.
enum Sub { Hall, Rooms, Create, Join, LeaveRoom, QuickJoin, Details = 16, Kick = 18, Swap, Signal };
enum HallAction { Enter, Leave };
enum SignalKind { Battle, Ready, NotReady };
}  // namespace

void team::requestEnterHall(int copyId, int difficulty) {
    sendRequest(groupRequest(Hall), u8(Enter), u8(copyId), u8(difficulty));
}

void team::requestLeaveHall(int copyId, int difficulty) {
    sendRequest(groupRequest(Hall), u8(Leave), u8(copyId), u8(difficulty));
}

// The server wants the last byte, here and in the next one.
void team::requestRooms(int page) {
    // Sends the index of the first room, not the page: page 1 gives 0, page 3 gives 12. A page
    // below 1 would make it negative before the unsigned cast.
    sendRequest(groupRequest(Rooms), u32((page - 1) * roomsOnPage), u8(roomsOnPage), u8(0));
}

void team::requestCreate(const std::string& password, int leastLevel) {
    sendRequest(groupRequest(Create), password, u8(leastLevel), u8(0));
}

void team::requestJoin(std::uint32_t roomId, const std::string& password) {
    sendRequest(groupRequest(Join), u32(roomId), password);
}

void team::requestQuickJoin() {
    sendRequest(groupRequest(QuickJoin));
}

void team::requestDetails() {
    sendRequest(groupRequest(Details));
}

void team::requestLeaveRoom() {
    sendRequest(groupRequest(LeaveRoom));
}

void team::requestReady(bool ready) {
    sendRequest(groupRequest(Signal), u8(ready ? Ready : NotReady));
}

void team::requestKick(std::uint64_t memberId) {
    sendRequest(groupRequest(Kick), u64(memberId));
}

void team::requestSwap(int slot, int otherSlot) {
    sendRequest(groupRequest(Swap), u8(slot), u8(otherSlot));
}

void team::requestBattle() {
    sendRequest(groupRequest(Signal), u8(Battle));
}
