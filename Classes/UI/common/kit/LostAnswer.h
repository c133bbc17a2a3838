#pragma once
#include <functional>

#include "core/Answers.h"
#include "scene/Node.h"

// For a screen that holds itself back until an answer comes: what it does when that gets lost. Each request has its own
// time; a timer that is only set again would keep what it has waited for the one before.
inline void whenAnswerIsLost(Node* screen, std::function<void()> goOn) {
    constexpr const char* name = "lost answer";
    screen->unschedule(name);
    screen->scheduleOnce(name, answers::longestWait, [goOn = std::move(goOn)](float) { goOn(); });
}
