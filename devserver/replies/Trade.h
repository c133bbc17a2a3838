#pragma once
#include <vector>

#include "devserver/replies/Reply.h"

struct TradeSaleListStruct;

namespace replies {

// 254/133: one page of the market. A listing with `hasNotify` goes as its id alone.
Reply listings(int start, int total, const std::vector<TradeSaleListStruct>& page);
// 134: whether a thing could be bought (state 0), withdrawn (1) or listed (2).
Reply traded(int state, bool success);

}  // namespace replies
