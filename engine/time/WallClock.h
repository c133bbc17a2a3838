#pragma once
#include <ctime>

// The date and the time of day. The game and the local servers read no other clock: in a tour this one moves with the
// frames, which pass much faster than real time. From any thread.
namespace wallClock {
// Seconds since 1970.
double now();
std::time_t seconds();

// From now on it shows this, until it is set again.
void set(double now);
}  // namespace wallClock
