#pragma once

// Journeys over the maps of the cities, and what keeps the player from them.
namespace travel {

// Scripts know the numbers: GameLogic::moveTo gives them.
enum Answer { UnderWay = 0, Sent = 1, AlreadyThere = 2, HeldByIdling = 3 };

// Asks the server to bring the player to a building.
Answer moveTo(int building);

// Whether the server fights for the player, who cannot travel before he has closed its window.
bool isIdling();

}  // namespace travel
