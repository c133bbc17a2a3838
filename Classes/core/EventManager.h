#pragma once
#include <map>

#include "base/Ref.h"
#include "core/EventType.h"

class IPair;
class Pair;

// The base of every native subscriber. It can be second base of a screen; the subscriptions end with the object.
class EventHandler {
public:
    EventHandler();
    // A copy is a subscriber of its own, without subscriptions.
    EventHandler(const EventHandler&) : EventHandler() {}
    EventHandler& operator=(const EventHandler&) { return *this; }
    virtual ~EventHandler();

    // The payload is valid during the call only.
    virtual void onEventFired(EventType type, IPair* payload) = 0;

    void registerEvent(EventType type);
    void unregisterEvent(EventType type);
    void unregisterAllEvents();

private:
    int key_;
};

// Delivers events to the subscribers in the order in which these were constructed, then to the scripts.
class EventManager : public Ref {
public:
    static EventManager* sharedEventManager();

    void add(EventType type, EventHandler* handler, int key);
    void remove(EventType type, int key);
    void removeAll(int key);
    void clear() { handlers_.clear(); }

    // Returns after all subscribers and scripts have run. Whoever subscribes meanwhile waits for the next event.
    void fire(EventType type, Pair& payload);
    void fire(EventType type);

private:
    bool isSubscribed(EventType type, int key, const EventHandler* handler) const;

    std::map<EventType, std::map<int, EventHandler*>> handlers_;
};
