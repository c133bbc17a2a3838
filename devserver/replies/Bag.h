#pragma once
#include <vector>

#include "devserver/replies/Reply.h"

struct CTCurrentDanDingInfo;
struct Equipment;
struct PileItem;

// What the bag holds.
namespace replies {

// 254/192: whole pieces, and how many bound and free items each stack has now, 0 included.
Reply pack(const std::vector<PileItem>& stacks, const std::vector<Equipment>& pieces);
Reply pieceGone(std::uint32_t instanceId);                     // 254/192
Reply packExtended(int capacity);                              // 196
Reply packUsed(int itemId, int mode, bool isDone);             // 195: the mode is that of the request
Reply takenApart(int itemId, int count);                       // 181: what came of it
Reply gemsComposed(int gem, int free, int bound, int failed);  // 182

// 206
Reply cauldron(const CTCurrentDanDingInfo& fire, int capacity, int filled);
Reply newFire(const CTCurrentDanDingInfo& fire);
Reply cauldronFed(bool qualityChanged);

}  // namespace replies
