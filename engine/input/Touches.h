#pragma once
#include "input/TouchDelegate.h"

class Node;

// Offers each touch to the registered delegates: the lower priority number first, at equal priority the node that is
// drawn on top. Delegates that are no nodes come before the nodes of the same priority, the newest first. Whoever
// claims a touch and swallows it ends the offer.
namespace touches {

// Registering again changes priority and swallowing.
void add(TouchDelegate* delegate, int priority, bool swallows);
void remove(TouchDelegate* delegate);
// Is asked at each touch with which priority a node takes part this time.
using PriorityRule = int (*)(const Node* node, int registered);
void setPriorityRule(PriorityRule rule);

// Watchers get every finger's touch that nobody swallowed, and claim nothing.
void addWatcher(TouchDelegate* delegate);
void removeWatcher(TouchDelegate* delegate);

// From the window, in points of the stage. Only one finger at a time reaches the delegates.
void began(int finger, Point at);
void moved(int finger, Point at);
void ended(int finger, Point at);
void cancelled(int finger);
void cancelAll();

// Whether a finger rests on the screen. What is built anew beneath it loses its press.
bool areUnderWay();

// For what comes or goes under the finger, such as a window: who taps on has meant what was there before. Nothing is
// pressed where the last tap was, for 0.3 seconds.
void restUnderFinger();
bool isResting(Point at);

}  // namespace touches
