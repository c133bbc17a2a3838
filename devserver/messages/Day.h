#pragma once
#include <functional>

#include "devserver/Requests.h"
#include "logic/records/Daily.h"
#include "logic/rules/ActivityRules.h"

// What a feature has to do with the day, each from its own file.
namespace devserver {

// Its numbers in the day's record, asked for whenever the client is told the day.
//   static const inDay shop([](DailyData& day, Player& player, const World& world) { day.bookstoretime = …; });
struct inDay {
    using Fill = std::function<void(DailyData&, Player&, const World&)>;
    explicit inDay(Fill fill);
};

// What the client goes on showing unless it is told of the new day:
//   static const atMidnight hook(tellHook);
struct atMidnight {
    explicit atMidnight(Handle tell);
};

// The day of the week, from Monday on, on which something gives twice as much. The client's schedule announces it.
enum class BonusDay { CampWar = 1, Offices, Trials, Boss, Duels, Dungeons, Formations };
int rewardFactor(const World& world, BonusDay day);

// How often idle fights can be sped up, and practice likewise.
constexpr int speedUpsOfDay = 3;

// Something that earns activity points has been done once more.
void countDeed(Player& player, ActivityRules::Deed deed);

}  // namespace devserver
