#pragma once
#include <utility>
#include <vector>

#include "base/RefPtr.h"

class Scheduler;

// The real-time clock of the game: a scheduler that the frame loop's own one ticks, with the global time scale taken
// out again. Scenes run on it, so battles played at triple speed leave the connection and the countdowns alone.
class TimeSchedule : public Ref {
public:
    static TimeSchedule* sharedTimeSchedule();

    void update(float dt);
    Scheduler* getScheduler() const { return own_; }

    // The global time scale belongs to whoever claimed it last. When he gives it up, it goes back to the one before.
    void claimScale(const Ref* owner, float scale);
    void giveUpScale(const Ref* owner);

private:
    TimeSchedule();
    void applyScale();

    RefPtr<Scheduler> own_;
    std::vector<std::pair<const Ref*, float>> claims_;
};
