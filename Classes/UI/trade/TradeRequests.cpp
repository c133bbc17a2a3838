#include "UI/trade/TradeRequests.h"

#include "UI/trade/TradeSearch.h"
#include "core/SendRequest.h"

namespace {
// The player's own listings travel as a category, so the one that comes after them is sent one higher.
constexpr int ownCategory = 10, ownPageSize = 24;
enum Operation { Buy, Withdraw };
}  // namespace

void trade::requestNews() {
    constexpr int look = 1;            // 2 would buy
    sendRequest(85, u8(look), u8(0));  // the server wants the 0
}

void trade::requestListings(const TradeSearch& search, int start) {
    const auto [category, subCategory, career, quality] = search.chosen;
    sendRequest(133, u16(start), u16(TradeSearch::pageSize), search.searchKey,
                u8(category < ownCategory ? category : category + 1), u8(quality), u8(career), u8(subCategory));
}

void trade::requestOwnListings() {
    sendRequest(133, u16(0), u16(ownPageSize), std::string(), u8(ownCategory), u8(0), u8(0), u8(0));
}

void trade::requestSell(std::uint32_t what, int count, int price) {
    constexpr int listings = 1;
    // The server wants the 1 at the end.
    sendRequest(134, u16(listings), u32(what), u16(count), u32(price), u8(1));
}

void trade::requestBuy(std::uint32_t listingId) {
    sendRequest(135, u8(Buy), u32(listingId));
}

void trade::requestWithdraw(std::uint32_t listingId) {
    sendRequest(135, u8(Withdraw), u32(listingId));
}
