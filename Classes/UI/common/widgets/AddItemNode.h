#pragma once
#include "core/EventManager.h"
#include "scene/Node.h"

// Lets the icon of every item the player gains fly to the bag's button.
class AddItemNode : public Node, public EventHandler {
public:
    // Null while the bag's button has no place yet.
    static AddItemNode* create(Node* parent);

    void addItem(int itemId);
    void runEffect();
    void update(float dt) override;
    // Also tells who asks (EventType_QueryUIObject) that there is one already.
    void onEventFired(EventType type, IPair* payload) override;

private:
    int count_ = 0;  // this and the clock since the scene has opened
    float clock_ = 0;
    float quietTime_ = 10;  // since the last item; the first one, like any after a pause, begins with a burst
};
