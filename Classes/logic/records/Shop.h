#pragma once
#include <cstdint>
#include <list>

struct BookSlot {
    std::uint16_t itemId = 0;  // 0 is an empty slot
    std::int32_t value = 0;    // the price
};

struct BookData {
    std::uint16_t freeRefreshTime = 0;  // seconds
    std::list<BookSlot> shelf;          // six slots
};

struct ShopItemNormal {
    std::uint16_t itemId = 0;
    std::uint16_t price = 0;
};

struct ShopItemDiscount {
    std::uint16_t itemId = 0;
    std::uint16_t price = 0;
    std::uint8_t flag = 0;   // one of three groups, whose goods are limited together
    std::uint32_t left = 0;  // pieces left
    std::uint32_t beginTime = 0;
    std::uint32_t endTime = 0;
    std::uint32_t leftTime = 0;  // seconds for which the group is still sold
    std::uint16_t discountPrice = 0;
};

struct ShopItemExchange {
    std::uint16_t itemId = 0;
    std::uint16_t priceId = 0;  // the item paid with
    std::uint16_t priceNum = 0;
};

// A gift that can be bought for a while.
struct TimeLimitGiftListInfo {
    std::uint32_t giftId = 0;
    std::uint8_t kind = 0;       // how many may be bought
    std::uint8_t flag = 0;       // how many were
    std::uint32_t leftTime = 0;  // seconds, counted from DataManager::timeLimitGiftTime
};
