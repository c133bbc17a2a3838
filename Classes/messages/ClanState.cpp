/*
 * Works out the clan's level and writes task counts and membership into the shared record of the
 * player's own clan.
 */
#include "messages/ClanState.h"

#include <algorithm>

#include "logic/DataManager.h"
#include "logic/records/Clan.h"

int clan::levelOf(std::uint32_t experience) {
    constexpr std::uint32_t step = 60000, highest = 10;
    // 59999 gives 1, 60000 gives 2, and 540000 or more gives 10.
    return int(std::min(experience / step + 1, highest));
}

void clan::setTasks(std::uint8_t progress) {
    ClanSelfInfo& own = DataManager::sharedDataManager()->getClanSelfInfo();
    own.taskProgress = progress;
    own.task_done = progress >> 4;
    own.task_all = progress & 15;
}

void clan::leave(std::uint8_t flag) {
    DataManager::sharedDataManager()->getClanSelfInfo().flag = flag;
    DataManager::sharedDataManager()->getClanID() = 0;
}
