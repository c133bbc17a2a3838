#pragma once
#include <vector>

#include "logic/records/Item.h"

namespace devserver {

struct Player;
struct Request;
struct World;

// What the tutorial needs of the other features.
namespace tutorial {

// Tasks that are fulfilled in the tavern, and by speeding the hook up.
constexpr int recruitingTask = 14, hookTask = 124;
// The award that is enhanced, gets two gems and has its attribute purified.
inline const Equipment sword{.eqId = 4997, .exProps = {{.type = 1, .exValue = 600}}};

// Those that the client has reported, in their order.
struct Steps {
    std::vector<int> done;
};

// Makes a newcomer of a fresh character. With the switch guide.task=N he has come as far as that task.
void begin(Player& player, const World& world);
bool isGuideTask(int taskId);
// Whether taking the task, or else handing it in, is a talk of one line.
bool isShortTalk(int taskId, bool isTaken);
// The companion and the level that the next guide task wants. Nothing after any other task.
void prepareNext(Request& request, int doneTask);

// Plays the guide tasks before this one, with all that their lessons have the player do.
void skipTo(Player& player, const World& world, int taskId);

}  // namespace tutorial
}  // namespace devserver
