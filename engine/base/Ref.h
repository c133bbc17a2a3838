#pragma once
// The base of everything that is shared by counting: nodes, motions, event payloads, services seen by scripts.
// A new object has the count 1. Objects made by a static create() are handed to the release pool, which is drained at
// the end of the frame and never earlier, so code that runs inside an object may let go of it safely.
// Some records derive from Ref and yet live on the stack or as members; a copy has a count of its own.
// Counting belongs to the main thread.
class Ref {
public:
    Ref();
    Ref(const Ref&);
    Ref& operator=(const Ref&) { return *this; }
    virtual ~Ref();

    void retain() { ++count_; }
    void release();
    void autorelease();
    int getRefCount() const { return count_; }

    // Remembers that scripts hold a value for this object, so that its death turns that value invalid.
    void setSeenByScripts() { seenByScripts_ = true; }
    using DeathWatcher = void (*)(Ref*);
    static void setDeathWatcher(DeathWatcher watcher);

    // Shared by an object and all weak pointers to it.
    struct WeakCell {
        int holders = 1;
        bool alive = true;
        static void letGo(WeakCell* cell);
    };
    WeakCell* weakCell();

private:
    int count_ = 1;
    bool seenByScripts_ = false;
    WeakCell* cell_ = nullptr;
};

namespace releasePool {
void add(Ref* object);
// Called by the frame loop after everything else of the frame.
void drain();
}  // namespace releasePool

// The last step of a static create(): template <class T> T* T::create() { return autoreleased(new T); }
template <class T>
T* autoreleased(T* object) {
    if (object) object->autorelease();
    return object;
}
