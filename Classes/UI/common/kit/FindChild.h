#pragma once
#include "scene/Node.h"

// What of that kind the parent holds already, or null. A window that opens on an answer opens once.
template <class T>
T* findChild(Node* parent) {
    for (Node* child : parent->getChildren())
        if (auto* found = dynamic_cast<T*>(child)) return found;
    return nullptr;
}
