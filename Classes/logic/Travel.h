#pragma once
#include "logic/rules/AutoRunRules.h"

// Journeys over the maps of the cities, and what keeps the player from them.
namespace travel {

// Scripts know the numbers: GameLogic::moveTo gives them.
enum Answer { UnderWay = 0, Sent = 1, AlreadyThere = 2, HeldByIdling = 3 };

// Asks the server to bring the player to a building.
Answer moveTo(int building);
// What it would answer. Who is UnderWay arrives elsewhere, unless he is on his way there already, and who is held by
// idling nowhere: nothing may be noted for their arrival.
Answer wouldMoveTo(int building);

// Whether the server fights for the player, who cannot travel meanwhile.
bool isIdling();

// What the server reports of an automatic run.
enum RunReport { Fighting, Over, Lost, Won, Cleared, BagFull, Payment };

// What the button of the run's window does. The window hears of it and closes.
void endRun(AutoRun run);
// Who sets off or begins something else has left the run that is over, too.
void endFinishedRuns();

}  // namespace travel
