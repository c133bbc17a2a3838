/*
 * Keeps timers sorted by priority and calls those that are due from update(). Ending a timer only
 * marks it; update() removes the marked ones after its round, so a tick may end or add timers, its
 * own included. Every scheduler enters itself in a shared list, through which dropEverywhere()
 * reaches them all.
 */
#include "time/Scheduler.h"

#include <algorithm>

namespace {
std::vector<Scheduler*>& schedulers() {
    static auto* all = new std::vector<Scheduler*>;
    return *all;
}
}  // namespace

Scheduler::Scheduler() {
    schedulers().push_back(this);
}
Scheduler::~Scheduler() {
    std::erase(schedulers(), this);
}

void Scheduler::dropEverywhere(Ref* target) {
    for (Scheduler* scheduler : schedulers()) scheduler->unscheduleAll(target);
}

Scheduler::Timer* Scheduler::find(Ref* target, const std::string& name) const {
    for (const auto& timer : timers_)
        if (timer->target && timer->target == target && !timer->ended && timer->name == name) return timer.get();
    return nullptr;
}

void Scheduler::schedule(Ref* target, const std::string& name, Options options, Tick tick) {
    // A known timer starts its count of calls again, so the delay applies once more. Its priority,
    // its pause and the time it has already waited stay as they were.
    if (Timer* known = find(target, name)) {
        known->options.interval = options.interval;
        known->options.repeat = options.repeat;
        known->options.delay = options.delay;
        known->calls = 0;
        known->tick = std::move(tick);
        return;
    }
    auto timer = RefPtr<Timer>::adopt(new Timer);
    timer->target = target;
    timer->name = name;
    timer->options = options;
    timer->tick = std::move(tick);
    auto later = [](int priority, const RefPtr<Timer>& other) { return priority < other->options.priority; };
    // upper_bound places a timer behind others of equal priority, so these run in the order of
    // adding: a new 0 among 0, 0, 5 becomes the third.
    timers_.insert(std::upper_bound(timers_.begin(), timers_.end(), options.priority, later), timer);
}

void Scheduler::unschedule(Ref* target, const std::string& name) {
    if (Timer* timer = find(target, name)) timer->ended = true;
}

void Scheduler::unscheduleAll(Ref* target) {
    for (const auto& timer : timers_)
        if (timer->target == target) timer->ended = true;
}

void Scheduler::pause(Ref* target) {
    for (const auto& timer : timers_)
        if (timer->target == target) timer->options.paused = true;
}

void Scheduler::resume(Ref* target) {
    for (const auto& timer : timers_)
        if (timer->target == target) timer->options.paused = false;
}

void Scheduler::update(float dt) {
    dt *= timeScale_;
    // Timers added by a call get their first tick on the next frame.
    std::vector<RefPtr<Timer>> running = timers_;
    for (const auto& timer : running) {
        // Holds the target during the call, even if the tick lets go of the last other reference.
        RefPtr<Ref> target(timer->target.get());
        if (!target) timer->ended = true;
        if (timer->ended || timer->options.paused) continue;
        timer->waited += dt;
        bool first = timer->calls == 0;
        if (timer->waited < timer->options.interval + (first ? timer->options.delay : 0)) continue;
        float passed = timer->waited;
        // What exceeds the interval is not carried over: at 0.5 with frames of 0.2, the call comes
        // at 0.6 and the wait starts again from 0.
        timer->waited = 0;
        // With repeat 2 the calls find 0, 1 and 2 here, so the third is the last. Marking comes
        // before the call, so a last tick that schedules its own name gets a new timer.
        if (timer->options.repeat != forever && timer->calls >= timer->options.repeat) timer->ended = true;
        ++timer->calls;
        // A copy, because the tick may schedule its own name again and so replace the function
        // while it runs.
        Tick tick = timer->tick;
        tick(passed);
    }
    std::erase_if(timers_, [](const RefPtr<Timer>& timer) { return timer->ended || !timer->target; });
}
