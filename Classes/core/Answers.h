#pragma once
#include <cstdint>

#include "base/Handler.h"
#include "core/EventType.h"

class Pair;

// Which answers of the server are still on their way. On a phone a second passes there, and the player goes on tapping:
// what he presses meanwhile must not be paid twice, nor hit what the answer has put under his finger. A request says so
// where it is sent, see answeredBy() in core/SendRequest.h.
//
// The server answers one request after the other. So it is asked for its clock before each request that is waited for:
// what comes before the clock belongs to older requests, whoever has sent them, and ends no wait.
namespace answers {

// What is asked for, where the next thing is meant too while the answer to the first is out.
using Thing = std::uint64_t;

// From now on, for the request that is sent next.
void await(EventType answer, Thing thing = 0);
// Whether a request for it would be dropped. Within the event it tells an older request's answer from the awaited one.
bool isAwaited(EventType answer, Thing thing = 0);

// For a screen that holds itself back until an answer comes, which it recognises by more than the event: what it does
// when that gets lost. Who has his answer by then is called all the same. The next call for the same screen and thing
// takes the place of the last.
void whenLost(Ref* screen, std::function<void()> goOn, Thing thing = 0);

// For an answer without the event, such as a refusal, and for who waits no longer.
void end(EventType answer);
// For every other request: the clock is asked for two seconds later, so that a dead line is told here too. The
// heartbeat is one, for who only watches what the server does by itself.
void noteUnguarded();
// Something has come from the server. While nobody waits for a certain answer, a line that still moves is not dead:
// what is loaded after the login may take long.
void hear();
// Fires it for something else, such as a choice of the player, which ends no wait.
void fireBeside(EventType answer, Pair& payload);
// For a new login.
void endAll();

}  // namespace answers
