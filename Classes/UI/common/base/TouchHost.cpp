#include "UI/common/base/TouchHost.h"

#include "core/EventManager.h"
#include "input/Touches.h"

void TouchHost::takeTouches(int priority) {
    priority_ = priority;
    touches::add(this, priority, /*swallows*/ true);
}

bool TouchHost::onTouchBegan(Touch& touch) {
    return touchList_.began(touch);
}

void TouchHost::onExit() {
    Layer::onExit();
    touches::remove(this);
    // An event that comes later in this frame would find the object, but none of its children.
    if (auto* subscriber = dynamic_cast<EventHandler*>(this)) subscriber->unregisterAllEvents();
    // The object still points at its children when a script brings it back.
    formerChildren_.insert(formerChildren_.end(), getChildren().begin(), getChildren().end());
    removeAllChildren();
}
