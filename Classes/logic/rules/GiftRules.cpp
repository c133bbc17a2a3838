/*
 * Subtracts the seconds passed since timeLimitGiftTime() from the gift's leftTime; with 600 left
 * and 45 passed, 555 remain.
 */
#include "logic/rules/GiftRules.h"

#include <algorithm>
#include <climits>

#include "logic/DataManager.h"
#include "logic/records/Shop.h"

int GiftRules::giftSecondsLeft(const TimeLimitGiftListInfo& gift) {
    const std::int64_t passed = model().getServerTime() - model().timeLimitGiftTime();
    return int(std::clamp<std::int64_t>(gift.leftTime - passed, 0, INT_MAX));
}
