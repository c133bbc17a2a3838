#include "core/TimeSchedule.h"

#include <algorithm>

#include "time/FrameLoop.h"
#include "time/Scheduler.h"

TimeSchedule* TimeSchedule::sharedTimeSchedule() {
    static auto* schedule = new TimeSchedule;
    return schedule;
}

TimeSchedule::TimeSchedule() : own_(RefPtr<Scheduler>::adopt(new Scheduler)) {
    Scheduler::Options options;
    options.priority = 1;
    FrameLoop::get().getScheduler()->schedule(this, "update", options, [this](float dt) { update(dt); });
}

void TimeSchedule::update(float dt) {
    const float scale = FrameLoop::get().getScheduler()->getTimeScale();
    own_->update(scale > 0 ? dt / scale : dt);
}

void TimeSchedule::claimScale(const Ref* owner, float scale) {
    const auto claim = std::ranges::find(claims_, owner, &std::pair<const Ref*, float>::first);
    if (claim != claims_.end())
        claim->second = scale;
    else
        claims_.emplace_back(owner, scale);
    applyScale();
}

void TimeSchedule::giveUpScale(const Ref* owner) {
    if (std::erase_if(claims_, [owner](const auto& claim) { return claim.first == owner; })) applyScale();
}

void TimeSchedule::applyScale() {
    FrameLoop::get().getScheduler()->setTimeScale(claims_.empty() ? 1 : claims_.back().second);
}
