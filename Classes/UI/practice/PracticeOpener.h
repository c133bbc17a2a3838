#pragma once
#include "UI/common/kit/AwaitedWindow.h"
#include "core/EventType.h"

// The server has told where one can practise, or that the player practises already: opens the dialog for it, if he
// still waits for that.
void showPractice(Node* scene, EventType event);

// Every request with one of these answers goes through it.
AwaitedWindow& practiceWindow();
