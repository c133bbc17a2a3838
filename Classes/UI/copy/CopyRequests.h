#pragma once

namespace dungeon {

// The player's entries in one dungeon. This, entering and fighting open the waiting indicator.
void requestState(int copyId);
void requestEnter(int copyId);
void requestReset(int copyId);
// With the next in the dungeon where the player is.
void requestFight(int copyId);
// How far the player has come in all dungeons.
void requestProgress();

// The map's flags and the player's entries.
void requestFormation(int mapId);
void requestEnterFormation(int mapId);
void requestResetFormation(int mapId);
void requestFlagFight(int mapId, int flag);

}  // namespace dungeon
