#pragma once
#include "base/RefPtr.h"

class Scheduler;

// The real-time clock of the game: a scheduler that the frame loop's own one ticks, with the global time scale taken
// out again. A battle at triple speed scales the frame loop's clock, on which its figures move. The scenes' own
// updates, and with them the connection and the countdowns, run on this one.
class TimeSchedule : public Ref {
public:
    static TimeSchedule* sharedTimeSchedule();

    void update(float dt);
    Scheduler* getScheduler() const { return own_; }

private:
    TimeSchedule();

    RefPtr<Scheduler> own_;
};

// Its scheduler. A node that gets it, by setScheduler(realTime()), counts no faster during fast battles.
Scheduler* realTime();
