#include "logic/DataManager.h"
#include "logic/NewbieLogic.h"
#include "logic/records/Daily.h"
#include "logic/records/Player.h"

namespace {

// Entries of a group: the last one counts.
template <class Entry>
bool hasEntriesLeft(const std::list<Entry>& group) {
    return !group.empty() && group.back().curCount < group.back().freeCount + group.back().payCount;
}

}  // namespace

bool DataManager::checkDailyState(int type) {
    const DailyData& daily = getDailyData();
    const Fighter* character = getMajorFigher();
    const int level = character ? character->level : 0;
    const auto isBetween = [this](int first, int last) {
        const std::tm now = getServerLocalTime();
        const int second = getSecondsInOneDay(now.tm_hour, now.tm_min, now.tm_sec);
        return second >= first && second <= last;
    };

    switch (type) {
        case 0:
            return NewbieLogic::sharedNewbieLogic()->isBookMenuOpen() && !daily.bookstoretime;
        case 1:
            return NewbieLogic::sharedNewbieLogic()->isHotelMenuOpen() && !daily.hotelTime;
        case 2:
            return level >= 30 && daily.hook;
        case 3:
            return level >= 35 && hasEntriesLeft(daily.rankData);
        case 4:
            return level >= 35 && hasEntriesLeft(daily.copyData);
        case 5:  // the world boss, 10:30 to 11:30 and 15:30 to 16:30
            return daily.buildId6 && isBetween(37800, 41400);
        case 6:
            return daily.buildId6 && isBetween(55800, 59400);
        case 7:  // the war of the camps, from 20:00 before 20:30
            return getUser().country != 2 && isBetween(72000, 73799);
        case 8:  // the war of the clans, from 20:30 before 21:40
            return !getUser().clanName.empty() && isBetween(73800, 77999);
        default:
            return false;
    }
}
