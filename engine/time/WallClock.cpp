/*
 * Gives the time set by hand if there is one, otherwise that of the system clock.
 */
#include "time/WallClock.h"

#include <atomic>
#include <chrono>

// 0 while the device's clock counts.
static std::atomic<double> setByHand{0};

double wallClock::now() {
    // Read once, so a set(0) on another thread can't slip in between the test and the return.
    if (const double time = setByHand) return time;
    return std::chrono::duration<double>(std::chrono::system_clock::now().time_since_epoch()).count();
}

std::time_t wallClock::seconds() {
    return std::time_t(now());
}

void wallClock::set(double now) {
    setByHand = now;
}
