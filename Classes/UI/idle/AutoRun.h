#pragma once
#include "logic/rules/AutoRunRules.h"

class Node;
struct NpcObject;

// On the hook the server lets the player fight one monster of the home map again and again. Opens its window.
void startHook(Node* scene, const NpcObject& monster);

// What the button of the map's panel does: members of a high rank run for free or cheaper, the others choose how to
// pay. The player stays on the home map meanwhile.
void offerAutoRun(AutoRun run, Node* parent);

// Looks whether the bag has room, goes home, opens the window there and asks the server to begin with the map that the
// player is on. The payment is 0 for a free run or silver, 1 for gold.
void startAutoRun(AutoRun run, int payment = 0);

// Brings back, on a home scene just built, the window of the idle mode that is on: the hook or an automatic run.
void resumeAutoRun(Node* scene);
