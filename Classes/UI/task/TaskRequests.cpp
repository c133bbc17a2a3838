/*
 * Sends the requests about talks and tasks to the server. Accepting, handing in and abandoning
 * share one request number and one layout, and an operation byte tells them apart.
 */
#include "UI/task/TaskRequests.h"

#include "core/SendRequest.h"

namespace {

// The values go out as a byte, so their order is part of the protocol.
enum Operation { Accept, HandIn, Abandon };

void request(std::uint32_t taskId, Operation operation, int rewardItem = 0, int count = 0) {
    // Accept and Abandon send zeros for the reward item and its count.
    sendRequest(operation == Abandon ? once(84) : 84, u32(taskId), u8(operation), u32(rewardItem), u16(count));
}

}  // namespace

void task::requestTalk(std::uint32_t npcId) {
    sendRequest(80, u32(npcId));
}

void task::requestLine(std::uint32_t npcId, int type, std::uint32_t taskId, int step) {
    sendRequest(81, u32(npcId), u8(type), u32(taskId), u8(step));
}

void task::requestAccept(std::uint32_t taskId) {
    request(taskId, Accept);
}

void task::requestHandIn(std::uint32_t taskId, int rewardItem, int count) {
    request(taskId, HandIn, rewardItem, count);
}

void task::requestAbandon(std::uint32_t taskId) {
    request(taskId, Abandon);
}
