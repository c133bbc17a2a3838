#pragma once
#include <optional>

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
// Whether a delegate is just being told of one: what changes now, the player has changed himself.
bool areBeingTold();

// For what comes, goes away or changes its meaning under the finger: a tap that follows at once was meant for what was
// there before, or would turn a switch back. For 0.3 seconds nothing is pressed where the last tap was, however long
// ago that is, and who taps on meanwhile begins them anew; everything else on the screen works at once, and so does a
// drag that begins there.
void restUnderFinger();
// The same for what has covered that box, if the last tap was there.
void restUnderFingerIn(const Rect& box);
// For the answer to a press: a series goes on there after 0.3 seconds, also when the thumb never pauses.
void restAfterAnswer();
// For what a series of quick taps meets when it is over, such as the map beneath a talk or the price after the last
// free try: who goes on a little too long has not looked yet. He has to pause for half a
// second there: each tap that comes too early begins that anew.
void restUntilPause();
// For what has changed in that box while somebody aims at it, wherever the last tap was.
void restIn(const Rect& box);
bool isResting(Point at);

// For who changes later what a tap has found: its place, if there was one.
std::optional<Point> getLastPlace();
// Who presses there just now has not seen the change. Nothing happens when he lets go, unless he drags.
void losePressAt(Point place);

}  // namespace touches
