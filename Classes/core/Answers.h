#pragma once
#include "core/EventType.h"

class Pair;

// Which answers of the server are still on their way. On a phone a second passes there, and the player goes on tapping:
// what he presses meanwhile must not be paid twice, nor hit what the answer has put under his finger. A request says so
// where it is sent, see answeredBy() and listedBy() in core/SendRequest.h. On a quick line nothing is held back.
namespace answers {

// An answer may get lost.
constexpr float longestWait = 15;

// From now on, until the event comes.
void await(EventType answer);
// For one thing of a list that moves up with the answer. Holds back nothing before it: the next thing is meant too.
void awaitList(EventType answer);
// For a request that holds back nothing but has the same event, such as a mere look. Answers come in the order of the
// requests, so that this one's ends no wait that began after it.
void awaitRepeatable(EventType answer);

// Whether a request for it would be dropped. Also for a moment after the answer, for whom it found tapping: he has not
// seen it yet.
bool isAwaited(EventType answer);
// Whether what await() waits for has still to come. Within the event it tells the answer from that to a look.
bool isOut(EventType answer);

// For an answer that need not fire the event.
void arrived(EventType answer);
// Fires it for something else, such as a choice of the player, which ends no wait.
void fireBeside(EventType answer, Pair& payload);

// For a refusal that fires no event.
void end(EventType answer);
void endAll();

}  // namespace answers
