#pragma once
#include <map>

#include "base/Ref.h"

// The base of every object that works a little on each frame: it is called from its construction to its destruction.
// One that wants to go in its own update releases itself.
class IntervalHandler : public Ref {
public:
    IntervalHandler();
    IntervalHandler(const IntervalHandler&) : IntervalHandler() {}
    IntervalHandler& operator=(const IntervalHandler&) { return *this; }
    ~IntervalHandler() override;

    virtual void update(float dt) = 0;

private:
    int key_;
};

class IntervalManager {
public:
    static IntervalManager* sharedIntervalManager();

    using Selector = void (IntervalHandler::*)(float);
    void add(int key, IntervalHandler* target, Selector selector);
    void remove(int key) { entries_.erase(key); }
    // Calls everyone once, the oldest first. The running scene does this on every frame.
    void fire(float dt);

private:
    struct Entry {
        IntervalHandler* target;
        Selector selector;
    };
    std::map<int, Entry> entries_;
};
