#pragma once
#include <string>
#include <vector>

#include "base/Geometry.h"

class Node;

// What a program can tell of the picture from the nodes alone. Nothing here outlasts the next frame or touch.
namespace sight {
struct Seen {
    Node* node;
    Rect clip;     // what its clipping ancestors leave of the stage's plane
    bool inFront;  // part of the topmost dialog; true for all while there is none

    // Neither clipped away nor outside the window.
    bool shows(Point place) const;
};

// In drawing order, without what is hidden, faded out or scaled to nothing.
std::vector<Seen> all();
// Also a battle's result, a strip of the home map or the text input; not the tutorial's overlay. Null without one.
Node* topDialog();

// Whether a text or a picture's name on the node or inside it has one of these in it; spaces do not count.
bool showsOneOf(const Node* node, const std::vector<std::string>& words);
// Whether a button looks like the one that closes its dialog or leaves its scene.
bool promisesToClose(const Node* button);

// The nearest of that class among the node and its ancestors.
template <class T, class N>
T* enclosing(N* node) {
    for (; node; node = node->getParent())
        if (auto* found = dynamic_cast<T*>(node)) return found;
    return nullptr;
}
}  // namespace sight
