#pragma once
#include <cstdint>
#include <vector>

struct PileItem;

// Counting and using what lies in the bag.
namespace Bag {

// From here on ids name one piece of equipment each, below it a kind of item.
constexpr std::uint32_t firstPiece = 30000;

int bound(int itemId);
int unbound(int itemId);
int count(int itemId);

// Places left in the bag, by the count that its messages keep.
int freeSlots();

// A stack as the bag shows it: cells of at most 99 pieces, bound and free ones apart.
struct Cell {
    int itemId = 0;
    int count = 0;
    bool bound = false;
};
std::vector<Cell> cells(const PileItem& stack);
std::vector<Cell> cells(const PileItem& stack, bool bound);

// Uses items from the bag, bound ones when the flag says so. The fighter means something to some items only.
void useItem(int itemId, bool bound, int count, int fighterId = 0);
// The same for one piece. A bound one goes only when no free one is left.
void useOne(int itemId);

// From that shop, whether or not its goods are known:  Bag::buyItem(788, 1, ShopRules::goldShop);
void buyItem(int itemId, int count, int shopType);

}  // namespace Bag
