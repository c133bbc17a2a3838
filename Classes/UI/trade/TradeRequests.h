#pragma once
#include <cstdint>

struct TradeSearch;

// The lists are answered by EventType_SaleList, all others by EventType_TradeSaleLaunch.
namespace trade {

// For the dot of the market's button, which EventType_Market changes.
void requestNews();
void requestListings(const TradeSearch& search, int start);
void requestOwnListings();
// `what` is an item id or the running number of a piece; the price is that of all together.
void requestSell(std::uint32_t what, int count, int price);
void requestBuy(std::uint32_t listingId);
void requestWithdraw(std::uint32_t listingId);

}  // namespace trade
