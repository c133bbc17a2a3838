#pragma once
#include <functional>

// The clock behind the frame loop.
namespace frames {
// Frames pass as fast as they can (0, for tests), at real time (1), or at up to so many times real time.
void setPace(float timesRealTime);
// Servers inside the program take their turn before each frame.
void setServers(std::function<void()> step);
// From now on nothing happens beside the frames, and they pass as fast as they can: the clock moves with them, and
// before each one the work in the background is finished.
void setLockstep();
bool isLockstep();
// Ends the program after so many; 0 never.
void setLimit(int count);

// Input, one frame, and the rest until the next is due.
void next();
// Time in which only the servers go on: the game gets no frame, and none is made up.
void skip(double seconds);
}  // namespace frames
