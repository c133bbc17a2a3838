/*
 * Counts seconds down on the shared schedule, reporting the rest at the start and at each step,
 * and calls the end handler at zero. create() starts it through restart(), which first stops a
 * running count.
 */
#include "UI/common/Countdown.h"

#include <algorithm>

#include "core/TimeSchedule.h"
#include "time/Scheduler.h"

Countdown* Countdown::create(Node* owner, int seconds, Handler<int> tick, Handler<> end) {
    auto* countdown = autoreleased(new Countdown(std::move(tick), std::move(end)));
    countdown->setScheduler(TimeSchedule::sharedTimeSchedule()->getScheduler());
    if (owner) owner->addChild(countdown);
    countdown->restart(seconds);
    return countdown;
}

void Countdown::restart(int seconds) {
    stop();
    rest_ = seconds_ = std::max(0, seconds);
    passed_ = 0;
    auto finish = [this](float) {
        stop();
        end_();
    };
    if (rest_ == 0) {
        scheduleOnce("count", 0, finish);
    } else {
        schedule("count", 1, [this, finish](float dt) {
            passed_ += dt;
            // Taken from the summed time, so a late step loses nothing: 10 seconds with 3.4 passed
            // leave 7.
            rest_ = std::max(0, seconds_ - int(passed_));
            bool over = rest_ == 0;
            tick_(rest_);
            // The call may have started it anew.
            if (over && rest_ == 0) finish(0);
        });
    }
    tick_(rest_);
}

void Countdown::stop() {
    unschedule("count");
}
