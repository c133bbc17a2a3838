#include "UI/upgrade/UpgradePieces.h"

#include "UI/common/kit/RowList.h"
#include "config/ConfigManager.h"
#include "core/CommonUI.h"
#include "logic/Bag.h"
#include "logic/DataManager.h"
#include "logic/FighterLook.h"
#include "logic/GameLogic.h"
#include "logic/records/Player.h"
#include "logic/rules/UpgradeRules.h"

// A cell's children are placed from its middle, and these lie over its frame.
constexpr int markZ = 5;

ItemInfo upgrade::itemInfo(int itemId) {
    return tables().getItemConfig()->getItemInfo(itemId);
}

Colour upgrade::nameColour(const ItemInfo& item) {
    return ui().getColorByItemColorType(item.color);
}

RowList* upgrade::addPieceGrid(TouchHost* page) {
    constexpr int columns = 4, rowsInSight = 4;
    const Size frame = Sprite::create("common/item_bk5.png")->getContentSize();
    const float gap = ui().getSize(2), rowHeight = frame.height + ui().getSize(6);
    RowList* grid = RowList::create(page, {.size = {columns * (frame.width + gap) - gap, rowsInSight * rowHeight},
                                           .cell = {frame.width, rowHeight - gap},
                                           .columns = columns,
                                           .gap = gap});
    ui().setPosition(grid, 5.5f, 5);
    return grid;
}

ItemCell* upgrade::pieceCell(const Equipment& piece, const ItemCellLook& look) {
    ItemCell* cell = ItemCell::create(piece.eqId, look);
    cell->setEnhanceLevel(piece.enhanceLevel);
    cell->setTag(int(piece.itemId));
    return cell;
}

void upgrade::addWearer(ItemCell* cell, int fighterId) {
    const Fighter* wearer = model().findFighter(fighterId);
    if (!wearer) return;
    Sprite* band = putPicture(cell, "upgrade/item_player_bk.png", {0, -30}, markZ);
    Label* name = putText(band, FighterLook::fighterName(fighterId), {50, 50},
                          {.size = 8, .colour = ui().getColorByFighterPotential(wearer->potential_1)});
    // A long name would reach into the next cell.
    const float room = cell->getContentSize().width, width = name->getContentSize().width;
    if (width > room) name->setScale(room / width);
}

void upgrade::addAmount(ItemCell* cell, const std::string& text, Colour colour) {
    putText(cell, text, {41, -32}, {.size = 10, .colour = colour, .align = Align::Right, .outline = true, .z = markZ});
}

ItemCell* upgrade::heldMaterial(int itemId) {
    ItemCell* cell = ItemCell::create(itemId, {.animated = true});
    cell->setDisable(true);
    const int count = Bag::count(itemId);
    addAmount(cell, std::to_string(count), count > 0 ? Colour::white : red);
    return cell;
}

void upgrade::noticeResult(int result, std::initializer_list<const char*> texts) {
    if (std::uint8_t(result) < texts.size()) notice(texts.begin()[std::uint8_t(result)]);
}

bool upgrade::mayInherit() {
    if (model().getUser().vipLevel >= UpgradeRules::lowestVipLevel) return true;
    notice("需要VIP4以上才可以使用");
    return false;
}

void upgrade::offerForSale(int itemId) {
    GameLogic* logic = GameLogic::sharedGameLogic();
    const int price = logic->getPriceByItemId(itemId);
    if (price < 0) return notice(itemInfo(itemId).name + "不足，商城暂无出售");
    Pair offer;
    offer.set("itemId", itemId);
    offer.set("price", price);
    offer.set("type", logic->getShopTypeByItemId(itemId));
    CommonUI::sharedCommonUI()->showShopButTipDlg(
        [](Pair& order) { Bag::buyItem(order.getInt("itemId"), order.getInt("num"), order.getInt("type")); }, offer);
}
