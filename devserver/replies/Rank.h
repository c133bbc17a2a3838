#pragma once
#include <vector>

#include "devserver/replies/Reply.h"

struct CTRanklistInfo;

namespace replies {

// 218. The player's place is 0 when he has none.
Reply rankList(int list, int ownPlace, const std::vector<CTRanklistInfo>& entries);

}  // namespace replies
