/*
 * Delivers touches to controls that may die or change the list during delivery. Each entry gets a
 * fresh id, and forEach() walks a copy of the ids, looking every entry up again before its control
 * is called. began() marks the entries that claimed, moved() follows the marks, and ended() and
 * cancelled() use them up.
 */
#include "UI/common/base/TouchList.h"

#include <algorithm>

#include "base/Log.h"
#include "scene/Node.h"

void TouchList::add(TouchDelegate* control) {
    if (!control) return;
    if (repeats_ != Repeats::SecondEntry && has(control)) {
        if (repeats_ == Repeats::RefuseAndLog) logLine("already exist");
        return;
    }
    // Dead controls leave the list here; until then forEach() passes over them.
    std::erase_if(entries_, [](const Entry& entry) { return !entry.control.get(); });
    entries_.push_back({control, ++lastId_});
}

void TouchList::remove(TouchDelegate* control) {
    // Takes out a second entry of the same control too.
    std::erase_if(entries_, [control](const Entry& entry) { return entry.control.get() == control; });
}

void TouchList::clear() {
    entries_.clear();
}

bool TouchList::has(const TouchDelegate* control) const {
    // A dead entry's control reads as null, so a null argument would match it without the first
    // check.
    return control && std::any_of(entries_.begin(), entries_.end(),
                                  [control](const Entry& entry) { return entry.control.get() == control; });
}

TouchList::Entry* TouchList::find(unsigned id) {
    auto found = std::find_if(entries_.begin(), entries_.end(), [id](const Entry& entry) { return entry.id == id; });
    // Good only until the list changes, since adding may move the entries.
    return found != entries_.end() ? &*found : nullptr;
}

// Whoever is called may change the list, so the walk goes by ids. A control that has left the stage is asked no more.
template <class F>
void TouchList::forEach(F deliver) {
    std::vector<unsigned> ids;
    for (const Entry& entry : entries_) ids.push_back(entry.id);
    for (unsigned id : ids) {
        Entry* entry = find(id);
        // This reference keeps the control alive while it is being called.
        RefPtr<TouchDelegate> control = entry ? entry->control.get() : nullptr;
        if (!control) continue;
        auto* node = dynamic_cast<Node*>(control.get());
        if (!node || node->isOnStage()) deliver(*control, *entry);
    }
}

bool TouchList::began(Touch& touch) {
    for (Entry& entry : entries_) entry.claimed = false;
    bool any = false;
    forEach([&](TouchDelegate& control, Entry& entry) {
        // Copied because the entry may be moved or gone after the call, which is why the result
        // goes through a new lookup.
        unsigned id = entry.id;
        bool claimed = control.onTouchBegan(touch);
        any |= claimed;
        if (Entry* left = find(id)) left->claimed = claimed;
    });
    return any;
}

void TouchList::moved(Touch& touch) {
    forEach([&](TouchDelegate& control, Entry& entry) {
        if (entry.claimed) control.onTouchMoved(touch);
    });
}

void TouchList::ended(Touch& touch) {
    forEach([&](TouchDelegate& control, Entry& entry) {
        // The mark is cleared before the call, after which the entry may no longer exist.
        if (std::exchange(entry.claimed, false)) control.onTouchEnded(touch);
    });
}

void TouchList::cancelled(Touch& touch) {
    forEach([&](TouchDelegate& control, Entry& entry) {
        if (std::exchange(entry.claimed, false)) control.onTouchCancelled(touch);
    });
}
