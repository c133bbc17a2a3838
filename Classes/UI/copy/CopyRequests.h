#pragma once

namespace dungeon {

// The player's entries and his run in one dungeon. Both open the waiting indicator.
void requestState(int copyId);
void requestEnter(int copyId);

void requestEnterFormation(int mapId);
void requestResetFormation(int mapId);

}  // namespace dungeon
