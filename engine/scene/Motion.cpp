/*
 * Runs motions on nodes, with a Track for each node and a Running for each motion. motions::run()
 * only enters them; the scheduler calls motions::update(), which steps what is due and then sweeps
 * out what has ended. Motions may start, stop or pause others, or themselves, while they are being
 * stepped. Therefore ending just sets a mark, and the registry notes which entry is being stepped,
 * for goesOn() to look at.
 */
#include "scene/Motion.h"

#include <algorithm>
#include <limits>
#include <stdexcept>
#include <unordered_map>
#include <vector>

#include "scene/Node.h"
#include "time/FrameLoop.h"
#include "time/Scheduler.h"

namespace {
struct Running : Ref {
    RefPtr<Motion> motion;
    unsigned addedIn = 0;  // frame
    bool begun = false;
    bool ended = false;
};

// What runs on one node.
struct Track : Ref {
    // Kept beside the weak pointer, because the map entry must still be found when the node is
    // gone.
    const Node* key = nullptr;
    WeakPtr<Node> node;
    std::vector<RefPtr<Running>> motions;
    bool paused = false;
};

// Entries are only marked when they end, and taken out after the walk over them.
struct Registry {
    std::vector<RefPtr<Track>> tracks;
    // Does not own the tracks; update() takes a track out of both containers together.
    std::unordered_map<const Node*, Track*> byNode;
    Track* steppedTrack = nullptr;
    Running* stepped = nullptr;
    int membersBegun = 0;  // by the groups of the running step
    Ref clock;

    Registry() {
        FrameLoop::get().getScheduler()->schedule(&clock, "motions", {.priority = std::numeric_limits<int>::min()},
                                                  motions::update);
    }
};

Registry& registry() {
    static auto* one = new Registry;
    return *one;
}

// A dead node's address may have gone to another one.
Track* find(const Node* node) {
    auto found = registry().byNode.find(node);
    return found != registry().byNode.end() && found->second->node ? found->second : nullptr;
}

// Marks the entries without calling the motion's stop(), which step() does for those that finish
// by themselves.
template <class Condition>
void end(const Node* node, Condition condition) {
    Track* track = find(node);
    if (!track) return;
    for (const auto& entry : track->motions)
        if (condition(entry->motion.get())) entry->ended = true;
}

void step(Track& track, Running& entry, float dt) {
    // Keeps the node alive should the motion let go of it during the step.
    RefPtr<Node> node(track.node.get());
    registry().steppedTrack = &track;
    registry().stepped = &entry;
    registry().membersBegun = 0;
    if (!entry.begun) entry.motion->start(node);
    entry.begun = true;
    entry.motion->step(dt);
    // The motion may have been stopped from within its own step; then it is not stopped a second
    // time.
    if (!entry.ended && entry.motion->isDone()) {
        entry.ended = true;
        entry.motion->stop();
    }
    registry().steppedTrack = nullptr;
    registry().stepped = nullptr;
}
}  // namespace

Motion::Motion(float duration) : duration_(std::max(0.0f, duration)) {}

void Motion::start(Node* node) {
    node_ = node;
    elapsed_ = 0;
    started_ = true;
}

void Motion::step(float dt) {
    elapsed_ += dt;
    // With duration 2, an elapsed time of 0.5 gives 0.25, and overshooting gives exactly 1. A
    // duration of 0 goes straight to 1 without dividing.
    update(elapsed_ < duration_ ? elapsed_ / duration_ : 1);
}

// False once the motion being stepped has been ended or its node paused; outside a step it is
// true.
bool Motion::goesOn() {
    const Registry& all = registry();
    return !all.stepped || (!all.stepped->ended && !all.steppedTrack->paused);
}

bool Motion::mayBeginMember() {
    constexpr int mostInAFrame = 1000;
    // step() sets the count back for each entry, so the 1001st member within one step is refused.
    return ++registry().membersBegun <= mostInAFrame;
}

void Motion::holdMember(const Motion& member) {
    constexpr int deepest = 100;
    // The deepest member counts: one of level 3 lifts its holder to at least 4.
    levels_ = std::max(levels_, member.levels_ + 1);
    if (levels_ > deepest) throw std::length_error("too many motions lie within each other");
}

void motions::run(Node* node, Motion* motion) {
    if (!motion) return;
    // Running the same motion again ends its old entry, and the new one starts from the beginning.
    stop(node, motion);
    Track* track = find(node);
    if (!track) {
        auto fresh = RefPtr<Track>::adopt(new Track);
        fresh->key = node;
        fresh->node = node;
        // Off the stage the motions wait for resume().
        fresh->paused = !node->isOnStage();
        registry().tracks.push_back(fresh);
        track = registry().byNode[node] = fresh;
    }
    auto entry = RefPtr<Running>::adopt(new Running);
    entry->motion = motion;
    // update() passes over entries of the current frame, so a motion added during a step begins in
    // the next one.
    entry->addedIn = FrameLoop::get().getFrameCount();
    track->motions.push_back(entry);
}

void motions::stop(Node* node, Motion* motion) {
    end(node, [motion](const Motion* other) { return other == motion; });
}

void motions::stopAll(Node* node) {
    end(node, [](const Motion*) { return true; });
}

bool motions::any(const Node* node) {
    const Track* track = find(node);
    return track &&
           std::any_of(track->motions.begin(), track->motions.end(), [](const auto& entry) { return !entry->ended; });
}

void motions::pause(Node* node) {
    if (Track* track = find(node)) track->paused = true;
}

void motions::resume(Node* node) {
    Track* track = find(node);
    if (!track || !track->paused) return;
    track->paused = false;
    // Motions that have not begun wait one more frame, as if just added; the others go on where
    // they were.
    for (const auto& entry : track->motions)
        if (!entry->begun) entry->addedIn = FrameLoop::get().getFrameCount();
}

void motions::update(float dt) {
    auto& tracks = registry().tracks;
    unsigned frame = FrameLoop::get().getFrameCount();
    // By index, since steps add tracks and motions.
    for (size_t i = 0; i < tracks.size(); ++i) {
        // Held by a pointer of its own, since a step may add tracks and move the vector's
        // contents.
        RefPtr<Track> track = tracks[i];
        // Asked again before each entry, because the step before may have paused the track or
        // destroyed the node.
        for (size_t k = 0; k < track->motions.size() && track->node && !track->paused; ++k) {
            RefPtr<Running> entry = track->motions[k];
            if (!entry->ended && entry->addedIn != frame) step(*track, *entry, dt);
        }
        std::erase_if(track->motions, [](const auto& entry) { return entry->ended; });
    }
    std::erase_if(tracks, [](const RefPtr<Track>& track) {
        if (track->node && !track->motions.empty()) return false;
        auto known = registry().byNode.find(track->key);
        // A new node at the same address may have its own track by now, and that entry must stay.
        if (known != registry().byNode.end() && known->second == track.get()) registry().byNode.erase(known);
        return true;
    });
}
