/*
 * Lowers a flag at the owner's setReach(false) and raises it again once a repeating timer has
 * counted more than the interval.
 */
#include "UI/common/kit/DebounceCom.h"

#include "core/TimeSchedule.h"
#include "time/Scheduler.h"

DebounceCom::~DebounceCom() {
    // The timer's callback holds this object's address, so it must not outlive it.
    if (scheduled_) realTime()->unscheduleAll(&timer_);
}

void DebounceCom::setInterval(float seconds) {
    // Put this way round, the test refuses NaN as well.
    if (!(seconds > 0)) return;
    if (!scheduled_) realTime()->schedule(&timer_, "debounce", {.interval = 0.1f}, [this](float dt) { update(dt); });
    scheduled_ = true;
    interval_ = seconds;
    setReach(true);
}

void DebounceCom::setReach(bool reached) {
    reached_ = reached;
    elapsed_ = 0;
}

void DebounceCom::update(float dt) {
    if (reached_) return;
    elapsed_ += dt;
    if (elapsed_ > interval_) setReach(true);
}
