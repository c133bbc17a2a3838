/*
 * Finds what a shop is paid in and how much of it the player has. One table ties ranges of shop
 * types to a field of the player's record and an icon, so the purse and its picture come from the
 * same row. Shops outside the table are either exchanges, paid with an item, or have no funds at
 * all.
 */
#include "logic/rules/ShopRules.h"

#include <algorithm>
#include <map>

#include "logic/DataManager.h"
#include "logic/GameLogic.h"
#include "logic/records/Player.h"

namespace {

struct Currency {
    int firstShop, lastShop;
    // A pointer to a member, so a row can name a purse without holding a player; funds() applies
    // it to the current user.
    std::uint32_t User::*purse;
    const char* icon;
};
// clang-format off
constexpr Currency currencies[]{
    { 1,  3, &User::gold,        "icon/gold.png"},
    { 4,  4, &User::coupon,      "icon/coupon.png"},
    { 5,  5, &User::tael,        "icon/tael.png"},
    { 6,  6, &User::achievement, "icon/prestige.png"},
    { 7,  7, &User::prestige,    "icon/reputation.png"},
    {11, 15, &User::moneyArena,  "icon/DragonSoul.png"},
};
// clang-format on

const Currency* currencyOf(int type) {
    // The ranges do not overlap, so the order of the rows does not matter.
    for (const Currency& currency : currencies)
        if (type >= currency.firstShop && type <= currency.lastShop) return &currency;
    return nullptr;
}

std::uint32_t funds(std::uint8_t type, int priceItemId) {
    if (const Currency* currency = currencyOf(type)) return model().getUser().*currency->purse;
    return ShopRules::isExchange(type) && priceItemId > 0 ? GameLogic::sharedGameLogic()->getItemNum(priceItemId) : 0;
}

}  // namespace

const char* ShopRules::currencyIcon(std::uint8_t type) {
    const Currency* currency = currencyOf(type);
    return currency ? currency->icon : "icon/gold.png";
}

std::string ShopRules::currencyName(int type) {
    // Every other shop says gold, even one that takes moneyArena: that came with the game.
    static const std::map<int, std::string> names{{4, "礼券"}, {5, "银币"}, {6, "荣誉"}, {7, "声望"}};
    return names.contains(type) ? names.at(type) : "仙石";
}

int ShopRules::affordable(std::uint8_t type, int price, int priceItemId) {
    // A price below 1 is sorted out before the division. The limit is applied while the number is
    // still unsigned, so a huge purse cannot overflow int. With 250 gold and a price of 20 the
    // answer is 12; with 5000 gold it is 99 instead of 250.
    return price < 1 ? 0 : int(std::min<std::uint32_t>(funds(type, priceItemId) / price, mostAtOnce));
}
