#include "core/Answers.h"

#include <algorithm>
#include <optional>
#include <vector>

#include "core/CommonUI.h"
#include "core/EventManager.h"
#include "core/IntervalManager.h"
#include "core/Pair.h"
#include "core/SendRequest.h"
#include "input/Touches.h"
#include "scene/Node.h"

namespace {
// A refusal may come as nothing at all. After such a silence the server is asked for its clock: nothing else will come
// once it has told that.
constexpr double silence = 2;
// Who waits for the clock longer than this is shown that nothing comes.
constexpr double soon = 1.5;
// When even the clock has not come by then, the line is dead.
constexpr double patience = 15;
constexpr int lineIsDead = 3;  // what the connection's event tells then

constexpr int serverClock = 17;
constexpr EventType clockTold = EventType_GetSvrTime;

struct Wait {
    EventType answer;
    answers::Thing thing;
    double since;
    Handler<> whenLost;
    Ref* screen;
    std::optional<Point> place{};  // of the press that has asked for it
};

// Constructed before any screen, it hears each answer first: who goes on in his own handler finds the wait over.
class Waits : public EventHandler, public IntervalHandler {
public:
    void add(EventType answer, answers::Thing thing) {
        std::erase_if(queue_, [&](const Wait& wait) { return wait.answer == answer && wait.thing == thing; });
        askForClock();
        push(answer, thing);
    }

    void whenLost(Ref* screen, std::function<void()> goOn, answers::Thing thing) {
        std::erase_if(queue_, [&](const Wait& wait) { return wait.screen == screen && wait.thing == thing; });
        queue_.push_back({{}, thing, now_, {screen, std::move(goOn)}, screen});
    }

    bool has(EventType answer, answers::Thing thing) const {
        return std::ranges::any_of(queue_,
                                   [&](const Wait& wait) { return wait.answer == answer && wait.thing == thing; });
    }

    void update(float dt) override {
        // The first frame after a sleep may count all of it, while the answers still lie at the door.
        now_ += std::min(dt, 1.0f);
        const auto clock = firstClock();
        if (clock != queue_.end() && now_ - clock->since >= patience) return onDeadLine();
        showSilence(clock != queue_.end() && now_ - clock->since >= soon);
        const auto behindLastClock = std::find_if(queue_.rbegin(), queue_.rend(), isClock).base();
        if (behindLastClock != queue_.end() && isSilent(*behindLastClock)) askForClock();
        if (unguarded_ && now_ - unguarded_->first >= silence && firstClock() == queue_.end()) {
            // What was asked for since then needs a clock of its own.
            const bool isOnlyOne = unguarded_->last == unguarded_->first;
            unguarded_ = isOnlyOne ? std::nullopt : std::optional<Unguarded>({unguarded_->last, unguarded_->last});
            askForClock();
        }
    }

    void onEventFired(EventType event, IPair*) override {
        if (event == ignored_) return;
        if (event == clockTold) return onClock();
        const auto clock = firstClock();
        const auto answered =
            std::find_if(queue_.begin(), clock, [&](const Wait& wait) { return wait.answer == event; });
        if (answered == clock) return;
        rest(*answered);
        queue_.erase(answered);
    }

    void noteUnguarded() { unguarded_ = {unguarded_ ? unguarded_->first : now_, now_}; }

    void hear() {
        if (std::ranges::all_of(queue_, isClock))
            for (Wait& clock : queue_) clock.since = now_;
    }

    void end(EventType answer) {
        for (const Wait& wait : queue_)
            if (wait.answer == answer) rest(wait);
        std::erase_if(queue_, [&](const Wait& wait) { return wait.answer == answer; });
    }

    void setIgnored(EventType event) { ignored_ = event; }
    void endAll() {
        queue_.clear();
        unguarded_.reset();
    }

private:
    static bool isClock(const Wait& wait) { return wait.answer == clockTold; }
    std::vector<Wait>::iterator firstClock() { return std::ranges::find_if(queue_, isClock); }
    bool isSilent(const Wait& wait) const { return now_ - wait.since >= silence; }

    // A second press may have begun before the answer, and end after it.
    static void rest(const Wait& answered) {
        touches::restAfterAnswer();
        if (answered.place) touches::losePressAt(*answered.place);
    }

    void push(EventType answer, answers::Thing thing) {
        registerEvent(answer);
        queue_.push_back({answer, thing, now_, {}, nullptr, touches::getLastPlace()});
    }

    void showSilence(bool isSilent) {
        if (isSilent && !sign_) sign_ = CommonUI::sharedCommonUI()->showSilentLine();
        if (!isSilent && sign_) sign_->removeFromParent();
    }

    void askForClock() {
        push(clockTold, 0);
        sendRequest(unawaited(serverClock), u8(1));
    }

    // What went out before it and has been silent for long is lost. Answers that another server gives may come later.
    void onClock() {
        const auto clock = firstClock();
        if (clock == queue_.end()) return;
        const auto silent =
            std::stable_partition(queue_.begin(), clock, [this](auto& wait) { return !isSilent(wait); });
        const std::vector<Wait> lost(silent, clock);
        queue_.erase(silent, clock + 1);
        for (const Wait& wait : lost) wait.whenLost();
    }

    void onDeadLine() {
        endAll();
        Pair payload;
        payload.set("result", lineIsDead);
        EventManager::sharedEventManager()->fire(EventType_Connect, payload);
    }

    std::vector<Wait> queue_;  // in the order in which the requests went out
    double now_ = 0;
    struct Unguarded {
        double first, last;
    };
    std::optional<Unguarded> unguarded_;  // since the clock was last asked for behind them
    EventType ignored_{};
    WeakPtr<Node> sign_;
};
Waits& waits = *new Waits;
}  // namespace

void answers::await(EventType answer, Thing thing) {
    waits.add(answer, thing);
}

bool answers::isAwaited(EventType answer, Thing thing) {
    return waits.has(answer, thing);
}

void answers::whenLost(Ref* screen, std::function<void()> goOn, Thing thing) {
    waits.whenLost(screen, std::move(goOn), thing);
}

void answers::end(EventType answer) {
    waits.end(answer);
}

void answers::noteUnguarded() {
    waits.noteUnguarded();
}

void answers::hear() {
    waits.hear();
}

void answers::fireBeside(EventType answer, Pair& payload) {
    waits.setIgnored(answer);
    EventManager::sharedEventManager()->fire(answer, payload);
    waits.setIgnored({});
}

void answers::endAll() {
    waits.endAll();
}
