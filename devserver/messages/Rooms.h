#pragma once
#include "devserver/replies/BattleRecord.h"
#include "devserver/replies/Rooms.h"

namespace devserver {

struct Request;

// The monster, and the building that leads to its map.
constexpr int worldBoss = 5000, bossCave = 33;

// The server takes the player onto the map after so many seconds. Neighbours are there and fly about for ten minutes.
void enterRoom(Request& request, replies::Room room, float seconds);

// The player has fought a monster. On the boss map that gathers a soul, if he has won, or wounds the boss as much as he
// did in the fight, also if he has lost. The boss's death ends the event.
void strikeOnBossMap(Request& request, int monster, const BattleRecord& battle);

}  // namespace devserver
