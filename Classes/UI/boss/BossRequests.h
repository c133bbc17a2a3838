#pragma once

// The map of the world boss. GameLogic::enterBossScene asks to enter it.
namespace worldBoss {

void requestLeave();
// Where the player flies, in percents of the map.
void requestFlight(int x, int y);

}  // namespace worldBoss
