#pragma once
#include "base/RefPtr.h"

class Scheduler;

// The real-time clock of the game: a scheduler that the frame loop's own one ticks, with the global time scale taken
// out again. Scenes run on it, so battles played at triple speed leave the connection and the countdowns alone.
class TimeSchedule : public Ref {
public:
    static TimeSchedule* sharedTimeSchedule();

    void update(float dt);
    Scheduler* getScheduler() const { return own_; }

private:
    TimeSchedule();

    RefPtr<Scheduler> own_;
};
