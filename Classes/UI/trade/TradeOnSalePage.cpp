/*
 * Shows the player's own listings as cards in two columns, each with a button to withdraw it,
 * above a line with the room in use and a button for selling more. Everything is read once in
 * init, so a change shows only when the page is built again. Withdrawing merely sends a request
 * and leaves the card where it is.
 */
#include "UI/trade/TradeOnSalePage.h"

#include "UI/common/kit/ItemCell.h"
#include "UI/common/kit/RowList.h"
#include "UI/trade/ListingLook.h"
#include "UI/trade/TradeRequests.h"
#include "base/Log.h"
#include "config/ScreenTables.h"
#include "core/CommonUI.h"
#include "logic/DataManager.h"
#include "logic/records/Player.h"
#include "logic/records/Trade.h"
#include "logic/rules/TradeRules.h"

static void buildCell(RowList* list, Node* cell, const TradeSaleListStruct& listing) {
    Layer* card = ui().createFrameLayer(200, 70);
    cell->addChild(card);
    card->setPositionX(ui().getSize(20));
    put(card, ItemCell::create(TradeRules::itemOf(listing.is)), {16, 51})->setDisable(true);
    const TextLook look{.size = 11, .align = Align::Left};
    putText(card, trade::nameAndCount(listing), {32.5f, 71}, look);
    trade::putPrice(card, listing, {32.5f, 50}, look);
    list->putButton(card, "撤 下", [id = listing.id] { trade::requestWithdraw(id); }, {78, 28.5f});
}

void TradeOnSalePage::init() {
    setContentSize(ui().getSize(480, 290));
    ui().drawFrame(this);
    ui().drawFrameInRect(this, ui().getSize(2, 40, 476, 248));

    const auto listings = TradeRules::ownListings(isAnswered_);
    // The room depends on the VIP level; three listings with room for eight read "3/8" below.
    const int count = int(listings.size()), room = TradeRules::getMaxSaleNumber(model().getUser().vipLevel);
    const TextLook look{.size = 13, .align = Align::Left};
    putText(this, ScreenTables::onSaleKeepTip, {6, 7}, look);
    putText(this, format("出售空间:%d/%d", count, room), {55, 7}, look);
    putButton(this, "出售道具", [] { CommonUI::sharedCommonUI()->showTradeSaleListDlg(); }, {90, 7});
    // The tip, the room and the selling button are already in place here, so an empty page still
    // lets the player offer something.
    if (listings.empty()) {
        putText(this, " 目前您没有出售任何道具", {51, 56}, {.size = 18});
        return;
    }
    RowList* list =
        RowList::create(this, {.size = ui().getSize(460, 238), .cell = ui().getSize(220, 74), .columns = 2});
    list->setPosition(ui().getSize(10), ui().getSize(42));
    // The listings are captured by value, so the callback does not depend on init's local vector.
    list->setRows(count, [list, listings](Node* cell, int index) { buildCell(list, cell, listings[index]); });
}
