/*
 * Hangs a second scheduler on the frame loop's own one and passes each step on with the time scale
 * divided out.
 */
#include "core/TimeSchedule.h"

#include "time/FrameLoop.h"
#include "time/Scheduler.h"

TimeSchedule* TimeSchedule::sharedTimeSchedule() {
    static auto* schedule = new TimeSchedule;
    return schedule;
}

TimeSchedule::TimeSchedule() : own_(RefPtr<Scheduler>::adopt(new Scheduler)) {
    Scheduler::Options options;
    options.priority = 1;  // after the frame loop's own timers
    FrameLoop::get().getScheduler()->schedule(this, "update", options, [this](float dt) { update(dt); });
}

void TimeSchedule::update(float dt) {
    const float scale = FrameLoop::get().getScheduler()->getTimeScale();
    // At scale 3 a step of 0.3 becomes 0.1 again. At 0 there is nothing to divide by.
    own_->update(scale > 0 ? dt / scale : dt);
}

Scheduler* realTime() {
    return TimeSchedule::sharedTimeSchedule()->getScheduler();
}
