/*
 * Drives the program frame by frame. Other threads leave functions in a locked inbox; frame()
 * takes them out and runs them, then updates the scheduler, draws and drains the release pool. A
 * pause skips only the scheduler and the drawing: frames and seconds are still counted, and
 * handed-over functions still run.
 */
#include "time/FrameLoop.h"

#include <mutex>
#include <thread>
#include <vector>

#include "base/Ref.h"
#include "time/Scheduler.h"

namespace {
// Never destroyed: workers may still hand something over when the program ends.
struct Inbox {
    std::mutex mutex;
    std::vector<std::function<void()>> functions;
};
Inbox& inbox() {
    static auto* one = new Inbox;
    return *one;
}
std::thread::id mainThread;
}  // namespace

FrameLoop::FrameLoop() {
    mainThread = std::this_thread::get_id();
}

FrameLoop& FrameLoop::get() {
    static auto* loop = new FrameLoop;
    return *loop;
}

Scheduler* FrameLoop::getScheduler() {
    static auto* scheduler = new Scheduler;
    return scheduler;
}

void FrameLoop::runOnMainThread(std::function<void()> function) {
    std::lock_guard lock(inbox().mutex);
    inbox().functions.push_back(std::move(function));
}

bool FrameLoop::isMainThread() const {
    return std::this_thread::get_id() == mainThread;
}

void FrameLoop::frame(float dt) {
    mainThread = std::this_thread::get_id();  // whichever made the loop
    ++frames_;
    seconds_ += dt;
    std::vector<std::function<void()>> functions;
    {
        std::lock_guard lock(inbox().mutex);
        // Swapping keeps the lock short and lets the functions run without it. One that calls
        // runOnMainThread() therefore doesn't block itself; what it adds runs in the next frame.
        functions.swap(inbox().functions);
    }
    for (auto& function : functions) function();
    if (!paused_) {
        getScheduler()->update(dt);
        if (draw_) draw_();
    }
    releasePool::drain();
}
