/*
 * Builds the two halves of the market page: a column that edits the search lent by the dialog, and
 * a list of the listings last received. Choosing a condition or typing only alters that search;
 * this page requests a list when the search button or a page arrow is pressed. refreshResult
 * renews the rows and the counter alone, so an answer leaves the column untouched. In init the
 * widgets must be made before the two refresh methods fill them.
 */
#include "UI/trade/TradeSaleListPage.h"

#include "UI/common/kit/DropDownBox.h"
#include "UI/common/kit/ItemCell.h"
#include "UI/common/kit/RowList.h"
#include "UI/shop/GoodsInfo.h"
#include "UI/trade/ListingLook.h"
#include "UI/trade/TradeRequests.h"
#include "base/Log.h"
#include "logic/DataManager.h"
#include "logic/records/Player.h"
#include "logic/records/Trade.h"
#include "logic/rules/TradeRules.h"

namespace {

// The layout of one selector. A new search condition needs an entry in the table below, since
// addSearch walks it up to conditionCount.
struct SelectorPlace {
    const char* caption;
    float captionY, y;  // percents
    float frameY;       // design units
};
// By TradeSearch::Condition.
constexpr SelectorPlace selectorPlaces[]{
    {"物品类别", 93, 86, 238}, {"物品小类", 77, 70, 192}, {"职业", 61, 54.5f, 146}, {"品质", 45, 38.5f, 100}};
constexpr float columnX = 14;
const TextLook captionLook{.size = 10, .colour = UIAdapter::light};

// A piece is described from its own data in the offered record, other goods from their item id
// alone.
void showInfo(Node* parent, const ItemStruct& offered) {
    const int itemId = int(offered.itemId);
    if (TradeRules::isPiece(offered))
        openItemInfo(parent, offered.eq);
    else
        openItemInfo(parent, itemId, goodsInfoRule(itemId));
}

// Gold is compared when the player confirms, so what he spent while the question was open counts.
// Having exactly the price is enough: 100 gold buys at 100, while 101 brings the notice and sends
// nothing.
void buy(std::uint32_t listingId, std::uint32_t price) {
    if (model().getUser().gold < price) return notice("仙石不够！");
    trade::requestBuy(listingId);
}

}  // namespace

void TradeSaleListPage::init() {
    setContentSize(ui().getSize(480, 290));
    ui().drawFrame(this);
    addSearch();
    addResult();
    refreshSearch();
    refreshResult();
}

// --- The search column

void TradeSaleListPage::addSearch() {
    ui().drawFrameInRect(this, ui().getSize(2, 2, 120, 286));
    for (int i = 0; i < TradeSearch::conditionCount; ++i) {
        const SelectorPlace& place = selectorPlaces[i];
        ui().drawFrameInRect(this, ui().getSize(16, place.frameY, 100, 24));
        putText(this, place.caption, {columnX, place.captionY}, captionLook);
        const Press open(this, [this, i] { openOptions(Condition(i)); });
        // These names refer to the array's element, so the assignments below fill selectors_,
        // which refreshSearch needs later.
        auto& [button, text, arrow] = selectors_[i];
        button = putControl(this, SpriteButton::buttonWithColor(open, ui().getSize(96, 19)), {columnX, place.y + 0.5f});
        text = putText(button, "", {-4, 0}, {.size = 14, .colour = UIAdapter::light});
        arrow = putPicture(button, "trade/button-list.png", {40, 0});
    }
    ui().drawFrameInRect(this, ui().getSize(16, 54, 100, 30));
    putText(this, "搜索指定道具", {columnX, 31}, captionLook);
    EditBox2* keyBox = putControl(this, ui().createEditBox({75, 19}), {13.9f, 23.5f});
    // The page is built anew at each return to the tab, so the typed text has to come back from
    // the search.
    keyBox->setText(search_.searchKey);
    keyBox->setDelegate(this);
    putButton(this, "搜 索", {this, &TradeSaleListPage::onBtnSearchClick}, {columnX, 10});
}

void TradeSaleListPage::refreshSearch() {
    for (int i = 0; i < TradeSearch::conditionCount; ++i) {
        const auto options = search_.options(Condition(i));
        const auto [button, text, arrow] = selectors_[i];
        // A category without sub-categories has no options. The selector then shows dashes and is
        // disabled, and the chosen index is not used on the empty vector.
        text->setString(options.empty() ? "----" : options[search_.chosen[i]]);
        arrow->setVisible(!options.empty());
        button->setDisable(options.empty());
    }
}

void TradeSaleListPage::openOptions(Condition condition) {
    DropDownBox::Entries entries;
    // The key is the size before the entry is added, so keys run 0, 1, 2 and equal the option
    // index that choose() stores.
    for (const char* text : search_.options(condition)) entries.push_back({int(entries.size()), text});
    const DropDownBox::Look look{.picture = "chat/receiver-select-bk.png",
                                 .place = {columnX, selectorPlaces[condition].y - 4},
                                 .row = {90, 19},
                                 .mostInSight = 5,
                                 .textSize = 12};
    DropDownBox::create(this, look, entries, search_.chosen[condition], {this, [this, condition](int option) {
                                                                             // A new category can reset the sub-category and
                                                                             // change its options, so all selectors are
                                                                             // refreshed, not just this one.
                                                                             search_.choose(condition, option);
                                                                             refreshSearch();
                                                                         }});
}

void TradeSaleListPage::onEditBox2End(EditBox2* box) {
    // The search button reads searchKey and not the box, so the text has to be taken over here.
    search_.searchKey = box->getText();
}

void TradeSaleListPage::onBtnSearchClick() {
    // Only a search and a purchase keep the place of the list, which came with the game.
    search_.scrolledAway = result_->getScrolledAway();
    // New conditions may find fewer listings, so a search begins at the first one again.
    trade::requestListings(search_, 0);
}

// --- What was found

void TradeSaleListPage::addResult() {
    ui().drawFrameInRect(this, ui().getSize(130, 2, 346, 286));
    putText(this, "搜索结果", {62, 93.5f}, {.size = 14, .colour = UIAdapter::light});
    result_ = RowList::create(this, {.size = ui().getSize(320, 210), .cell = ui().getSize(320, 35), .bar = true});
    result_->setPosition(ui().getSize(148), ui().getSize(50));
    pageCounter_ = putText(this, "", {61.5f, 10}, {.size = 11});
    putPictureButton(this, "common/page_pre.png", {this, [this] { turnPage(-1); }}, {50, 10});
    putPictureButton(this, "common/page_next.png", {this, [this] { turnPage(1); }}, {73, 10});
}

// The search's start and totalNum must already hold the answer's values, as the counter is worked
// out from them.
void TradeSaleListPage::refreshResult() {
    const auto listings = TradeRules::currentListings();
    result_->setRows(int(listings.size()), [this, listings](Node* row, int index) { buildRow(row, listings[index]); });
    // Comes after setRows, so that the remembered position is applied to the new rows.
    result_->scrollAway(search_.scrolledAway);
    pageCounter_->setString(search_.pageCounter());
}

void TradeSaleListPage::buildRow(Node* row, const TradeSaleListStruct& listing) {
    const Press info(this, [this, offered = listing.is] { showInfo(getParent(), offered); });
    const ItemCellLook icon{.frame = "common/item_bk.png", .size = ui().getSize(33), .press = info};
    result_->putControl(row, ItemCell::create(TradeRules::itemOf(listing.is), icon), {5.5f, 50});
    const TextLook look{.colour = UIAdapter::light, .align = Align::Left};
    putText(row, trade::nameAndCount(listing), {12.5f, 50}, look);
    trade::putPrice(row, listing, {59.5f, 50}, look);
    // The player's own listings can turn up among the results; they offer withdrawal in place of
    // purchase.
    if (TradeRules::isOwn(listing))
        result_->putButton(row, "撤 销", [id = listing.id] { trade::requestWithdraw(id); }, {87.5f, 50});
    else
        result_->putButton(row, "购 买", {this, [this, listing] { onBtnBuyClick(listing); }}, {87.5f, 50});
    putPicture(row, "trade/line.png", {50, 0});
}

void TradeSaleListPage::turnPage(int by) {
    const int start = search_.start + by * TradeSearch::pageSize;
    // With 23 found, start goes 0, 10, 20; another step gives 30 and is ignored, as is -10 from
    // the first page. The total is not checked on the way back, so the player can leave a page
    // that lies past a shrunken total.
    if (start < 0 || (by > 0 && start >= search_.totalNum)) return;
    // Moved ahead of the answer, so a second quick press counts from the new page.
    search_.start = start;
    trade::requestListings(search_, start);
}

void TradeSaleListPage::onBtnBuyClick(const TradeSaleListStruct& listing) {
    // Kept for the list that the dialog requests after the purchase, which refreshResult then
    // scrolls to this place.
    search_.scrolledAway = result_->getScrolledAway();
    // The question holds only the id and the price, so it does not depend on the row, which an
    // answer may replace meanwhile.
    ask({.title = "提示",
         .text = format("确认花费%u仙石购买吗?", listing.price),
         .yes = [id = listing.id, price = listing.price] { buy(id, price); }});
}
