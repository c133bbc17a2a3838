#pragma once
#include <cstdint>

#include "UI/idle/AutoRun.h"

// What the server is asked while it fights for the player. AutoRun.h has what opens the windows too.
namespace idle {

void requestHook(std::uint32_t monsterId);
void requestHookEnd();
// By one hour, for gold.
void requestHookSpeedUp();

// The payment is 0 for a free run or silver, 1 for gold.
void requestRun(AutoRun run, int map, int payment);
// Ends the run where it stands.
void requestRunEnd(AutoRun run, int map);
// Ends it with all its fights, for gold.
void requestRunFinish(AutoRun run, int map);

}  // namespace idle
