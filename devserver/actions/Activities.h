#pragma once

namespace devserver {

struct Player;

// Whether today's login reward is still to be taken.
bool isLoginRewardDue(Player& player);

}  // namespace devserver
