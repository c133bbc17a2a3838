#pragma once
#include <string>

#include "app/Target.h"

// A player's hand and eye, for tours and tests. Each call lets the frames pass that the gesture takes.
namespace hand {
void wait(int count);
// Waits until the place can be pressed, and leaves the finger there.
void press(Point at);
void tap(Point at);
// At once, as an impatient thumb, whatever has come there meanwhile.
void quickTap(Point at);
// Where the last press was.
Point lastPlace();
void drag(Point from, Point to);

// What is in sight and shows a text or picture, as a Target chooses it. Null when there is none.
Node* find(const std::string& text);
using ::middleOf;
// False when nothing in sight shows the text.
bool tap(const std::string& text);
}  // namespace hand
