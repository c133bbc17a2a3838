#pragma once
#include "base/Ref.h"

// Keeps a button from being used again too soon: a member of the screen. Counts real time in steps of 0.1 seconds.
//   if (!guard_.isReachTime()) return notice("…");
//   guard_.setReach(false);
class DebounceCom {
public:
    DebounceCom() = default;
    DebounceCom(const DebounceCom&) = delete;
    DebounceCom& operator=(const DebounceCom&) = delete;
    ~DebounceCom();

    // 0 or less is ignored.
    void setInterval(float seconds);
    bool isReachTime() const { return reached_; }
    void setReach(bool reached);
    void update(float dt);

private:
    Ref timer_;  // what the clock knows this by
    float interval_ = 0, elapsed_ = 0;
    bool scheduled_ = false, reached_ = true;
};
