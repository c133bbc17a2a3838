#pragma once
#include <vector>

#include "devserver/replies/Reply.h"

struct BookData;
struct MarketSalesItemData;
struct ShopItemDiscount;
struct ShopItemExchange;
struct ShopItemNormal;
struct TimeLimitGiftListInfo;

namespace replies {

// 220: one page of the shop. Page 1 has discounts, 8, 9, 10 and 100 trade goods for goods, the others sell for money.
Reply discounts(const std::vector<ShopItemDiscount>& items);
Reply exchanges(int page, const std::vector<ShopItemExchange>& items);
Reply goods(int page, const std::vector<ShopItemNormal>& items);
Reply bought(int result, int page, int itemId, int count, int paid);  // 221
struct DiscountLimit {
    int group;                 // the `flag` of its item
    std::uint32_t time, left;  // seconds, and how many can still be bought
};
Reply discountLimits(const DiscountLimit (&limits)[3]);                  // 10
Reply gifts(int kind, const std::vector<TimeLimitGiftListInfo>& gifts);  // 38: all; kind 1 opens them, 3 does not
Reply newGift(const TimeLimitGiftListInfo& gift);                        // 38
Reply books(const BookData& books);                                      // 236
Reply bookBought(int place, int result);                                 // 237
Reply marketOffers(const std::vector<MarketSalesItemData>& offers, int refreshCount);  // 244: eight
Reply marketSold(int place, int state);                                                // 244

}  // namespace replies
