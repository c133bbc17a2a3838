/*
 * Sends the shop's requests and returns without waiting for an answer. Where requests share a
 * number, the byte behind it tells them apart, as 1 and 3 do under 38.
 */
#include "UI/shop/ShopRequests.h"

#include "core/SendRequest.h"

namespace {
// The values are sent as they stand: Show must stay 0 and Refresh 1.
enum ShelfRequest { Show, Refresh };
enum GiftRequest { ShowGifts = 1, RenewGifts = 3 };
enum DiscountRequest { IsGiftTaken = 2 };
}  // namespace

void shop::requestGifts() {
    sendRequest(38, u8(ShowGifts));
}

void shop::requestNewGifts() {
    sendRequest(38, u8(RenewGifts));
}

void shop::requestDiscountGift() {
    sendRequest(56, u8(IsGiftTaken));
}

void shop::requestBooks() {
    sendRequest(236, u8(Show));
}

void shop::requestNewBooks() {
    sendRequest(once(236), u8(Refresh));
}

void shop::requestBuyBook(int place) {
    sendRequest(237, u8(place));
}
