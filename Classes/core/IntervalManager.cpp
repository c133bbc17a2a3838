/*
 * Calls every living handler in the order of its key, which grows with each construction. Nothing
 * here locks, so handlers must come, go and be fired on one thread.
 */
#include "core/IntervalManager.h"

#include "base/RefPtr.h"

static int lastKey = 0;

IntervalHandler::IntervalHandler() : key_(++lastKey) {
    IntervalManager::sharedIntervalManager()->add(key_, this, &IntervalHandler::update);
}

IntervalHandler::~IntervalHandler() {
    IntervalManager::sharedIntervalManager()->remove(key_);
}

IntervalManager* IntervalManager::sharedIntervalManager() {
    static auto* manager = new IntervalManager;
    return manager;
}

void IntervalManager::add(int key, IntervalHandler* target, Selector selector) {
    entries_[key] = {target, selector};
}

void IntervalManager::fire(float dt) {
    // Looks up the next key after each call, since handlers come and go meanwhile.
    for (auto entry = entries_.begin(); entry != entries_.end();) {
        const int key = entry->first;
        const auto [target, selector] = entry->second;
        // Keeps the handler alive while its own update releases it.
        RefPtr<IntervalHandler> hold(target);
        (target->*selector)(dt);
        // Letting go may destroy the handler and erase its entry, so this precedes the lookup by
        // key.
        hold = nullptr;
        entry = entries_.upper_bound(key);
    }
}
