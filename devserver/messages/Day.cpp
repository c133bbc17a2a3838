#include "devserver/replies/Day.h"
#include "devserver/Requests.h"
#include "devserver/World.h"
#include "devserver/replies/Fields.h"
#include "devserver/replies/Rooms.h"
#include "logic/records/Daily.h"

// What the main screen asks about the day, and its hints.
namespace devserver {
namespace {

using namespace replies::literals;

// With the switch boss=1 there is one to be fought, and broadcast=TEXT has something cross the top of the window.
void tellDay(Request& request) {
    DailyData day;
    day.cycTaskMax4 = day.cycTaskMax5 = 10;
    day.copyData = {{.curCount = 1, .freeCount = 2}};
    day.rankData = {{.curCount = 1, .freeCount = 1}};
    request.answer(replies::dailyData(day));

    if (request.world.setting("boss")) {
        using enum replies::BossNumber;
        for (auto [which, value] :
             {std::pair(FullHp, 1000u), {Hp, 640}, {SoulsGathered, 12}, {Boss, 5000}, {Building, 33}})
            request.answer(replies::bossNumber(which, value));
        request.answer(replies::plain(175, replies::fields(6_1, 6_1, 0_1, 1_1, 5000_2, "赤炎妖王")));
    }
    const auto broadcast = request.world.settings.find("broadcast");
    if (broadcast != request.world.settings.end())
        request.answer(replies::extended(1, replies::fields(1_2, 1_2, broadcast->second)));
}

void tellPoints(Request& request) {
    ActiveData active;
    active.currActive = 40;
    active.totalActive = 200;
    active.activeList = {{0, {101, 3, 10}}, {1, {102, 0, 10}}, {2, {103, 0, 5}}};
    request.answer(replies::activityPoints(active));
}

const on handlers[] = {
    {175, tellDay},
    {74, tellPoints},
    // Nothing new in the discipline, the shop, the market and the tower.
    {{43, 56, 85, 169}, [](Request&) {}},
};

}  // namespace
}  // namespace devserver
