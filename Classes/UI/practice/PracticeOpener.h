#pragma once
#include "core/EventType.h"

class Node;

// The server has told where one can practise, or that the player practises already: opens the dialog for it.
void showPractice(Node* scene, EventType event);
