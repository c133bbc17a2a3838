#include "core/Answers.h"

#include <algorithm>
#include <cmath>
#include <map>

#include "core/EventManager.h"
#include "core/IntervalManager.h"
#include "core/SendRequest.h"
#include "input/Touches.h"
#include "time/FrameLoop.h"
#include "time/WallClock.h"

namespace {
constexpr double pauseAfterTaps = 0.3;
// A refusal may come as nothing at all. After such a silence the server is asked for its clock: since it answers one
// request after the other, nothing else will come once it has told that.
constexpr double silence = 2;
constexpr int serverClock = 17;

// The device's clock may be set back meanwhile.
bool isWithin(double seconds, double since) {
    const double passed = wallClock::now() - since;
    return passed >= 0 && passed < seconds;
}

struct Wait {
    bool isOut() const { return out && isWithin(answers::longestWait, asked); }

    int out = 0;               // requests without an answer
    bool moves = false;        // a list, which moves up with each answer
    double asked = 0;          // when the last request went out
    bool clockAsked = false;   // since then
    unsigned touches = 0;      // those that had begun when the first one did, or at the last answer
    double pause = -INFINITY;  // since when the player has to look first
    unsigned frame = ~0u;      // of the last answer

    int repeatables = 0;  // those without an answer
    int before = 0;       // of these, how many went out before the request, and are answered first
    double repeated = 0;  // when the last one went out
};

// Constructed before any screen, it hears each answer first: who goes on in his own handler finds the wait over.
class Waits : public EventHandler, public IntervalHandler {
public:
    void add(EventType answer, bool moves) {
        registerEvent(answer);
        Wait& wait = waits_[answer];
        if (!wait.isOut()) wait.out = 0;
        if (!wait.out) wait.touches = touches::count();
        ++wait.out;
        if (!isWithin(answers::longestWait, wait.repeated)) wait.repeatables = 0;
        wait.before = wait.repeatables;
        wait.moves = moves;
        wait.asked = wallClock::now();
        wait.clockAsked = false;
        wait.frame = ~0u;
    }

    void addRepeatable(EventType answer) {
        registerEvent(answer);
        Wait& wait = waits_[answer];
        if (!isWithin(answers::longestWait, wait.repeated)) wait.repeatables = wait.before = 0;
        ++wait.repeatables;
        wait.repeated = wallClock::now();
    }

    bool isOut(EventType answer) const {
        const auto found = waits_.find(answer);
        return found != waits_.end() && !found->second.moves && found->second.isOut();
    }

    bool holdBack(EventType answer) const {
        const auto found = waits_.find(answer);
        return isOut(answer) || (found != waits_.end() && isWithin(pauseAfterTaps, found->second.pause));
    }

    void update(float) override {
        bool asksClock = false;
        for (auto& [answer, wait] : waits_)
            if (wait.isOut() && !wait.moves && !wait.clockAsked && !isWithin(silence, wait.asked))
                asksClock = wait.clockAsked = true;
        if (!asksClock) return;
        registerEvent(EventType_GetSvrTime);
        sendRequest(unawaited(serverClock), u8(1));
    }

    void onEventFired(EventType answer, IPair*) override {
        if (answer == EventType_GetSvrTime)
            std::erase_if(waits_, [](const auto& wait) { return wait.second.out && wait.second.clockAsked; });
        const auto found = waits_.find(answer);
        if (found == waits_.end() || answer == ignored_) return;
        Wait& wait = found->second;
        const bool isOut = wait.isOut();
        if (wait.repeatables && (!isOut || wait.before)) {
            --wait.repeatables;
            wait.before = std::max(0, wait.before - 1);
            return;
        }
        if (!isOut) return;
        // One answer may fire its event twice.
        const unsigned frame = FrameLoop::get().getFrameCount();
        if (wait.moves && wait.frame == frame) return;
        wait.frame = frame;
        wait.out = wait.moves ? wait.out - 1 : 0;
        if (wait.touches != touches::count()) wait.pause = wallClock::now();
        wait.touches = touches::count();
    }

    void setIgnored(EventType event) { ignored_ = event; }
    void end(EventType answer) { waits_.erase(answer); }
    void endAll() { waits_.clear(); }

private:
    std::map<EventType, Wait> waits_;
    EventType ignored_{};
};
Waits& waits = *new Waits;
}  // namespace

void answers::await(EventType answer) {
    waits.add(answer, false);
}

void answers::awaitList(EventType answer) {
    waits.add(answer, true);
}

void answers::awaitRepeatable(EventType answer) {
    waits.addRepeatable(answer);
}

bool answers::isOut(EventType answer) {
    return waits.isOut(answer);
}

bool answers::isAwaited(EventType answer) {
    return waits.holdBack(answer);
}

void answers::arrived(EventType answer) {
    waits.onEventFired(answer, nullptr);
}

void answers::fireBeside(EventType answer, Pair& payload) {
    waits.setIgnored(answer);
    EventManager::sharedEventManager()->fire(answer, payload);
    waits.setIgnored({});
}

void answers::end(EventType answer) {
    waits.end(answer);
}

void answers::endAll() {
    waits.endAll();
}
