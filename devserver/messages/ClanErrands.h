#pragma once
#include <vector>

#include "devserver/Errands.h"

// What the clan's steward asks for, some times a day, for whoever changes a task. Other tasks change nothing here.
namespace devserver {

bool isOfTheClan(const Errand& errand);
// All that the player may accept. The clan's tasks come and go with his membership and with the day.
std::vector<int> tasksOnOffer(const World& world, Player& player);
void tellTasksOnOffer(Request& request);
// Contribution for him and building for his clan; the other awards are not the clan's affair.
void payForClan(Request& request, const Errand& errand);

}  // namespace devserver
