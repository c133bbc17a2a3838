/*
 * Runs work on detached threads or, once hold() was called, queues it until finish() runs it on
 * the caller's thread.
 */
#include "time/Background.h"

#include <system_error>
#include <thread>
#include <utility>
#include <vector>

static bool held = false;
static std::vector<std::function<void()>> waiting;

bool background::start(std::function<void()> work) {
    if (held) {
        waiting.push_back(std::move(work));
        return true;
    }
    try {
        std::thread(std::move(work)).detach();
        return true;
    } catch (const std::system_error&) {
        return false;
    }
}

void background::hold() {
    held = true;
}

bool background::isHeld() {
    return held;
}

void background::finish() {
    // The list is emptied first, so work that starts more work adds to a fresh list, which waits
    // for the next finish().
    for (const auto& work : std::exchange(waiting, {})) work();
}
