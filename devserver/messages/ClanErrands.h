#pragma once
#include <vector>

#include "devserver/Errands.h"

// The tasks that the clan's steward has for its members, a few each day.
namespace devserver {

bool isOfTheClan(const Errand& errand);
// All that the player may accept. The clan's tasks come and go with his membership and with the day.
std::vector<int> tasksOnOffer(const World& world, Player& player);
void tellTasksOnOffer(Request& request);
// What only the clan's tasks bring: contribution for him and building for his clan.
void payForClan(Request& request, const Errand& errand);

}  // namespace devserver
