/*
 * Small helpers shared by the upgrade screens: they look up an item's data and build cells for a
 * piece of equipment or for a material, whose count is read once, when the cell is made.
 */
#include "UI/upgrade/UpgradePieces.h"

#include "config/ConfigManager.h"
#include "logic/Bag.h"
#include "logic/records/Item.h"

ItemInfo upgrade::itemInfo(int itemId) {
    return tables().getItemConfig()->getItemInfo(itemId);
}

ItemCell* upgrade::pieceCell(const Equipment& piece, const ItemCellLook& look) {
    ItemCell* cell = ItemCell::create(piece.eqId, look);
    cell->setEnhanceLevel(piece.enhanceLevel);
    cell->setTag(int(piece.itemId));
    return cell;
}

ItemCell* upgrade::heldMaterial(int itemId) {
    ItemCell* cell = ItemCell::create(itemId, {.animated = true});
    cell->setDisable(true);
    const int count = Bag::count(itemId);
    // White from 1 upwards, red at 0.
    addAmount(cell, std::to_string(count), count > 0 ? Colour::white : palette::red);
    return cell;
}
