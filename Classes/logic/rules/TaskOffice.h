#pragma once

// The two offices that hand out tasks every day.
namespace TaskOffice {

enum Office : int { Sect = 0, Yamen = 1 };

// The NPC of the yamen.
constexpr int yamenClerk = 4132;
// The NPC who hands out the tasks of a camp's sect; 0 for a player without a camp.
int sectMaster(int country);

// Asks what the office has to offer; event 217 brings the answer.
void requestTaskOffice(int office);

}  // namespace TaskOffice
