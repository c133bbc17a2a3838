#include "UI/shop/ShopRequests.h"

#include "core/SendRequest.h"

namespace {
enum ShelfRequest { Show, Refresh };
}

void shop::requestBooks() {
    sendRequest(236, u8(Show));
}

void shop::requestNewBooks() {
    sendRequest(236, u8(Refresh));
}

void shop::requestBuyBook(int place) {
    sendRequest(237, u8(place));
}
