#pragma once

namespace fighter {

// Asks whether a fighter's cultivation is to be replenished, and sends the request on yes.
void askReplenish(int fighterId);

}  // namespace fighter
