#pragma once
#include "base/Handler.h"
#include "scene/Node.h"

// Counts seconds down in real time, for as long as its owner lives, and those too that the device has slept.
class Countdown : public Node {
public:
    // `tick` gets the rest: at once, each second and at 0. `end` comes once, after that; for a rest of 0 or less it
    // comes on the next frame.
    static Countdown* create(Node* owner, int seconds, Handler<int> tick, Handler<> end = {});

    void restart(int seconds);
    void stop();
    int getRest() const { return passed_ < seconds_ ? seconds_ - int(passed_) : 0; }

private:
    Countdown(Handler<int> tick, Handler<> end) : tick_(std::move(tick)), end_(std::move(end)) {}
    void count(float dt);

    Handler<int> tick_;
    Handler<> end_;
    int seconds_ = 0, told_ = 0;
    double passed_ = 0;
    double lastFrame_ = 0;  // by the clock, which goes on while no frame comes
};
