#pragma once
#include <algorithm>

#include "base/Handler.h"
#include "scene/Node.h"

// Counts seconds down in real time, for as long as its owner lives.
class Countdown : public Node {
public:
    // `tick` gets the rest: at once, each second and at 0. `end` comes once, after that; for a rest of 0 or less it
    // comes on the next frame.
    static Countdown* create(Node* owner, int seconds, Handler<int> tick, Handler<> end = {});

    void restart(int seconds);
    void stop();
    int getRest() const { return std::max(0, seconds_ - int(passed_)); }

private:
    Countdown(Handler<int> tick, Handler<> end) : tick_(std::move(tick)), end_(std::move(end)) {}

    Handler<int> tick_;
    Handler<> end_;
    int seconds_ = 0;
    float passed_ = 0;
};
