#pragma once

struct TimeLimitGiftListInfo;

// Gifts that can be bought for a while.
namespace GiftRules {

// 0 when its time is over.
int giftSecondsLeft(const TimeLimitGiftListInfo& gift);

}  // namespace GiftRules
