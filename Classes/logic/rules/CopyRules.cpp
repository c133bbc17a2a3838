/*
 * Decides on what terms a dungeon is entered next, and turns raw table values, typed text and room
 * records into what the screens need. The functions keep no state and work on what they are
 * passed.
 */
#include "logic/rules/CopyRules.h"

#include <algorithm>
#include <climits>
#include <cstdlib>

#include "logic/records/Copy.h"
#include "logic/records/Team.h"

namespace CopyRules {

constexpr int firstStarDungeon = 101, firstHardMode = hardModeOf(firstStarDungeon);

// The order of the checks matters: a missing normal pass blocks everything else, and a run under
// way goes on for free even when no free entries are left.
Entry nextEntry(const CurrentCopyInfo& state) {
    if (state.needNormalPass == 1) return {Entry::NormalFirst};
    const bool isUnderWay = state.floorId && state.npcId;
    if (isUnderWay || state.maxTime_free > state.useTime_free) return {Entry::Free};
    if (state.maxTime_pay <= state.useTime_pay) return {Entry::UsedUp};
    if (state.copyId >= firstHardMode) return {Entry::Paid, weeklyPrice};
    // Number 150 counts by the week too, but lies before the first hard mode and has no price.
    if (isWeekly(state.copyId) || state.useTime_pay >= std::size(dailyPrices)) return {Entry::Unpriced};
    // The entries already paid for pick the price: after one, the next costs 40.
    return {Entry::Paid, dailyPrices[state.useTime_pay]};
}

// VIP rank 2 with 1 entry left has used 1, so the next costs 40.
int formationPrice(int vipLevel, int paidLeft) {
    // Each of the first three ranks brings one paid entry.
    const int used = std::clamp(vipLevel, 0, 3) - paidLeft;
    return dailyPrices[used == 0 || used == 1 ? used : 2];
}

// float(INT_MAX) rounds up to 2^31, so the bound has to be exclusive for the cast to stay in
// range.
std::vector<int> drops(const std::vector<float>& goods) {
    std::vector<int> items;
    for (float id : goods)
        if (id >= 1 && id < float(INT_MAX)) items.push_back(int(id));
    return items;
}

// Text without a leading number gives 0, and "250" gives 100.
int roomLevel(const std::string& typed) {
    return int(std::clamp<long>(std::strtol(typed.c_str(), nullptr, 10), 0, highestRoomLevel));
}

// True for a room without members.
bool isEverybodyReady(const CopyCurrentRoomInfo& room) {
    return std::ranges::all_of(room.CurrentRoomMemberInfos,
                               [&](const auto& seat) { return seat.second.status || seat.second.Id == room.leaderId; });
}

}  // namespace CopyRules
