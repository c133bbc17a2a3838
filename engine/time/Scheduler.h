#pragma once
#include <functional>
#include <string>
#include <vector>

#include "base/RefPtr.h"

// Calls functions on every frame or at intervals. There are several: the frame loop's, which runs at the global time
// scale, and the game's, which runs at real time.
// A timer is known by its target and a name; scheduling the name again renews its interval. It is called at most once a
// frame, with the time since its last call. Targets are not kept alive by their timers, only during a call.
class Scheduler : public Ref {
public:
    using Tick = std::function<void(float)>;
    static constexpr int forever = -1;

    Scheduler();
    ~Scheduler() override;

    struct Options {
        float interval = 0;    // 0: every frame
        int repeat = forever;  // calls after the first
        float delay = 0;       // before the first interval
        int priority = 0;      // the lower number first
        bool paused = false;
    };
    void schedule(Ref* target, const std::string& name, Options options, Tick tick);
    void unschedule(Ref* target, const std::string& name);
    void unscheduleAll(Ref* target);
    // On every scheduler there is.
    static void dropEverywhere(Ref* target);

    void pause(Ref* target);
    void resume(Ref* target);

    // Timers of scripts: a function of a module, which gets the module and the seconds since its last call. They are
    // kept by "module:function". A paused one does not run. The second flag is there for the scripts, which pass it.
    void scheduleLua(const std::string& module, const std::string& function, float interval, bool paused, bool flag);
    void scheduleLua(const std::string& module, const std::string& function, float interval, bool paused, bool flag,
                     int repeat, float delay);
    void unscheduleLua(const std::string& module, const std::string& function);
    void cancelModuleTimers(const std::string& module);

    void setTimeScale(float scale) { timeScale_ = scale; }
    float getTimeScale() const { return timeScale_; }

    // dt is real time; the timers get it multiplied by the time scale.
    void update(float dt);

private:
    struct Timer : Ref {
        WeakPtr<Ref> target;
        std::string name;
        Options options;
        Tick tick;
        float waited = 0;
        int calls = 0;
        bool ended = false;
    };
    Timer* find(Ref* target, const std::string& name) const;

    std::vector<RefPtr<Timer>> timers_;
    float timeScale_ = 1;
};
