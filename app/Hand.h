#pragma once
#include <string>

#include "base/Geometry.h"

class Node;

// A player's hand and eye, for tours and tests. Each call lets the frames pass that the gesture takes.
namespace hand {
void wait(int count);
void tap(Point at);
void drag(Point from, Point to);

// The topmost node in sight that shows a text: exactly this one, else one that contains it. Null when there is none.
Node* find(const std::string& text);
// Where to press it.
Point middleOf(const Node* node);
// False when nothing in sight shows the text.
bool tap(const std::string& text);
}  // namespace hand
