/*
 * Adds the clan's tasks to those a player may accept and pays what they bring beyond the usual.
 * Both depend on his membership, and the offer also on task_done staying below task_all. Payment
 * raises that count, and the new day sets it back in Clan.
 */
#include "devserver/messages/ClanErrands.h"

#include <algorithm>

#include "config/ConfigManager.h"
#include "config/TaskConfig.h"
#include "devserver/Player.h"
#include "devserver/Requests.h"
#include "devserver/messages/Clan.h"
#include "devserver/messages/Day.h"
#include "devserver/replies/Tasks.h"

namespace devserver {

bool isOfTheClan(const Errand& errand) {
    constexpr int clanTask = 6;
    return errand.type == clanTask;
}

std::vector<int> tasksOnOffer(const World& world, Player& player) {
    // A copy, so the clan's tasks never enter the player's own list.
    std::vector<int> tasks = player.usableTasks;
    const Clan& clan = player.of<Clan>();
    if (!clan.id || clan.info.task_done >= clan.info.task_all) return tasks;
    for (const auto& [id, errand] : errands(world))
        if (isOfTheClan(errand) && errand.level <= player.character().level &&
            !std::ranges::count(player.tasks, std::uint32_t(id), &Task::taskId))
            tasks.push_back(id);
    return tasks;
}

void tellTasksOnOffer(Request& request) {
    request.answer(replies::usableTasks(tasksOnOffer(request.world, request.player)));
}

void payForClan(Request& request, const Errand& errand) {
    Clan& clan = request.player.of<Clan>();
    // Other errands pass through without effect, so the caller need not tell them apart.
    if (!isOfTheClan(errand) || !clan.id) return;
    ++clan.info.task_done;
    countDeed(request.player, ActivityRules::ClanErrand);
    const TaskInfo task = tables().getTaskConfig()->GetTaskInfoById(errand.id);
    earnContribution(request, unsigned(task.awardClanContrib));
    buildClan(request, unsigned(task.awardClanBuilding));
}

namespace {

const on offers(83, tellTasksOnOffer);
// The client strikes the clan's tasks off the list when it believes that all are done.
const atMidnight newTasks([](Request& request) {
    // The clan goes first: the client must know of the reset count before it gets the list, or it
    // would strike the new tasks off.
    tellClan(request);
    tellTasksOnOffer(request);
});

}  // namespace
}  // namespace devserver
