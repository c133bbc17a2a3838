#pragma once
#include "devserver/replies/Reply.h"

struct NpcDialog_Interact;
struct NpcDialog_Start;

// Talks with the people of the city, and what comes of them.
namespace replies {

Reply talk(const NpcDialog_Start& offer);        // 80
Reply talkLine(const NpcDialog_Interact& line);  // 81
// 84: 0 accepted, 1 done, 2 given up.
Reply taskChanged(int taskId, int action);
Reply taskCompleted(int taskId);  // 85: it can be handed in

}  // namespace replies
