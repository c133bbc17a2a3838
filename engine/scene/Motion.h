#pragma once
#include "base/RefPtr.h"

class Node;

// A change of a node over time, started with Node::runMotion. It takes its first step on a later frame, never inside
// the call that starts it. A motion is run by one node at a time. A motion of one's own derives from this, gives its
// seconds to the constructor and overrides update(), and start() and stop() where it needs them:
//   start(node)    before the first step; calls Motion::start first
//   update(share)  on every frame, with the share of the duration that has passed, 1 at the end (eases go beyond)
//   stop()         after the last step, not when the motion is taken off its node
class Motion : public Ref {
public:
    explicit Motion(float duration = 0);

    virtual void start(Node* node);
    virtual void update(float /*share*/) {}
    virtual void stop() {}

    // Moves on by dt. Only groups override it.
    virtual void step(float dt);
    virtual bool isDone() const { return started_ && elapsed_ >= duration_; }
    // Time passed beyond the end, which a group hands to the next member.
    float getSurplus() const { return elapsed_ > duration_ ? elapsed_ - duration_ : 0; }

    float getDuration() const { return duration_; }
    void setTag(int tag) { tag_ = tag; }
    int getTag() const { return tag_; }

protected:
    // For groups, which call their members: it throws at a nesting that would exhaust the stack.
    void holdMember(const Motion& member);
    Node* node() const { return node_; }
    // False when the running step has stopped this motion or taken its node off the stage.
    static bool goesOn();
    // For groups, before each further member: false after very many, when the rest waits for the next frame.
    static bool mayBeginMember();

    float duration_;
    float elapsed_ = 0;
    bool started_ = false;

private:
    WeakPtr<Node> node_;
    int tag_ = -1;
    int levels_ = 0;  // of members within members
};

// All running motions, ticked by the frame loop's scheduler.
namespace motions {
void run(Node* node, Motion* motion);
void stop(Node* node, Motion* motion);
void stopAll(Node* node);
bool any(const Node* node);
void pause(Node* node);
void resume(Node* node);
void update(float dt);
}  // namespace motions
