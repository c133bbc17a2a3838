/*
 * Builds the messages of the player's tasks and of the city with its people. Lists carry their
 * count in front, except the daily tasks, which have a fixed number of places. pushNpc() gives a
 * person the same layout in the whole city and when he comes alone.
 */
#include "devserver/replies/Tasks.h"

#include "logic/records/Scene.h"
#include "logic/records/Task.h"

namespace replies {

Reply tasks(const std::vector<Task>& accepted) {
    Buffer body;
    push16(body, std::int64_t(accepted.size()));
    for (const Task& task : accepted) {
        body.push(task.flowId);
        body.push(task.taskType);
        body.push(task.taskId);
        body.push(task.acceptTime);
        push16(body, std::int64_t(task.steps.size()));
        // Only the counts go out, without their step keys, so their order is all that tells the
        // steps apart. Steps with the counts 3 and 0 are sent as 2, 3, 0.
        for (const auto& [step, count] : task.steps) body.push(count);
        body.push(task.validStartTime);
        body.push(task.validEndTime);
        body.push(task.isCompleted);
        body.push(task.isSubmit);
    }
    return plain(82, body);
}

Reply usableTasks(const std::vector<int>& taskIds) {
    Buffer body;
    push16(body, std::int64_t(taskIds.size()));
    for (int id : taskIds) push32(body, id);
    return plain(83, body);
}

Reply dailyTasks(const DailyTask& offer) {
    Buffer body;
    body.push(offer.cyc);  // one of TaskOffice
    body.push(offer.refreshCount);
    body.push(offer.finishCount);
    body.push(offer.leftCount);
    // Six places are always sent, as the body has no count. If only places 0 and 2 are taken, the
    // other four go out with id 0 and colour 0. Keys outside 0 to 5 are not sent.
    for (int place = 0; place < 6; ++place) {
        const auto task = offer.Tasks.find(place);
        push32(body, task == offer.Tasks.end() ? 0 : task->second.tId);
        push8(body, task == offer.Tasks.end() ? 0 : task->second.color);
    }
    return plain(87, body);
}

static void pushNpc(Buffer& body, std::uint32_t id, const Npc& npc) {
    body.push(id);
    body.push(npc.locID);
    body.push(npc.type);
    body.push(npc.flag);
}

Reply city(const City& city) {
    Buffer body;
    body.push(city.cityId);
    // One byte of count, so a city can list up to 255 people.
    push8(body, std::int64_t(city.npcs.size()));
    for (const auto& [id, npc] : city.npcs) pushNpc(body, id, npc);
    return plain(161, body);
}

Reply npcCame(std::uint32_t npcId, const Npc& npc) {
    Buffer body;
    push8(body, 2);
    pushNpc(body, npcId, npc);
    return plain(162, body);
}

Reply building(int location) {
    Buffer body;
    push16(body, location);
    return plain(160, body);
}

static const Sample samples[]{
    Sample([] {
        return usableTasks({123, 7003});
    }),
    Sample([] { return npcCame(4110, {.locID = 9, .type = 4, .flag = 1}); }),
    Sample([] { return building(9); }),
};

}  // namespace replies
