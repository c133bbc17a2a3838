/*
 * Tracks a Finger for each id from began() until ended() or cancelled(). offer() asks the
 * delegates in order, then the watchers, and notes as listeners those who get the later events
 * through tell(). Listener lists share their entries with the two registries, so a delegate may be
 * removed in the middle of a touch: remove() blanks the entry and deliver() skips it. A place put
 * to rest by restUnderFinger() keeps a new touch from becoming a finger at all.
 */
#include "input/Touches.h"

#include <algorithm>
#include <map>
#include <memory>
#include <optional>
#include <unordered_map>
#include <vector>

#include "base/Census.h"
#include "scene/Node.h"
#include "time/FrameLoop.h"

namespace {
struct Entry {
    TouchDelegate* delegate;  // cleared by remove()
    Node* node;               // null for delegates that are no nodes
    // The first is what add() was given; the second is worked out anew by inOrder() and is what
    // the sorting uses.
    int registered = 0, priority = 0;
    bool swallows = false;
    unsigned order = 0;
};
using Entries = std::vector<std::shared_ptr<Entry>>;

touches::PriorityRule priorityRule = nullptr;

// Two taps of an impatient thumb are closer than this, in points and in seconds.
constexpr float besideTap = 40;
constexpr double betweenTaps = 0.3;

std::optional<Point> lastTap;
struct Rest {
    Point place;
    double until;
};
std::optional<Rest> rest;

struct Finger {
    Touch touch;
    bool single = false;  // whether it reaches the delegates, or only the watchers
    Entries listeners;    // who gets its moves and its end
};

class Registry {
public:
    std::shared_ptr<Entry> find(const TouchDelegate* delegate) const {
        auto found = entries_.find(delegate);
        return found != entries_.end() ? found->second : nullptr;
    }

    // Adding again keeps the entry, and with it the touches it is listening to, but renews its
    // order, which moves a delegate that is no node ahead of its equals.
    std::shared_ptr<Entry> add(TouchDelegate* delegate) {
        auto& entry = entries_[delegate];
        if (!entry) {
            entry = std::make_shared<Entry>(Entry{delegate, dynamic_cast<Node*>(delegate)});
            ++census::touchDelegates;
        }
        entry->order = ++added_;
        return entry;
    }

    void remove(TouchDelegate* delegate) {
        auto found = entries_.find(delegate);
        if (found == entries_.end()) return;
        // Running fingers may still hold this entry, so it is blanked as well as taken out of the
        // map.
        found->second->delegate = nullptr;
        entries_.erase(found);
        --census::touchDelegates;
    }

    // Those that can be reached now, in the order in which they are asked.
    Entries inOrder() const {
        Entries all;
        for (const auto& [delegate, entry] : entries_) {
            if (entry->node && !entry->node->isOnStage()) continue;
            // Stored before sorting, so that the rule is asked once per node and the comparisons
            // work on fixed numbers.
            entry->priority =
                entry->node && priorityRule ? priorityRule(entry->node, entry->registered) : entry->registered;
            all.push_back(entry);
        }
        std::sort(all.begin(), all.end(), [](const auto& a, const auto& b) {
            if (a->priority != b->priority) return a->priority < b->priority;
            // If just one of the two is no node, that one comes first; if neither is a node, the
            // higher order number, the later added, does.
            if (!a->node || !b->node) return a->node || b->node ? !a->node : a->order > b->order;
            return a->node->isDrawnAbove(b->node);
        });
        return all;
    }

private:
    std::unordered_map<const TouchDelegate*, std::shared_ptr<Entry>> entries_;
    unsigned added_ = 0;
};

// Never destroyed, since nodes take themselves out when the program ends.
Registry& delegates() {
    static auto* one = new Registry;
    return *one;
}
Registry& watchers() {
    static auto* one = new Registry;
    return *one;
}
std::map<int, std::shared_ptr<Finger>>& fingers() {
    static auto* all = new std::map<int, std::shared_ptr<Finger>>;
    return *all;
}

// Calls the delegate unless it was removed or has left the stage meanwhile. Whoever is called lives until it returns.
template <class Call>
bool deliver(const Entry& entry, Call call) {
    if (!entry.delegate || (entry.node && !entry.node->isOnStage())) return false;
    RefPtr<TouchDelegate> hold(entry.delegate);
    return call(*hold);
}

// Takes the finger out before its end is told. A handler that calls areUnderWay() or cancelAll()
// then no longer meets it.
std::shared_ptr<Finger> take(int id) {
    auto found = fingers().find(id);
    if (found == fingers().end()) return nullptr;
    auto finger = found->second;
    fingers().erase(found);
    return finger;
}

void tell(const std::shared_ptr<Finger>& finger, void (TouchDelegate::*event)(Touch&)) {
    for (const auto& entry : Entries(finger->listeners))
        deliver(*entry, [&](TouchDelegate& delegate) {
            (delegate.*event)(finger->touch);
            return true;
        });
}

void offer(const std::shared_ptr<Finger>& finger) {
    // The new finger is already in the map, but its own flag is still false and does not count. If
    // the first of two fingers lifts, the second stays with the watchers, while a third one put
    // down then reaches the delegates.
    finger->single = std::none_of(fingers().begin(), fingers().end(), [](const auto& f) { return f.second->single; });
    if (finger->single)
        for (const auto& entry : delegates().inOrder()) {
            bool claimed =
                deliver(*entry, [&](TouchDelegate& delegate) { return delegate.onTouchBegan(finger->touch); });
            if (!claimed) continue;
            finger->listeners.push_back(entry);
            // Leaves the whole offer, so the watchers get nothing of a swallowed touch.
            if (entry->swallows) return;
        }
    for (const auto& entry : watchers().inOrder()) {
        // Watchers are listed whatever they answer.
        finger->listeners.push_back(entry);
        deliver(*entry, [&](TouchDelegate& delegate) { return delegate.onTouchBegan(finger->touch); });
    }
}
}  // namespace

void touches::add(TouchDelegate* delegate, int priority, bool swallows) {
    auto entry = delegates().add(delegate);
    entry->registered = priority;
    entry->swallows = swallows;
}

void touches::setPriorityRule(PriorityRule rule) {
    priorityRule = rule;
}

void touches::remove(TouchDelegate* delegate) {
    delegates().remove(delegate);
    watchers().remove(delegate);
}

void touches::addWatcher(TouchDelegate* delegate) {
    watchers().add(delegate);
}

void touches::removeWatcher(TouchDelegate* delegate) {
    watchers().remove(delegate);
}

void touches::began(int id, Point at) {
    cancelled(id);  // its end may have got lost
    // Noted before the check below, so a tap that is ignored also counts as the last one.
    lastTap = at;
    // No finger is made, so the moves and the end of this touch find nothing and are dropped.
    if (isResting(at)) return;
    auto finger = std::make_shared<Finger>();
    finger->touch = {at, at, at};
    fingers()[id] = finger;
    offer(finger);
}

void touches::moved(int id, Point at) {
    auto found = fingers().find(id);
    // A report without a change of place is not passed on, which leaves the previous point as it
    // was.
    if (found == fingers().end() || found->second->touch.current == at) return;
    auto finger = found->second;
    finger->touch.previous = finger->touch.current;
    finger->touch.current = at;
    tell(finger, &TouchDelegate::onTouchMoved);
}

void touches::ended(int id, Point at) {
    auto finger = take(id);
    if (!finger) return;
    finger->touch.previous = finger->touch.current;
    finger->touch.current = at;
    tell(finger, &TouchDelegate::onTouchEnded);
}

void touches::cancelled(int id) {
    if (auto finger = take(id)) tell(finger, &TouchDelegate::onTouchCancelled);
}

// Looks up the first finger afresh each round, since handlers may change the map; cancelled()
// erases before it tells, so the loop moves on.
void touches::cancelAll() {
    while (!fingers().empty()) cancelled(fingers().begin()->first);
}

bool touches::areUnderWay() {
    return !fingers().empty();
}

void touches::restUnderFinger() {
    // The time runs from this call, not from the tap: called at second 10.1, it lasts until 10.4.
    // Before the first tap there is no place to rest and nothing happens.
    if (lastTap) rest = {*lastTap, FrameLoop::get().getSeconds() + betweenTaps};
}

bool touches::isResting(Point at) {
    // Both limits are exclusive: a touch 39 points away is held back, one 40 points away goes
    // through.
    return rest && FrameLoop::get().getSeconds() < rest->until && at.distance(rest->place) < besideTap;
}
