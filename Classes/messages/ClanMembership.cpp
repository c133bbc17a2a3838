/*
 * Holds the changes to the player's own clan that several messages share.
 */
#include "messages/ClanMembership.h"

#include <algorithm>

#include "logic/DataManager.h"
#include "logic/records/Clan.h"

int ClanMembership::levelOf(std::uint32_t exp) {
    // Up to 59999 points is level 1, and from 540000 on it stays 10.
    return int(std::min<std::uint32_t>(1 + exp / 60000, 10));
}

void ClanMembership::setTasks(std::uint8_t progress) {
    ClanSelfInfo& clan = model().getClanSelfInfo();
    clan.taskProgress = progress;
    // 53 means 3 done of 5.
    clan.task_done = progress >> 4;
    clan.task_all = progress & 15;
}

void ClanMembership::leave() {
    model().getClanSelfInfo().flag = 1;  // 0 stands for a member
    model().getClanID() = 0;
}
