#include "UI/trade/TradeSaleListPage.h"

#include <algorithm>

#include "UI/common/kit/DrawnPieces.h"
#include "UI/common/kit/ItemCell.h"
#include "UI/common/kit/RowList.h"
#include "UI/shop/GoodsInfo.h"
#include "UI/trade/ListingLook.h"
#include "UI/trade/TradeRequests.h"
#include "base/Log.h"
#include "logic/DataManager.h"
#include "logic/records/Daily.h"
#include "logic/records/Player.h"
#include "logic/rules/TradeRules.h"

namespace {

struct SelectorPlace {
    const char* caption;
    float captionY, y;         // percents
    float frameY, optionsTop;  // design units
};
// By TradeSearch::Condition.
constexpr SelectorPlace selectorPlaces[]{{"物品类别", 93, 86, 238, 240},
                                         {"物品小类", 77, 70, 192, 194},
                                         {"职业", 61, 54.5f, 146, 148},
                                         {"品质", 45, 38.5f, 100, 103}};
constexpr float columnX = 14;
const TextLook captionLook{.size = 10, .colour = UIAdapter::light};

void showInfo(Node* parent, const ItemStruct& offered) {
    const int itemId = int(offered.itemId);
    if (TradeRules::isPiece(offered))
        openItemInfo(parent, offered.eq);
    else
        openItemInfo(parent, itemId, goodsInfoRule(itemId));
}

void buy(std::uint32_t listingId, std::uint32_t price) {
    if (model().getUser().gold < price) return notice("仙石不够！");
    trade::requestBuy(listingId);
}

}  // namespace

TradeSaleListPage* TradeSaleListPage::create(Dialog* dialog, TradeSearch& search) {
    auto* page = autoreleased(new TradeSaleListPage(dialog, search));
    page->init();
    return page;
}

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
        const Press toggle(this, [this, i] { options_ ? closeOptions() : openOptions(Condition(i)); });
        auto& [button, text, arrow] = selectors_[i];
        button =
            putControl(this, SpriteButton::buttonWithColor(toggle, ui().getSize(96, 19)), {columnX, place.y + 0.5f});
        text = putText(button, "", {-4, 0}, {.size = 14, .colour = UIAdapter::light});
        arrow = putPicture(button, "trade/button-list.png", {40, 0});
    }
    ui().drawFrameInRect(this, ui().getSize(16, 54, 100, 30));
    putText(this, "搜索指定道具", {columnX, 31}, captionLook);
    keyBox_ = putControl(this, ui().createEditBox({75, 19}), {13.9f, 23.5f});
    keyBox_->setText(search_.searchKey);
    keyBox_->setDelegate(this);
    searchButton_ = putButton(this, "搜 索", {this, &TradeSaleListPage::onBtnSearchClick}, {columnX, 10});
}

// A touch reaches every control of a page, also those under the open list, so they are switched off meanwhile.
void TradeSaleListPage::refreshSearch() {
    for (int i = 0; i < TradeSearch::conditionCount; ++i) {
        const auto options = search_.options(Condition(i));
        const auto [button, text, arrow] = selectors_[i];
        text->setString(options.empty() ? "----" : options[search_.chosen[i]]);
        arrow->setVisible(!options.empty());
        button->setDisable(options.empty() || options_);
    }
    keyBox_->setVisible(!options_);
    searchButton_->setDisable(options_ != nullptr);
}

void TradeSaleListPage::openOptions(Condition condition) {
    constexpr int mostInSight = 5;
    const auto texts = search_.options(condition);
    const Size row = ui().getSize(76, 19);
    const Size view{row.width, row.height * float(std::min(int(texts.size()), mostInSight))};
    const Point corner{ui().getSize(27), ui().getSize(selectorPlaces[condition].optionsTop) - view.height};

    optionsBackground_ = putPicture(this, "chat/receiver-select-bk.png", {}, 99);
    optionsBackground_->setAnchor({});
    optionsBackground_->setPosition(corner);
    fitInto(optionsBackground_, view, Fit::Both);
    RowList* list = RowList::create(this, {.size = view, .cell = row});
    list->setZ(100);
    list->setPosition(corner);
    list->setRows(int(texts.size()), [texts](Node* line, int index) { putText(line, texts[index], {50, 50}); });
    list->onTap = {this, [this, condition](int option) {
                       search_.choose(condition, option);
                       closeOptions();
                   }};
    options_ = list;
    refreshSearch();
    selectors_[condition].button->setDisable(false);
}

void TradeSaleListPage::closeOptions() {
    removeFromTouchList(options_);
    removeChild(std::exchange(options_, nullptr));
    removeChild(std::exchange(optionsBackground_, nullptr));
    refreshSearch();
}

void TradeSaleListPage::onEditBox2End(EditBox2* box) {
    search_.searchKey = box->getText();
}

void TradeSaleListPage::onBtnSearchClick() {
    search_.scrolledAway = result_->getScrolledAway();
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

void TradeSaleListPage::refreshResult() {
    const auto listings = TradeRules::currentListings();
    result_->setRows(int(listings.size()), [this, listings](Node* row, int index) { buildRow(row, listings[index]); });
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
    if (TradeRules::isOwn(listing))
        result_->putButton(row, "撤 销", [id = listing.id] { trade::requestWithdraw(id); }, {87.5f, 50});
    else
        result_->putButton(row, "购 买", {this, [this, listing] { onBtnBuyClick(listing); }}, {87.5f, 50});
    putPicture(row, "trade/line.png", {50, 0});
}

void TradeSaleListPage::turnPage(int by) {
    const int start = search_.start + by * TradeSearch::pageSize;
    if (start < 0 || (by > 0 && start >= search_.totalNum)) return;
    search_.start = start;
    trade::requestListings(search_, start);
}

void TradeSaleListPage::onBtnBuyClick(const TradeSaleListStruct& listing) {
    search_.scrolledAway = result_->getScrolledAway();
    ask({.title = "提示",
         .text = format("确认花费%u仙石购买吗?", listing.price),
         .yes = [id = listing.id, price = listing.price] { buy(id, price); }});
}
