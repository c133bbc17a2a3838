/*
 * Answers two messages: 220 lists the goods of a shop and 221 buys from one. Both branch on the
 * shop number, since the discount shop and the exchange shop have lists and payments of their own,
 * while the other shops share the goods table and a currency per shop. A purchase runs through
 * count, bag room, payment and delivery in that order, so a refusal comes before the goods are
 * handed out. The discounts left are kept with the player and are lowered as he buys. Apart from
 * that, a hook on the web login adds the top-up choices and two activities to the JSON result.
 */
#include <json/json.h>

#include <algorithm>
#include <optional>

#include "config/ConfigManager.h"
#include "config/ItemConfig.h"
#include "devserver/Clock.h"
#include "devserver/Goods.h"
#include "devserver/messages/Day.h"
#include "devserver/replies/Shops.h"
#include "logic/records/Shop.h"
#include "logic/rules/GemRules.h"

// The shop: what is on sale for money, discounts, exchanges, and the ways to top up.
namespace devserver {
namespace {

// -- The goods

std::vector<onSale::Offer> materials(int first, int last) {
    std::vector<onSale::Offer> offers;
    // Both ends count: materials(500, 517) makes 18 offers at 10 apiece.
    for (int item = first; item <= last; ++item) offers.push_back({item, 10});
    return offers;
}

// Of all sixteen kinds; those that the item table lacks are not offered.
std::vector<onSale::Offer> gems(int level, int price) {
    std::vector<onSale::Offer> offers;
    // The last digit of the id is the level and the tens are the kind, so gems(5, 80) runs 5005,
    // 5015 and on to 5155. A level of 10 would run into the next kind.
    for (int kind = 0; kind < 16; ++kind) offers.push_back({5000 + 10 * kind + level, price});
    return offers;
}

// The number in front is the shop, and a shop may have several rows. One that is added here needs
// a currency in currencyOf too, or payMoney refuses whatever is bought there.
const onSale goods[]{
    {2, {{56, 10}, {57, 10}, {788, 100}, {144, 50}}},
    {2, materials(500, 517)},
    {2, materials(547, 551)},
    {3, gems(5, 80)},
    {4, gems(3, 20)},
    {5, {{55, 400}}},
    {5, gems(1, 200)},
    // Wars and duels are rewarded with what strengthens for good.
    {6, {{9017, 30}, {9018, 30}, {9019, 30}, {9020, 30}, {9021, 30}}},
    {7, {{9068, 30}, {9069, 30}, {9070, 30}, {9071, 30}, {9072, 30}}},
    {11, {{14, 30}, {31, 30}}},
};

// Neither of these reaches goodsIn or currencyOf: tellGoods and sell branch on them first.
constexpr int discountShop = 1, exchangeShop = 8;
// One 503 costs five 502, so three of them take fifteen.
const std::vector<ShopItemExchange> exchanges{{.itemId = 503, .priceId = 502, .priceNum = 5}};

// Those of one day. Each is a group of its own.
struct Discounts {
    // Assigning a fresh value brings back the list below with its full numbers left.
    void startDay() { *this = {}; }

    // payDiscount finds an offer by its item, so no item may stand here twice. tellLimits counts
    // on exactly three entries.
    std::vector<ShopItemDiscount> items{{.itemId = 440, .price = 20, .flag = 1, .left = 5, .discountPrice = 12},
                                        {.itemId = 466, .price = 50, .flag = 2, .left = 3, .discountPrice = 30},
                                        {.itemId = 9022, .price = 120, .flag = 3, .left = 1, .discountPrice = 60}};
};

std::vector<ShopItemNormal> goodsIn(int shop) {
    std::vector<ShopItemNormal> offers;
    // The table is asked only about items for which GemRules::level is not zero; other goods are
    // listed as they stand. payMoney searches this same list, so what is left out cannot be bought
    // either.
    for (const auto& [item, price] : onSale::in(shop))
        if (!GemRules::level(item) || tables().getItemConfig()->getItemInfo(item).id)
            offers.push_back({std::uint16_t(item), std::uint16_t(price)});
    return offers;
}

void tellLimits(Request& request) {
    const auto& items = request.player.of<Discounts>().items;
    const auto limit = [&](int i) {
        return replies::DiscountLimit{items[i].flag, secondsUntilMidnight(), items[i].left};
    };
    // The three places are written out, so a discount added to the list would go without its limit
    // until it is added here.
    request.answer(replies::discountLimits({limit(0), limit(1), limit(2)}));
}

void tellGoods(Request& request) {
    const int shop = request.body.readByte();
    if (shop == discountShop) {
        request.answer(replies::discounts(request.player.of<Discounts>().items));
        tellLimits(request);
    } else if (shop == exchangeShop) {
        request.answer(replies::exchanges(shop, exchanges));
    } else {
        // The other exchanges are empty, and an empty list looks the same in both forms.
        request.answer(replies::goods(shop, goodsIn(shop)));
    }
}

// -- Buying

std::optional<Money> currencyOf(int shop) {
    // A shop without a currency gives nullopt, which payMoney turns into a refusal.
    if (shop == 2 || shop == 3) return Money::Gold;
    if (shop == 4) return Money::Coupon;
    if (shop == 5) return Money::Tael;
    if (shop == 6) return Money::Achievement;
    if (shop == 7) return Money::Prestige;
    if (shop >= 11 && shop <= 15) return Money::Arena;
    return std::nullopt;
}

// Each takes the price and returns it; nothing when there is no such offer or the player cannot pay.
using Paid = std::optional<unsigned>;

Paid payDiscount(Request& request, int item, unsigned count) {
    auto& offers = request.player.of<Discounts>().items;
    const auto offer = std::ranges::find(offers, item, &ShopItemDiscount::itemId);
    // The number left is compared before paying, so asking for too many costs nothing.
    if (offer == offers.end() || offer->left < count) return {};
    if (!pay(request, Money::Gold, offer->discountPrice * count)) return {};
    // Lowered only once the payment went through. Two of item 440 cost 24 and leave 3 of the 5,
    // and the client hears the new limits before the answer to the purchase.
    offer->left -= count;
    tellLimits(request);
    return offer->discountPrice * count;
}

Paid payInKind(Request& request, int item, unsigned count) {
    const auto offer = std::ranges::find(exchanges, item, &ShopItemExchange::itemId);
    if (offer == exchanges.end() || !take(request, offer->priceId, int(offer->priceNum * count))) return {};
    return offer->priceNum * count;
}

Paid payMoney(Request& request, int shop, int item, unsigned count) {
    const auto offers = goodsIn(shop);
    const auto offer = std::ranges::find(offers, item, &ShopItemNormal::itemId);
    const std::optional<Money> money = currencyOf(shop);
    // The order matters: pay comes last and runs only when both the offer and the currency were
    // found. Three of item 56 in shop 2 cost 30 gold.
    if (offer == offers.end() || !money || !pay(request, *money, offer->price * count)) return {};
    return offer->price * count;
}

void sell(Request& request) {
    enum Result { Bought, Refused, BagFull };
    // Declarators are evaluated from left to right, so this order is the order of the fields in
    // the message.
    const int shop = request.body.readByte(), item = request.body.readUInt16(), count = request.body.readUInt16();
    const auto tell = [&](Result result, unsigned paid = 0) {
        request.answer(replies::bought(result, shop, item, count, int(paid)));
    };
    if (count < 1) return tell(Refused);
    // Room is checked before payment because nothing below gives the price back.
    if (!hasRoom(request.player, item, count)) return tell(BagFull);
    // A value here means that the price is already gone, so delivery has to follow.
    const Paid paid = shop == discountShop   ? payDiscount(request, item, count)
                      : shop == exchangeShop ? payInKind(request, item, count)
                                             : payMoney(request, shop, item, count);
    if (!paid) return tell(Refused);
    give(request, item, count);
    countDeed(request.player, ActivityRules::Buy);
    // The client is told the whole sum and not the price of one piece.
    tell(Bought, *paid);
}

const on handlers[] = {{220, tellGoods}, {221, sell}};

// -- Topping up

Json::Value topUpActivity(int id, const char* name, const char* content) {
    Json::Value activity;
    activity["id"] = id;
    activity["type"] = 5;  // for the dialog of top-up rewards
    activity["name"] = name;
    activity["level"] = 1;
    // A reference into activity, so the fields set below land in the nested object.
    Json::Value& data = activity["data"];
    data["fileName"] = "ActivityPage.lua";
    data["moduleName"] = "ActivityPage";
    data["title"] = name;
    data["content"] = content;
    return activity;
}

const inWebLogin topUp([](Json::Value& result) {
    for (int money : {6, 30, 98, 328}) {
        Json::Value channel;
        channel["money"] = money;
        // Ten gold for one unit of money: 6 gives 60 and 328 gives 3280.
        channel["gold"] = money * 10;
        result["pay"]["item_config"].append(channel);
    }
    result["act_list"].append(topUpActivity(41, "每日充值", "每日首笔充值，另赠一成礼券，次日随信送达。"));
    result["act_list"].append(topUpActivity(42, "累计充值", "本月累计充值满一千仙石，可得太乙精金十枚。"));
});

}  // namespace
}  // namespace devserver
