/*
 * Keeps the subscriptions of native handlers and delivers each event to them, then to the scripts.
 * A handler gets a rising key when constructed, and the maps sorted by it give the order of
 * delivery. Firing walks a copy of the list, so handlers may subscribe, unsubscribe or be
 * destroyed during an event.
 */
#include "core/EventManager.h"

#include <vector>

#include "base/Census.h"
#include "base/RefPtr.h"
#include "core/LuaMsgMgr.h"
#include "core/Pair.h"

static int lastKey = 0;

EventHandler::EventHandler() : key_(++lastKey) {
    ++census::subscribers;
}
EventHandler::~EventHandler() {
    --census::subscribers;
    // From here on, a running fire finds this handler's key gone and skips it.
    unregisterAllEvents();
}

void EventHandler::registerEvent(EventType type) {
    EventManager::sharedEventManager()->add(type, this, key_);
}
void EventHandler::unregisterEvent(EventType type) {
    EventManager::sharedEventManager()->remove(type, key_);
}
void EventHandler::unregisterAllEvents() {
    EventManager::sharedEventManager()->removeAll(key_);
}

EventManager* EventManager::sharedEventManager() {
    static auto* manager = new EventManager;
    return manager;
}

void EventManager::add(EventType type, EventHandler* handler, int key) {
    // A second subscription to the same type changes nothing, so one removal ends it.
    handlers_[type].emplace(key, handler);
}

void EventManager::remove(EventType type, int key) {
    auto found = handlers_.find(type);
    if (found != handlers_.end()) found->second.erase(key);
}

void EventManager::removeAll(int key) {
    for (auto& [type, handlers] : handlers_) handlers.erase(key);
}

// Compares the pointer without following it, since the handler may have been destroyed earlier in
// the same event.
bool EventManager::isSubscribed(EventType type, int key, const EventHandler* handler) const {
    auto found = handlers_.find(type);
    if (found == handlers_.end()) return false;
    auto entry = found->second.find(key);
    return entry != found->second.end() && entry->second == handler;
}

void EventManager::fire(EventType type, Pair& payload) {
    auto found = handlers_.find(type);
    if (found != handlers_.end()) {
        const std::vector<std::pair<int, EventHandler*>> snapshot(found->second.begin(), found->second.end());
        for (auto [key, handler] : snapshot) {
            if (!isSubscribed(type, key, handler)) continue;
            // Screens rebuild or remove themselves in here, and their code runs on.
            Ref* object = dynamic_cast<Ref*>(handler);
            // One whose destructor has begun.
            if (object && object->getRefCount() == 0) continue;
            // Keeps a screen alive until its handler returns. A handler that is no Ref gets no
            // such hold.
            RefPtr<Ref> hold(object);
            handler->onEventFired(type, &payload);
        }
    }
    LuaMsgMgr::sharedLuaMsgMgr()->dispatch_event(type, &payload);
}

void EventManager::fire(EventType type) {
    Pair empty;
    fire(type, empty);
}
