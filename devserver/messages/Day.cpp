/*
 * Keeps one record per player of the day's activity tasks, points and opened boxes, and tells the
 * client what day it is. Features report through countDeed, which raises the points; openBox
 * checks them later and hands out the goods. Other files add their part with inDay and atMidnight
 * objects, whose functions are run by tellDay and by the midnight timer. beginDay starts at login
 * and arms itself again at midnight, so that a player who stays online hears of the new day.
 */
#include "devserver/messages/Day.h"

#include <algorithm>

#include "config/ActiveAwardConfig.h"
#include "config/ActiveTaskConfig.h"
#include "config/ConfigManager.h"
#include "devserver/Clock.h"
#include "devserver/Goods.h"
#include "devserver/Party.h"
#include "devserver/World.h"
#include "devserver/messages/Discipline.h"
#include "devserver/messages/Rooms.h"
#include "devserver/replies/Day.h"
#include "devserver/replies/Fields.h"
#include "devserver/replies/Rooms.h"
#include "logic/rules/TaskOffice.h"

// The day and its activity points. Switches: weekday=N, makeup=N for the state of the world boss's make-up, and
// points=N for tao, who then has opened the first box.
namespace devserver {
namespace {

using namespace replies::literals;  // 5_1 is a 5 of one byte

// Box n, counted from 0, has its award in row 200 + n and its opened flag at index n + 1: box 2
// uses row 202 and flag 3.
constexpr int boxes = 7, firstAwardRow = 200;

// A static inside the function, not a global: inDay objects of other files may be constructed
// before the globals here, and the list has to exist by then.
std::vector<inDay::Fill>& counters() {
    static std::vector<inDay::Fill> all;
    return all;
}

std::vector<Handle>& newsOfMidnight() {
    static std::vector<Handle> all;
    return all;
}

int pointsFor(int deed) {
    return tables().getActiveTaskConfig()->GetActiveTaskInfoById(deed).activeScore;
}

// How often a deed gives points.
int timesOf(int deed) {
    using namespace ActivityRules;
    if (deed == IdleFight || deed == PracticeSpeedUp) return speedUpsOfDay;
    return deed < Sect ? 1 : deed == Sect || deed == Yamen ? TaskOffice::tasksOfDay : 5;
}

struct Day {
    Day() {
        // The client lists the first one lowest.
        for (int id :
             {112, 111, 109, 108, 107, 106, 105, 104, 103, 102, 101, 14, 13, 12, 11, 10, 9, 8, 7, 6, 5, 4, 3, 2, 1})
            active.activeList[int(active.activeList.size())] = {std::uint8_t(id), 0, std::uint8_t(timesOf(id))};
        // A fresh record counts the login at once, so startDay gives it again for the new day.
        count(ActivityRules::LogIn);
    }
    void startDay() { *this = Day(); }

    void count(int deed) {
        for (auto& [index, task] : active.activeList) {
            if (task.activeId != deed || task.makeActiveNum >= task.totalActive) continue;
            ++task.makeActiveNum;
            // The total of 200 caps the points, which also keeps them within a byte: 195 and a
            // deed worth 10 make 200.
            active.currActive = std::uint8_t(std::min(active.currActive + pointsFor(deed), int(active.totalActive)));
        }
    }

    ActiveData active{.totalActive = 200};
    bool madeUp = false;
};

const startsWith start("tao", [](Player& player, const World& world) {
    Day& day = player.of<Day>();
    day.count(ActivityRules::ClanErrand);
    const int points = day.active.currActive;
    day.active.currActive = std::uint8_t(world.setting("points", points));
    // Only an N above the points earned so far marks the first box as opened; without the switch
    // both are equal.
    day.active.isAwardList[1] = day.active.currActive > points;
});

int weekday(const World& world) {
    constexpr int firstDayEver = 4;
    // Day 0 is a 4, a Thursday. Day 3 gives (3 + 3) % 7 + 1 = 7, a Sunday, and day 4 gives 1.
    return world.setting("weekday", int((gameDay() + firstDayEver - 1) % 7) + 1);
}

int makeUpState(Request& request) {
    constexpr int had = 3;
    return request.player.of<Day>().madeUp ? had : request.world.setting("makeup");
}

// With the switch boss=1 there is one to be fought, and broadcast=TEXT has something cross the top of the window.
void tellDay(Request& request) {
    constexpr auto weekdayNews = 5_1, noActivity = 0_1, bossNews = 6_1, aboutBoss = 6_1, aboutMakeUp = 7_1;
    // Only the last of the three makes the screens redraw.
    request.answer(replies::plain(175, replies::fields(weekdayNews, std::uint8_t(weekday(request.world)), noActivity)));
    request.answer(replies::plain(175, replies::fields(bossNews, aboutMakeUp, std::uint8_t(makeUpState(request)))));
    DailyData day;
    for (const inDay::Fill& fill : counters()) fill(day, request.player, request.world);
    request.answer(replies::dailyData(day));

    if (request.world.setting("boss")) {
        using enum replies::BossNumber;
        for (auto [which, value] :
             {std::pair(FullHp, 1000u), {Hp, 640}, {SoulsGathered, 12}, {BossId, worldBoss}, {BuildingId, bossCave}})
            request.answer(replies::bossNumber(which, value));
        constexpr auto first = 0_1, canBeFought = 1_1;
        request.answer(replies::plain(
            175, replies::fields(bossNews, aboutBoss, first, canBeFought, std::uint16_t(worldBoss), "赤炎妖王")));
    }
    const auto broadcast = request.world.settings.find("broadcast");
    constexpr auto notice = 1_2, isOn = 1_2;
    if (broadcast != request.world.settings.end())
        request.answer(replies::extended(1, replies::fields(notice, isOn, broadcast->second)));
}

void tellPoints(Request& request) {
    request.answer(replies::activityPoints(request.player.of<Day>().active));
}

// The two hours online have to lie within one day.
void beginDay(Request& request) {
    constexpr float doubleHour = 7200;
    // The day is captured when the timer starts: for a login at 23:00 the number has changed by
    // 1:00 and nothing is counted, but the timer that midnight started can still count.
    request.later(doubleHour, [day = gameDay()](Request& later) {
        if (day == gameDay() && !later.visit.isOver) countDeed(later.player, ActivityRules::StayOnline);
    });
    request.later(float(secondsUntilMidnight()), [](Request& later) {
        for (const Handle& tell : newsOfMidnight()) tell(later);
        beginDay(later);
    });
}
const atLogin online(beginDay);
const atMidnight news[] = {atMidnight(tellDay), atMidnight(tellPoints)};

void openBox(Request& request) {
    ActiveData& active = request.player.of<Day>().active;
    request.body.readByte();  // always 2
    // The client names a box by its bit, from 4 on.
    const int wanted = request.body.readUInt16();
    for (int box = 0; box < boxes; ++box) {
        const ActiveAwardInfo award = tables().getActiveAwardConfig()->GetActiveAwardInfoById(firstAwardRow + box);
        // At most one box matches: 4 is box 0, 8 is box 1 and 256 is box 6, which no longer fits a
        // byte. A box already opened, or one that needs more points, gives nothing.
        if (wanted != 4 << box || active.isAwardList[box + 1] || active.currActive < award.needScore) continue;
        active.isAwardList[box + 1] = 1;
        for (int i = 0; i < award.num; ++i) give(request, int(award.itemList[i]), int(award.itemNumList[i]));
    }
}

void makeUpForBoss(Request& request) {
    if (makeUpState(request) == 0) {
        request.player.of<Day>().madeUp = true;
        gainExperience(request, request.player.character(), 5000);
    }
    // Told in either case: after a success the client sees state 3, otherwise the state as it was.
    tellDay(request);
}

const on handlers[] = {
    {175, tellDay},
    {74, tellPoints},
    {75, openBox},
    {250, 4, makeUpForBoss},
    // Nothing new in the shop.
    {56, [](Request&) {}},
};

}  // namespace

inDay::inDay(Fill fill) {
    counters().push_back(std::move(fill));
}

atMidnight::atMidnight(Handle tell) {
    newsOfMidnight().push_back(std::move(tell));
}

int rewardFactor(const World& world, BonusDay day) {
    // Goes through weekday(), so the switch moves the bonus too: with weekday=4, BonusDay::Boss
    // gives 2.
    return weekday(world) == int(day) ? 2 : 1;
}

void countDeed(Player& player, ActivityRules::Deed deed) {
    constexpr std::pair<ActivityRules::Deed, Exercise> exercises[]{{ActivityRules::Enhance, Exercise::Enhance},
                                                                   {ActivityRules::Buy, Exercise::Shop},
                                                                   {ActivityRules::UseBag, Exercise::Bag},
                                                                   {ActivityRules::Practise, Exercise::Practise},
                                                                   {ActivityRules::VisitTavern, Exercise::Tavern}};
    // The exercise counts even when the activity task is full, since that limit is kept in
    // Day::count. Nothing is sent from here: the client gets the points when it asks, or at
    // midnight.
    for (const auto& [same, what] : exercises)
        if (same == deed) exercise(player, what);
    player.of<Day>().count(deed);
}

}  // namespace devserver
