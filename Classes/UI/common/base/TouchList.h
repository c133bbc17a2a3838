#pragma once
#include <vector>

#include "base/RefPtr.h"
#include "input/TouchDelegate.h"

// The controls of a screen, which get their touches through it, in the order in which they were added. Every live entry
// is offered a touch, also after another one has claimed it. Entries may be added and removed, and the screen closed,
// while a touch is being delivered. A dead control counts as none.
class TouchList {
public:
    // What becomes of a control that is added while it is in the list.
    enum class Repeats { SecondEntry, RefuseAndLog, Refuse };

    explicit TouchList(Repeats repeats = Repeats::SecondEntry) : repeats_(repeats) {}

    // Null is ignored, since several factories return nothing.
    void add(TouchDelegate* control);
    void remove(TouchDelegate* control);
    void clear();
    bool has(const TouchDelegate* control) const;

    // True when any entry claims the touch.
    bool began(Touch& touch);
    // These reach the claimers only.
    void moved(Touch& touch);
    void ended(Touch& touch);
    void cancelled(Touch& touch);

private:
    struct Entry {
        WeakPtr<TouchDelegate> control;
        unsigned id = 0;
        bool claimed = false;
    };
    Entry* find(unsigned id);
    template <class F>
    void forEach(F deliver);

    std::vector<Entry> entries_;
    unsigned lastId_ = 0;
    Repeats repeats_;
};
