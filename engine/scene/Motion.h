#pragma once
#include <functional>
#include <vector>

#include "base/Geometry.h"
#include "base/Handler.h"

class Node;
class SpriteFrame;

// A change of a node over time, started with Node::runMotion. It takes its first step on a later frame, never inside
// the call that starts it. A motion is run by one node at a time. Members of groups may be null.
class Motion : public Ref {
public:
    explicit Motion(float duration = 0) : duration_(duration) {}

    virtual void start(Node* node);
    // Moves on by dt and calls update with the share of the duration that has passed.
    virtual void step(float dt);
    virtual void update(float /*share*/) {}
    virtual void stop();
    virtual bool isDone() const { return started_ && elapsed_ >= duration_; }

    float getDuration() const { return duration_; }
    void setTag(int tag) { tag_ = tag; }
    int getTag() const { return tag_; }

protected:
    Node* node() const { return node_; }
    // Time passed beyond the end, which a group hands to the next member.
    float surplus() const { return elapsed_ - duration_; }

    float duration_;
    float elapsed_ = 0;
    bool started_ = false;

private:
    WeakPtr<Node> node_;
    int tag_ = -1;
};

// All running motions, ticked by the frame loop's scheduler.
namespace motions {
void run(Node* node, Motion* motion);
void stop(Node* node, Motion* motion);
void stopByTag(Node* node, int tag);
void stopAll(Node* node);
bool any(const Node* node);
void pause(Node* node);
void resume(Node* node);
void update(float dt);
}  // namespace motions
