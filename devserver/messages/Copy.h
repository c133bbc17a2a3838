#pragma once
#include "logic/records/Map.h"

namespace devserver {

struct Player;

// What the player has cleared of a dungeon, alone and in teams.
CopyProgressInfo& progressIn(Player& player, int copyId);

// The last fight is won: the next entry is a new one.
void clearDungeon(Player& player, int copyId);
void clearFormation(Player& player, int mapId);

int vipRank(const Player& player);

}  // namespace devserver
