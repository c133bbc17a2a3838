#pragma once
#include <cstdint>
#include <vector>

struct ItemStruct;
struct TradeSaleListStruct;

// The market where players sell to each other.
namespace TradeRules {

// How many listings a player may have. The client only shows it.
constexpr int getMaxSaleNumber(unsigned vipLevel) {
    return vipLevel == 0 ? 12 : vipLevel == 1 ? 18 : 24;
}
// A tenth of the price, rounded up.
constexpr int fee(int price) {
    return (price + 9) / 10;
}

// A piece of equipment is listed by its running number.
bool isPiece(const ItemStruct& offered);
int itemOf(const ItemStruct& offered);
// What the server sends with a listed piece.
struct Blocks {
    bool trump, soul, artefact;
};
Blocks blocksOf(int eqId);

bool isOwn(const TradeSaleListStruct& listing);
// The last answer in its order. It may name a listing by its id alone; one that never came whole is left out.
std::vector<TradeSaleListStruct> currentListings();
// The player's own by ascending id. Until the answer they are all that ever came, some of which may have gone since.
std::vector<TradeSaleListStruct> ownListings(bool hasServerAnswered);

// In the order of the sell dialog's tabs.
enum class Kind { Ordinary, Equipment, Trump, Formation, Book, Gem, Soul, PrimalSpirit, Artefact };
struct Sellable {
    int itemId = 0;
    int count = 0;
    std::uint32_t piece = 0;  // 0 for a pile
};
// What is unbound in the bag: pieces, then piles, the best first.
std::vector<Sellable> sellable(Kind kind);

}  // namespace TradeRules
