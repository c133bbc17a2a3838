#include "logic/DataManager.h"
#include "logic/NewbieLogic.h"
#include "logic/records/Daily.h"
#include "logic/records/Fighter.h"
#include "logic/records/Player.h"
#include "logic/rules/ActivityRules.h"

using ActivityRules::Window;

namespace {

// Into dungeons or formation maps. The day has one record of each; it is a list for the scripts.
template <class Counts>
bool hasEntriesLeft(const std::list<Counts>& day) {
    return !day.empty() && day.back().curCount < day.back().freeCount + day.back().payCount;
}

}  // namespace

bool DataManager::checkDailyState(int type) {
    const DailyData& daily = getDailyData();
    const Fighter* character = getMajorFigher();
    const int level = character ? character->level : 0;
    const auto isOn = [this](Window window, int secondsMore = 0) {
        const std::tm now = getServerLocalTime();
        const int second = getSecondsInOneDay(now.tm_hour, now.tm_min, now.tm_sec);
        const auto [begin, end] = ActivityRules::hoursOf(window);
        return second >= begin && second < end + secondsMore;
    };

    switch (type) {
        case 0:  // a free refresh at the book merchant's
            return NewbieLogic::sharedNewbieLogic()->isBookMenuOpen() && !daily.bookstoretime;
        case 1:  // and in the tavern
            return NewbieLogic::sharedNewbieLogic()->isHotelMenuOpen() && !daily.hotelTime;
        case 2:  // idle fights that can be sped up
            return level >= 30 && daily.hook;
        case 3:  // formation maps
            return level >= 35 && hasEntriesLeft(daily.rankData);
        case 4:  // dungeons
            return level >= 35 && hasEntriesLeft(daily.copyData);
        // The world boss counts as there for the last second too. Without one his building is 0.
        case 5:
            return daily.buildId6 && isOn(Window::MorningBoss, 1);
        case 6:
            return daily.buildId6 && isOn(Window::AfternoonBoss, 1);
        case 7:
            return getUser().country != noCamp && isOn(Window::CampWar);
        case 8:
            return !getUser().clanName.empty() && isOn(Window::ClanWar);
        default:
            return false;
    }
}
