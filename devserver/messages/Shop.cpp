#include <algorithm>
#include <optional>

#include "devserver/Goods.h"
#include "devserver/replies/Shops.h"
#include "logic/records/Daily.h"

// The shop lists and sells what is onSale.
namespace devserver {
namespace {

constexpr int discounts = 1;
enum Result { Bought, Refused, BagFull };

bool exchanges(int shop) {
    return shop == 100 || (shop >= 8 && shop <= 10);
}

std::optional<Money> currencyOf(int shop) {
    if (shop >= 1 && shop <= 3) return Money::Gold;
    if (shop == 4) return Money::Coupon;
    if (shop == 5) return Money::Tael;
    if (shop == 6) return Money::Achievement;
    if (shop == 7) return Money::Prestige;
    if (shop >= 11 && shop <= 15) return Money::Arena;
    return std::nullopt;
}

void tellGoods(Request& request) {
    const int shop = request.body.readByte();
    if (shop == discounts) return request.answer(replies::discounts({}));
    if (exchanges(shop)) return request.answer(replies::exchanges(shop, {}));
    std::vector<ShopItemNormal> goods;
    for (const auto& [item, price] : onSale::in(shop)) goods.push_back({std::uint16_t(item), std::uint16_t(price)});
    request.answer(replies::goods(shop, goods));
}

void sell(Request& request) {
    const int shop = request.body.readByte(), item = request.body.readUInt16(), count = request.body.readUInt16();
    const auto tell = [&](Result result, unsigned paid = 0) {
        request.answer(replies::bought(result, shop, item, count, int(paid)));
    };
    const auto& offers = onSale::in(shop);
    const auto offer = std::ranges::find(offers, item, &onSale::Offer::item);
    const std::optional<Money> money = currencyOf(shop);
    if (offer == offers.end() || !money || count < 1) return tell(Refused);
    if (!hasRoom(request.player, item, count)) return tell(BagFull);
    const unsigned price = unsigned(offer->price) * unsigned(count);
    if (!pay(request, *money, price)) return tell(Refused);
    give(request, item, count);
    tell(Bought, price);
}

const on handlers[] = {{220, tellGoods}, {221, sell}};

}  // namespace
}  // namespace devserver
