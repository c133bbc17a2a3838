/*
 * Answers questions about daily activity: what is due, which point awards are reached or
 * unclaimed, which boss is active and which timed event is running. Everything is worked out on
 * demand from the data model and the constants below, and nothing is stored here. Times are
 * seconds since midnight, compared with the server's clock.
 */
#include "logic/rules/ActivityRules.h"

#include <algorithm>
#include <ctime>

#include "base/Log.h"
#include "config/AutoFightConfig.h"
#include "config/ConfigManager.h"
#include "logic/DataManager.h"
#include "logic/GameLogic.h"
#include "logic/records/Daily.h"

namespace {
constexpr int activityTypes = 11;  // the last two are never due
constexpr int firstAwardPoints = 60, awardStep = 20, awards = 7;

constexpr int clock(int hour, int minute) {
    return (hour * 60 + minute) * 60;
}
struct {
    ActivityRules::Window window;
    ActivityRules::Hours hours;
} constexpr timetable[] = {
    {ActivityRules::Window::MorningBoss, {clock(10, 30), clock(11, 30)}},
    {ActivityRules::Window::AfternoonBoss, {clock(15, 30), clock(16, 30)}},
    {ActivityRules::Window::CampWar, {clock(20, 0), clock(20, 30)}},
    {ActivityRules::Window::ClanWar, {clock(20, 30), clock(21, 40)}},
};

// Leftover seconds are dropped: 37800 gives 10:30.
std::string clockText(int secondOfDay) {
    return format("%d:%02d", secondOfDay / 3600, secondOfDay / 60 % 60);
}
}  // namespace

int ActivityRules::countDue() {
    int due = 0;
    for (int type = 0; type < activityTypes; ++type) due += model().checkDailyState(type);
    return due;
}

int ActivityRules::pointsForAward(int box) {
    return firstAwardPoints + awardStep * box;
}

// Boxes count from 0 but stages from 1; a stage that is not listed counts as not taken.
bool ActivityRules::isAwardTaken(int box) {
    const auto& stages = model().getActiveData().isAwardList;
    const auto stage = stages.find(box + 1);
    return stage != stages.end() && stage->second == 1;
}

int ActivityRules::countReachedAwards() {
    const int points = model().getActiveData().currActive;
    // 60 points reach one award, 100 reach three, and 180 or more all seven. Without the first
    // test, 50 points would give one, because -10 / 20 truncates to 0.
    return points < firstAwardPoints ? 0 : std::min((points - firstAwardPoints) / awardStep + 1, awards);
}

int ActivityRules::countUnclaimedAwards() {
    int reached = countReachedAwards();
    int unclaimed = 0;
    for (const auto& [stage, taken] : model().getActiveData().isAwardList) {
        // The first entries of the list are taken as the reached ones, so its order matters.
        if (reached-- <= 0) break;
        unclaimed += !taken;
    }
    return unclaimed;
}

std::optional<BossInfo> ActivityRules::activeBoss() {
    std::optional<BossInfo> nameless;
    for (const auto& [slot, boss] : model().getDailyData().bossinfolist) {
        if (boss.bossState != 1) continue;
        if (boss.bossId) return boss;
        // Remembered only as a fallback: an active boss with an id wins, even if it comes later.
        nameless = boss;
    }
    return nameless;
}

int ActivityRules::hookMonster() {
    return tables().getAutoFightConfig()->GetAutoFightID(GameLogic::sharedGameLogic()->getPlayerLevel());
}

// The end is exclusive, so at 20:30 the camp war is over and the clan war has begun.
ActivityRules::Window ActivityRules::windowAt(int secondOfDay) {
    for (const auto& [window, hours] : timetable)
        if (secondOfDay >= hours.begin && secondOfDay < hours.end) return window;
    return Window::None;
}

ActivityRules::Hours ActivityRules::hoursOf(Window wanted) {
    for (const auto& [window, hours] : timetable)
        if (window == wanted) return hours;
    return {};
}

std::string ActivityRules::beginOf(Window window) {
    return clockText(hoursOf(window).begin);
}

std::string ActivityRules::timesOf(Window window) {
    return beginOf(window) + "-" + clockText(hoursOf(window).end);
}

ActivityRules::Window ActivityRules::currentWindow() {
    const std::tm now = model().getServerLocalTime();
    return windowAt(model().getSecondsInOneDay(now.tm_hour, now.tm_min, now.tm_sec));
}
