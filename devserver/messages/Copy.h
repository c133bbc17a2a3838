#pragma once
#include <map>

#include "devserver/Party.h"
#include "logic/records/Copy.h"
#include "logic/rules/AutoRunRules.h"

namespace devserver {

// Where the player stands in a dungeon, and how many entries he has left.
Reply dungeonState(Player& player, const World& world, int copyId);

// What the player has cleared of a dungeon, alone and in teams.
CopyProgressInfo& progressIn(Player& player, int copyId);

// Dungeons and formation maps are fought through figure by figure, by hand or in an automatic run: who stops one goes
// on where he is in the other.
struct MapFight {
    int floor = 0, figure = 0;
    Foe foe = {};
    std::map<int, int> spoils = {};
    bool isLast = false;
};
MapFight lastFight(AutoRun kind, int map);
MapFight nextFight(Player& player, AutoRun kind, int map);
// The last one clears the map: the next entry is a new one.
MapFight winNextFight(Player& player, AutoRun kind, int map);

int vipLevel(const Player& player);

}  // namespace devserver
