#include <vector>

#include "devserver/Goods.h"
#include "devserver/messages/Day.h"
#include "devserver/replies/Login.h"
#include "devserver/replies/Shops.h"
#include "logic/records/Trade.h"

// The market of the menu: eight things a day that no shop has, each of them once. The sample script says how a request
// and an offer are to be read (MarketPage.lua).
namespace devserver {
namespace {

using Offer = MarketSalesItemData;  // item, count, money, price, whether it is sold

Offer offer(int item, int count, Money money, unsigned price) {
    return {.value1 = std::uint32_t(item), .flag1 = std::uint8_t(count), .flag2 = std::uint8_t(money), .value2 = price};
}

// Two days take turns.
std::vector<Offer> offersOfDay() {
    using enum Money;
    if (gameDay() % 2)
        return {offer(3001, 1, Gold, 60),   offer(3002, 1, Gold, 60),   offer(9201, 2, Gold, 30),
                offer(8401, 5, Coupon, 80), offer(9017, 2, Coupon, 40), offer(5002, 1, Coupon, 5),
                offer(1410, 3, Tael, 900),  offer(7001, 4, Tael, 400)};
    return {offer(3001, 1, Gold, 60),   offer(3002, 1, Gold, 60),   offer(2601, 5, Gold, 50),
            offer(8500, 1, Coupon, 90), offer(9018, 2, Coupon, 40), offer(5012, 1, Coupon, 5),
            offer(1411, 3, Tael, 900),  offer(7301, 4, Tael, 400)};
}

struct Market {
    void startDay() { *this = {}; }

    std::vector<Offer> offers = offersOfDay();
    bool isSeen = false;
};

// The button on the main screen has a dot until the count is above two.
void tellOffers(Request& request) {
    const Market& market = request.player.of<Market>();
    request.answer(replies::marketOffers(market.offers, market.isSeen ? 3 : 0));
}
const atMidnight newOffers(tellOffers);

void sell(Request& request, std::size_t slot) {
    auto& offers = request.player.of<Market>().offers;
    if (slot >= offers.size()) return;
    Offer& offer = offers[slot];
    const int item = int(offer.value1), count = offer.flag1;
    const char* result = offer.buyState                                    ? "此物今日已售出"
                         : !hasRoom(request.player, item, count)           ? "背包已满"
                         : !pay(request, Money(offer.flag2), offer.value2) ? "囊中羞涩，买不起此物"
                                                                           : nullptr;
    if (!result) {
        give(request, item, count);
        offer.buyState = 1;
        result = "购买成功";
    }
    request.answer(replies::floating(result));
    request.answer(replies::marketSold(int(slot), offer.buyState));
}

const on market(85, [](Request& request) {
    enum { Look = 1, Buy };
    const int wish = request.body.readByte(), value = request.body.readByte();
    if (wish == Buy) return sell(request, std::size_t(value));
    // A look at the page, and not only at its button.
    request.player.of<Market>().isSeen |= value != 0;
    tellOffers(request);
});

}  // namespace
}  // namespace devserver
