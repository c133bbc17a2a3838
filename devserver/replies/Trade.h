#pragma once
#include <vector>

#include "devserver/replies/Reply.h"

struct TradeSaleListStruct;

namespace replies {

// 254/133: one page of the market. A listing with `hasNotify` goes as its id alone.
Reply listings(int start, int total, const std::vector<TradeSaleListStruct>& page);
enum class Deal { Bought, Withdrawn, Listed };
Reply traded(Deal deal, bool success);  // 134

}  // namespace replies
