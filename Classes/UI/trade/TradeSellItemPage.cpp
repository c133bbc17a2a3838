/*
 * Shows the sellable things of one kind as a grid of five columns, and turns a tap into an offer.
 * The list is taken once, when the page is constructed, and row numbers index straight into it, so
 * its order must not change while the grid stands.
 */
#include "UI/trade/TradeSellItemPage.h"

#include "UI/common/kit/ItemCell.h"
#include "UI/common/kit/RowList.h"
#include "UI/trade/TradeRequests.h"
#include "config/ConfigManager.h"
#include "config/ItemConfig.h"
#include "core/CommonUI.h"

static void buildCell(Node* cell, const TradeRules::Sellable& thing) {
    Sprite* card = putPicture(cell, "trade/item-pattern.png", {56, 44});
    put(card, ItemCell::create(thing.itemId, {.count = thing.count}), {50, 63})->setDisable(true);
    putText(card, tables().getItemConfig()->getItemInfo(thing.itemId).name, {50, 14}, {.size = 9, .width = 60});
}

void TradeSellItemPage::init() {
    setContentSize(ui().getSize(343, 260));
    RowList* grid = RowList::create(
        this, {.size = ui().getSize(339, 250), .cell = ui().getSize(66, 88), .columns = 5, .bar = true});
    grid->setPosition(ui().getSize(2), ui().getSize(8));
    grid->onTap = {this, &TradeSellItemPage::onBtnItemClick};
    grid->setRows(int(cells_.size()), [this](Node* cell, int index) { buildCell(cell, cells_[index]); });
}

void TradeSellItemPage::onBtnItemClick(int index) {
    const auto [itemId, count, piece] = cells_[index];
    // A thing with a piece number is sold under it, one without under its itemId. The dialog is
    // held weakly because it may be gone by the time the player answers.
    const auto launch = [what = piece ? piece : itemId, dialog = WeakPtr<Node>(getParent())](Pair& listing) {
        trade::requestSell(what, listing.getInt("num"), listing.getInt("price"));
        if (dialog) dialog->removeFromParent();
    };
    CommonUI::sharedCommonUI()->showTradeSellLaunchDlg(launch, itemId, count, piece != 0);
}
