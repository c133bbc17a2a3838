/*
 * Drives the frame loop: next() waits for the frame's time, advances the clock, lets background
 * work and servers take their turn, reads input and then runs the frame. The pace decides how long
 * it waits and what interval the game is told. In lockstep the wall clock moves only by these
 * intervals, which makes a run independent of the machine's speed.
 */
#include "app/Frames.h"

#include <algorithm>
#include <chrono>
#include <thread>

#include "app/Window.h"
#include "time/Background.h"
#include "time/FrameLoop.h"
#include "time/WallClock.h"

namespace frames {
namespace {
using Clock = std::chrono::steady_clock;
float pace = 0;
int limit = 0, count = 0;
Clock::time_point last, due;
std::function<void()> stepServers;
}  // namespace

void setPace(float timesRealTime) {
    pace = timesRealTime;
    // Both start from now, so time that passed before is neither waited for nor handed to the
    // game.
    last = due = Clock::now();
}

void setServers(std::function<void()> step) {
    stepServers = std::move(step);
}

void setLockstep() {
    background::hold();
    setPace(0);
}

bool isLockstep() {
    return background::isHeld();
}

void setLimit(int frames) {
    limit = frames;
    count = 0;
}

void next() {
    FrameLoop& loop = FrameLoop::get();
    float dt = loop.getInterval();
    if (pace > 0) {
        std::this_thread::sleep_until(due);
        auto now = Clock::now();
        // At real time the game gets what has really passed; faster, every frame is as long as the other.
        if (pace == 1) dt = std::chrono::duration<float>(now - last).count();
        last = now;
        auto interval =
            std::chrono::duration_cast<Clock::duration>(std::chrono::duration<float>(loop.getInterval() / pace));
        // A late frame moves the schedule on instead of being followed by a burst. At pace 2,
        // frames of 1/60 second are due every 1/120.
        due = std::max(due + interval, now);
    }
    if (isLockstep()) {
        // The clock moves before the work and the servers, so that they see the time of the coming
        // frame.
        wallClock::set(wallClock::now() + dt);
        background::finish();
    }
    if (stepServers) stepServers();
    if (Window* window = Window::get()) window->readInput();
    loop.frame(dt);
    if (limit && ++count >= limit) loop.end();
}

void skip(double seconds) {
    constexpr double step = 0.1;
    const double end = wallClock::now() + seconds;
    while (wallClock::now() < end) {
        // The last step is cut to land exactly on the end.
        if (isLockstep())
            wallClock::set(std::min(wallClock::now() + step, end));
        else
            std::this_thread::sleep_for(std::chrono::duration<double>(step));
        if (stepServers) stepServers();
    }
    // Starts the schedule afresh, or the next frame at real time would get the skipped seconds as
    // its interval.
    setPace(pace);
}

}  // namespace frames
