#pragma once
#include <map>
#include <string>

namespace devserver {

struct Player;
struct Request;
struct World;

// A task as the people of the city see it, by the table of the sample package.
struct Errand {
    int id = 0, type = 0, level = 0, previous = 0;
    int publisher = 0, finisher = 0;
    int monster = 0;  // to be beaten; 0 for a mere talk
    std::string name, wish, thanks;
};

const std::map<int, Errand>& errands(const World& world);
// Nameless for an unknown task.
Errand errand(const World& world, int id);
// What the player may do once this task is done.
void offerNext(const World& world, Player& player, int doneTask);
// Lets a task be handed in, if the player is at it.
void completeTask(Request& request, int id);

}  // namespace devserver
