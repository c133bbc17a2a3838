#include "logic/Bag.h"

#include <algorithm>

#include "core/MsgCenter.h"
#include "logic/DataManager.h"
#include "logic/GameLogic.h"
#include "logic/records/Player.h"

namespace Bag {
namespace {

constexpr int mostInCell = 99;
constexpr int notSold = 255;

void addCells(std::vector<Cell>& cells, int itemId, int count, bool bound) {
    for (; count > 0; count -= mostInCell) cells.push_back({itemId, std::min(count, mostInCell), bound});
}

}  // namespace

int bound(int itemId) {
    const PileItem* stack = DataManager::sharedDataManager()->findItem(itemId);
    return stack ? stack->bindingNum : 0;
}

int unbound(int itemId) {
    const PileItem* stack = DataManager::sharedDataManager()->findItem(itemId);
    return stack ? stack->unbindingNum : 0;
}

int count(int itemId) {
    return bound(itemId) + unbound(itemId);
}

int freeSlots() {
    DataManager& model = *DataManager::sharedDataManager();
    return model.getUser().capacity - model.getCurPackNum();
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

void useItem(int itemId, bool bound, int count, int fighterId, int mode) {
    Buffer body;
    body.push(std::uint32_t(itemId));
    body.push(std::uint8_t(bound));
    body.push(std::uint16_t(count));
    body.push(std::uint32_t(fighterId));
    body.push(std::uint8_t(mode));
    MsgCenter::sharedMsgCenter()->send(195, body, true);
}

void useOne(int itemId, int fighterId, int mode) {
    useItem(itemId, unbound(itemId) <= 0 && bound(itemId) > 0, 1, fighterId, mode);
}

bool buyItem(int itemId, int count) {
    const int shop = GameLogic::sharedGameLogic()->getShopTypeByItemId(itemId);
    if (shop == notSold) return false;
    Buffer body;
    body.push(std::uint8_t(shop));
    body.push(std::uint16_t(itemId));
    body.push(std::uint16_t(count));
    MsgCenter::sharedMsgCenter()->send(221, body, true);
    return true;
}

}  // namespace Bag
