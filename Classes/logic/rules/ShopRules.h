#pragma once
#include <cstdint>
#include <string>

// What the shops take in payment. A shop is named by its type, of which only the low byte counts.
namespace ShopRules {

constexpr int mostAtOnce = 99;

// What is on offer for a while, at a lower price.
constexpr std::uint8_t discounts = 1;
// Those that sell for gold and for silver.
constexpr int goldShop = 2, silverShop = 5;
// These take another item in place of money.
constexpr bool isExchange(std::uint8_t type) {
    return type >= 8 && type <= 10;
}
// Gold for a shop that has no currency.
const char* currencyIcon(std::uint8_t type);
// What a refused purchase calls it.
std::string currencyName(int type);
// How many pieces the player can pay for in one purchase; none without a price.
int affordable(std::uint8_t type, int price, int priceItemId);

}  // namespace ShopRules
