/*
 * One flag and one timer turn many calls of ask into a single callback.
 */
#include "UI/panels/LateRefresh.h"

#include "core/TimeSchedule.h"
#include "input/Touches.h"

LateRefresh* LateRefresh::create(Node* panel, std::function<void()> refresh) {
    auto* late = autoreleased(new LateRefresh);
    late->refresh_ = std::move(refresh);
    late->setScheduler(realTime());
    if (panel) panel->addChild(late);
    return late;
}

void LateRefresh::ask() {
    if (asked_) return;
    asked_ = true;
    scheduleOnce("refresh", 0.5f, [this](float) {
        // Cleared first, or the ask below would return at once and the refresh would be lost.
        asked_ = false;
        if (touches::areUnderWay()) return ask();
        // Keeps the panel alive until the callback has returned.
        RefPtr<Node> panel(getParent());
        refresh_();
    });
}

void LateRefresh::forget() {
    asked_ = false;
    unschedule("refresh");
}
