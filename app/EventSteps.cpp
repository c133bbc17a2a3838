#include <cstdlib>
#include <map>

#include "app/Tour.h"
#include "core/EventManager.h"
#include "time/FrameLoop.h"

namespace {

// Remembers in which frame each kind of event came last. An answer may arrive before the tour comes to wait for it.
struct Listener : EventHandler {
    Listener() {
#define EVENT(number, name, scripted) registerEvent(EventType_##name);
        EVENT_TYPES(EVENT)
#undef EVENT
    }
    void onEventFired(EventType type, IPair*) override {
        heard[type] = FrameLoop::get().getFrameCount();
    }

    std::map<EventType, unsigned> heard;
};
Listener& listener = *new Listener;

// One event satisfies one step, and only when it came after the last step that did something.
void waitEvent(const std::string& rest) {
    const auto words = tour::words(rest);
    if (words.empty()) throw StepFailed("it takes the number or name of an event");
    const int number = std::atoi(words[0].c_str());
    const EventType type = number ? EventType(number) : eventByName(words[0].c_str());
    if (!type) throw StepFailed("no such event");
    listener.registerEvent(type);  // a number may stand for an event without a name
    tour::waitUntil(
        [type] {
            auto found = listener.heard.find(type);
            return found != listener.heard.end() && found->second >= tour::lastAction();
        },
        words.size() > 1 ? std::strtof(words[1].c_str(), nullptr) : 10, eventName(type));
    listener.heard.erase(type);
}

const TourStep steps[] = {
    {"wait event", waitEvent},
    // The last answer of those that the home scene asks for as it opens.
    {"enter game", [](const std::string&) { waitEvent("RetreatOP 30"); }},
};

}  // namespace
