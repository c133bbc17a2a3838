#include "UI/hotel/HotelRequests.h"

#include "core/Answers.h"
#include "core/SendRequest.h"

namespace {
enum OfferRequest { Show, Renew, RenewUntil };
enum WishRequest { Points, Buy };
}  // namespace

void hotel::requestOffer() {
    sendRequest(211, u8(Show));
}

bool hotel::requestRenewal() {
    return sendRequest(answeredBy(EventType_HotelList, 211), u8(Renew));
}

bool hotel::requestRenewals(int wantedClass, int count) {
    return sendRequest(answeredBy(EventType_HotelList, 211), u8(RenewUntil), u8(wantedClass), u16(count));
}

void hotel::requestRecruit(int slot) {
    if (!answers::isAwaited(EventType_HotelList)) sendRequest(209, u8(slot));
}

void hotel::requestWishPoints() {
    sendRequest(45, u8(Points));
}

bool hotel::requestWish(int id) {
    return sendRequest(answeredBy(EventType_HotelQiYuan, 45), u8(Buy), u32(id));
}
