#include "base/Ref.h"

#include <vector>

#include "base/Census.h"

namespace {
Ref::DeathWatcher deathWatcher = nullptr;

// Never destroyed: objects with static lifetime may release others at exit.
std::vector<Ref*>& pool() {
    static auto* objects = new std::vector<Ref*>;
    return *objects;
}
}  // namespace

Ref::Ref() {
    ++census::objects;
}
Ref::Ref(const Ref&) : Ref() {}

Ref::~Ref() {
    --census::objects;
    if (cell_) cell_->alive = false;
    WeakCell::letGo(cell_);
    if (seenByScripts_ && deathWatcher) deathWatcher(this);
}

void Ref::release() {
    if (--count_ != 0) return;
    // Whoever is called from a destructor must not hold the dying object, nor let go of it a second time.
    if (cell_) cell_->alive = false;
    delete this;
}

void Ref::autorelease() {
    releasePool::add(this);
}

void Ref::setDeathWatcher(DeathWatcher watcher) {
    deathWatcher = watcher;
}

Ref::WeakCell* Ref::weakCell() {
    if (!cell_) cell_ = new WeakCell{.alive = count_ != 0};
    return cell_;
}

void Ref::WeakCell::letGo(WeakCell* cell) {
    if (cell && --cell->holders == 0) delete cell;
}

void releasePool::add(Ref* object) {
    pool().push_back(object);
}

void releasePool::drain() {
    // A destructor may release further objects into the pool.
    while (!pool().empty()) {
        std::vector<Ref*> batch;
        batch.swap(pool());
        for (Ref* object : batch) object->release();
    }
}
