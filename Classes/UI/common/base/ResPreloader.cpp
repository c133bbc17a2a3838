/*
 * Works through a queue of pictures in slices of processor time, so that frames can be drawn in
 * between.
 */
#include "UI/common/base/ResPreloader.h"

#include <ctime>

#include "base/Log.h"
#include "core/CommonUI.h"
#include "core/EventManager.h"
#include "draw/Texture.h"

int ResPreloader::asynLoad() {
    if (pending_.empty()) return Nothing;
    if (!total_) {
        total_ = pending_.size();
        CommonUI::sharedCommonUI()->showPending(EventType_UIPreLoaded, /*delay*/ 0);
    }
    constexpr double budget = 0.1;  // seconds of processor time in one frame
    std::clock_t start = std::clock();
    // Each call loads at least one picture, even if that alone exceeds the budget.
    do {
        textures::load(pending_.front());
        pending_.pop_front();
        if (pending_.empty()) {
            logLine("preload finished,fire event");
            // Last, for the screen may close on it.
            EventManager::sharedEventManager()->fire(EventType_UIPreLoaded);
            return Finished;
        }
    } while (double(std::clock() - start) / CLOCKS_PER_SEC < budget);
    return Loading;
}

float ResPreloader::getLoadRatio() const {
    if (pending_.empty()) return 1;
    // With 8 names at the first step and 6 left this gives 0.25. Before that step total_ is 0, and
    // so is the ratio.
    return total_ > pending_.size() ? float(total_ - pending_.size()) / float(total_) : 0;
}
