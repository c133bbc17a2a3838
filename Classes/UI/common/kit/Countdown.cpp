#include "UI/common/kit/Countdown.h"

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
    seconds_ = std::max(0, seconds);
    passed_ = 0;
    auto finish = [this](float) {
        stop();
        end_();
    };
    if (seconds_ == 0) {
        scheduleOnce("count", 0, finish);
    } else {
        schedule("count", 1, [this, finish](float dt) {
            passed_ += dt;
            const int rest = getRest();
            tick_(rest);
            // The call may have started it anew.
            if (rest == 0 && getRest() == 0) finish(0);
        });
    }
    tick_(seconds_);
}

void Countdown::stop() {
    unschedule("count");
}
