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
    int registered = 0, priority = 0;
    bool swallows = false;
    unsigned order = 0;
};
using Entries = std::vector<std::shared_ptr<Entry>>;

touches::PriorityRule priorityRule = nullptr;

// Two taps of an impatient thumb are closer than this, in points and in seconds.
constexpr float besideTap = 40;
constexpr double betweenTaps = 0.3;
// Who taps steadily does so at least twice a second.
constexpr double longPause = 0.5;

double now() {
    return FrameLoop::get().getSeconds();
}

// Where the last finger was, and the places that rest.
std::optional<Point> lastPlace;
struct Rest {
    Point place;
    double since;  // in seconds of the frames
    double seconds = betweenTaps;
    bool beginsAnew = false;    // with each tap that comes too early
    std::optional<Rect> box{};  // in place of what is around the finger

    bool isOver() const { return now() - since >= seconds; }
    bool covers(Point at) const { return !isOver() && (box ? box->contains(at) : at.distance(place) < besideTap); }
};
std::vector<Rest> rests;

struct Finger {
    Touch touch;
    bool single = false;  // whether it reaches the delegates, or only the watchers
    bool isLost = false;  // whether its press no longer counts
    bool isHeld = false;  // whether nobody has been told of it, since its place rests
    Entries listeners;    // who gets its moves and its end
};

class Registry {
public:
    std::shared_ptr<Entry> find(const TouchDelegate* delegate) const {
        auto found = entries_.find(delegate);
        return found != entries_.end() ? found->second : nullptr;
    }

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
        found->second->delegate = nullptr;
        entries_.erase(found);
        --census::touchDelegates;
    }

    // Those that can be reached now, in the order in which they are asked.
    Entries inOrder() const {
        Entries all;
        for (const auto& [delegate, entry] : entries_) {
            if (entry->node && !entry->node->isOnStage()) continue;
            entry->priority =
                entry->node && priorityRule ? priorityRule(entry->node, entry->registered) : entry->registered;
            all.push_back(entry);
        }
        std::sort(all.begin(), all.end(), [](const auto& a, const auto& b) {
            if (a->priority != b->priority) return a->priority < b->priority;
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

int callsUnderWay = 0;

// Calls the delegate unless it was removed or has left the stage meanwhile. Whoever is called lives until it returns.
template <class Call>
bool deliver(const Entry& entry, Call call) {
    if (!entry.delegate || (entry.node && !entry.node->isOnStage())) return false;
    RefPtr<TouchDelegate> hold(entry.delegate);
    ++callsUnderWay;
    const bool answer = call(*hold);
    --callsUnderWay;
    return answer;
}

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
    finger->single = std::none_of(fingers().begin(), fingers().end(), [](const auto& f) { return f.second->single; });
    if (finger->single)
        for (const auto& entry : delegates().inOrder()) {
            bool claimed =
                deliver(*entry, [&](TouchDelegate& delegate) { return delegate.onTouchBegan(finger->touch); });
            if (!claimed) continue;
            finger->listeners.push_back(entry);
            if (entry->swallows) return;
        }
    for (const auto& entry : watchers().inOrder()) {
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
    auto finger = std::make_shared<Finger>();
    finger->touch = {id, at, at, at};
    fingers()[id] = finger;
    lastPlace = at;
    if (isResting(at)) {
        for (Rest& rest : rests)
            if (rest.beginsAnew && rest.covers(at)) rest.since = now();
        finger->isHeld = finger->isLost = true;
        return;
    }
    offer(finger);
}

void touches::moved(int id, Point at) {
    auto found = fingers().find(id);
    if (found == fingers().end() || found->second->touch.current == at) return;
    auto finger = found->second;
    if (finger->isHeld) {
        // Who drags presses nothing: a list scrolls at once.
        if (at.distance(finger->touch.start) < besideTap) return;
        finger->isHeld = false;
        offer(finger);
    }
    finger->touch.previous = finger->touch.current;
    finger->touch.current = at;
    tell(finger, &TouchDelegate::onTouchMoved);
}

void touches::ended(int id, Point at) {
    auto finger = take(id);
    if (!finger) return;
    finger->touch.previous = finger->touch.current;
    finger->touch.current = at;
    lastPlace = at;
    const bool isLost = finger->isLost && at.distance(finger->touch.start) < besideTap;
    tell(finger, isLost ? &TouchDelegate::onTouchCancelled : &TouchDelegate::onTouchEnded);
}

void touches::cancelled(int id) {
    if (auto finger = take(id)) tell(finger, &TouchDelegate::onTouchCancelled);
}

void touches::cancelAll() {
    while (!fingers().empty()) cancelled(fingers().begin()->first);
}

bool touches::areUnderWay() {
    return !fingers().empty();
}

bool touches::areBeingTold() {
    return callsUnderWay > 0;
}

// --- Rest

static void beginRest(const Rest& rest) {
    std::erase_if(rests, [](const Rest& former) { return former.isOver(); });
    rests.push_back(rest);
}

void touches::restUnderFinger() {
    // What comes now is new, also to who has not paused since something else went. What went in this very moment is no
    // other thing: a press that ends a series also closes its window.
    std::erase_if(rests, [](const Rest& rest) { return rest.seconds == longPause && rest.since < now(); });
    if (lastPlace) beginRest({.place = *lastPlace, .since = now(), .beginsAnew = true});
}

void touches::restUnderFingerIn(const Rect& box) {
    if (lastPlace && box.contains(*lastPlace)) restUnderFinger();
}

void touches::restAfterAnswer() {
    if (lastPlace) beginRest({.place = *lastPlace, .since = now()});
}

void touches::restUntilPause() {
    if (lastPlace) beginRest({.place = *lastPlace, .since = now(), .seconds = longPause, .beginsAnew = true});
}

void touches::restIn(const Rect& box) {
    beginRest({.place = {}, .since = now(), .box = box});
}

bool touches::isResting(Point at) {
    return std::ranges::any_of(rests, [at](const Rest& rest) { return rest.covers(at); });
}

std::optional<Point> touches::getLastPlace() {
    return lastPlace;
}

void touches::losePressAt(Point place) {
    for (auto& [id, finger] : fingers())
        if (finger->touch.start.distance(place) < besideTap) finger->isLost = true;
}
