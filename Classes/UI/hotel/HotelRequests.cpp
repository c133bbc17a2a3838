/*
 * Turns the tavern's actions into messages, where a leading byte picks the kind of request if a
 * number serves several.
 */
#include "UI/hotel/HotelRequests.h"

#include "core/SendRequest.h"

namespace {
// These values go out as 0, 1 and 2, so their order must not change.
enum OfferRequest { Show, Renew, RenewUntil };
enum WishRequest { Points, Buy };
}  // namespace

void hotel::requestOffer() {
    sendRequest(211, u8(Show));
}

void hotel::requestRenewal() {
    sendRequest(once(211), u8(Renew));
}

void hotel::requestRenewals(int wantedClass, int count) {
    sendRequest(once(211), u8(RenewUntil), u8(wantedClass), u16(count));
}

void hotel::requestRecruit(int slot) {
    sendRequest(209, u8(slot));
}

void hotel::requestWishPoints() {
    sendRequest(45, u8(Points));
}

void hotel::requestWish(int id) {
    sendRequest(45, u8(Buy), u32(id));
}
