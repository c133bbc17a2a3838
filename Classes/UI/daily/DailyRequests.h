#pragma once

namespace daily {

// The counters of the day (EventType_DailyData) and the activity points (EventType_ActivityList).
void requestDay();
// Boxes count from 0. The award arrives in the bag.
void requestAward(int box);
// The experience of a world boss that the player missed.
void requestBossMakeUp();

// The scripts of the discipline read the answers.
enum class Discipline { Daily = 1, Weekly, Rewards, Gifts, Marks = 8, News };
void requestDiscipline(Discipline what);

}  // namespace daily
