#pragma once

// The two offices that hand out tasks every day.
namespace TaskOffice {

enum Office : int { Sect = 0, Yamen = 1 };

// The NPC of the yamen.
constexpr int yamenClerk = 4132;
// The NPC of the clan, who has tasks, too.
constexpr int clanSteward = 4131;
// The NPC who hands out the tasks of a camp's sect; 0 for a player without a camp.
int sectMaster(int country);

// The type of the office's tasks in the task table.
constexpr int taskType(int office) {
    return office == Sect ? 4 : 5;
}

constexpr int tasksOfDay = 5;

// New offers are free so many times a day, then they cost gold.
constexpr int freeRefreshes = 5, refreshPrice = 5;

// What an offer pays, by its grade from 1 on.
constexpr int bestGrade = 5;
int yamenSilver(int grade);
int sectExperience(int level, int grade);

// Asks what the office has to offer; EventType_DailyTask brings the answer.
enum Operation : int { Fetch, FreeRefresh, PaidRefresh };
void requestTaskOffice(int office, Operation operation = Fetch);

}  // namespace TaskOffice
