#pragma once
#include <functional>

class Scheduler;

// One frame after the other: what other threads handed over, the timers and motions, the drawing, and last the release
// of what the frame let go.
class FrameLoop {
public:
    static FrameLoop& get();

    // Runs at the global time scale; motions run on it too.
    Scheduler* getScheduler();

    // From one frame to the next. Whoever calls frame() keeps to it.
    void setInterval(float seconds) { interval_ = seconds; }
    float getInterval() const { return interval_; }

    // Without ticks the time does not pass; nothing is made up for later.
    void pause() { paused_ = true; }
    void resume() { paused_ = false; }
    void end() { ended_ = true; }
    bool hasEnded() const { return ended_; }

    // What draws the frame, set by the stage.
    void setDrawing(std::function<void()> draw) { draw_ = std::move(draw); }

    // Runs a function at the start of the next frame. The one way in for other threads.
    void runOnMainThread(std::function<void()> function);
    bool isMainThread() const;

    void frame(float dt);
    unsigned getFrameCount() const { return frames_; }
    // What all frames took together.
    double getSeconds() const { return seconds_; }

private:
    FrameLoop();

    std::function<void()> draw_;
    float interval_ = 1.0f / 60;
    unsigned frames_ = 0;
    double seconds_ = 0;
    bool paused_ = false, ended_ = false;
};
