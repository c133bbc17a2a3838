/*
 * Answers how many pieces of an item the player holds, from the stacks in the data model, and
 * sends the requests to use or buy items. A request changes no count here: the numbers stay until
 * the model itself changes.
 */
#include "logic/Bag.h"

#include <algorithm>

#include "core/SendRequest.h"
#include "logic/DataManager.h"
#include "logic/records/Pack.h"
#include "logic/records/Player.h"

namespace Bag {
namespace {

constexpr int mostInCell = 99;

// Cuts a number into full cells and a rest: 250 gives 99, 99 and 52, while zero or less adds none.
void addCells(std::vector<Cell>& cells, int itemId, int count, bool bound) {
    for (; count > 0; count -= mostInCell) cells.push_back({itemId, std::min(count, mostInCell), bound});
}

}  // namespace

int bound(int itemId) {
    const PileItem* stack = model().findItem(itemId);
    return stack ? stack->bindingNum : 0;
}

int unbound(int itemId) {
    const PileItem* stack = model().findItem(itemId);
    return stack ? stack->unbindingNum : 0;
}

int count(int itemId) {
    return bound(itemId) + unbound(itemId);
}

int freeSlots() {
    return model().getUser().capacity - model().getCurPackNum();
}

std::vector<Cell> cells(const PileItem& stack) {
    std::vector<Cell> result;
    addCells(result, stack.itemId, stack.unbindingNum, false);
    addCells(result, stack.itemId, stack.bindingNum, true);
    return result;
}

std::vector<Cell> cells(const PileItem& stack, bool bound) {
    std::vector<Cell> result;
    addCells(result, stack.itemId, bound ? stack.bindingNum : stack.unbindingNum, bound);
    return result;
}

void useItem(int itemId, bool bound, int count, int fighterId) {
    constexpr int plainUse = 0;  // other uses compose the item or split it
    sendRequest(195, u32(itemId), u8(bound), u16(count), u32(fighterId), u8(plainUse));
}

void useOne(int itemId) {
    // True only when bound pieces are all there is; with no piece at all the request still goes
    // out, as unbound.
    useItem(itemId, unbound(itemId) <= 0 && bound(itemId) > 0, 1);
}

void buyItem(int itemId, int count, int shopType) {
    sendRequest(221, u8(shopType), u16(itemId), u16(count));
}

}  // namespace Bag
