#include "UI/common/kit/Countdown.h"

#include <utility>

#include "core/TimeSchedule.h"
#include "time/Scheduler.h"
#include "time/WallClock.h"

Countdown* Countdown::create(Node* owner, int seconds, Handler<int> tick, Handler<> end) {
    auto* countdown = autoreleased(new Countdown(std::move(tick), std::move(end)));
    countdown->setScheduler(realTime());
    owner->addChild(countdown);
    countdown->restart(seconds);
    return countdown;
}

void Countdown::restart(int seconds) {
    seconds_ = told_ = std::max(0, seconds);
    passed_ = 0;
    lastFrame_ = wallClock::now();
    schedule("count", 0, [this](float dt) { count(dt); });
    tick_(seconds_);
}

void Countdown::count(float dt) {
    const double now = wallClock::now(), slept = now - std::exchange(lastFrame_, now) - dt;
    // Clock and frames are never quite in step, and the clock may be set back.
    passed_ += dt + (slept > 1 ? slept : 0);
    const int rest = getRest();
    if (rest != told_) tick_(told_ = rest);
    // The call may have started it anew.
    if (rest || told_) return;
    stop();
    end_();
}

void Countdown::stop() {
    unschedule("count");
}
