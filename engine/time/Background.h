#pragma once
#include <functional>

// Work that takes too long for a frame: web requests, unpacking, reading pictures. Started on the main thread.
namespace background {
// On a thread of its own. False when there is none to be had.
bool start(std::function<void()> work);

// From now on work waits for finish(), so that it ends in the same frame however busy the machine is.
void hold();
bool isHeld();
// Does all that waits, in the order in which it was started.
void finish();
}  // namespace background
