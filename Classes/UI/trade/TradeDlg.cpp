/*
 * Runs the market dialog as a round of request and answer: opening, a change of tab or a finished
 * trade sends a list request, and the list event that comes back stores the paging numbers and
 * renews the page. The search lives here and is lent to the market page by reference, so its
 * conditions survive when that page is removed.
 */
#include "UI/trade/TradeDlg.h"

#include "UI/common/kit/DialogFrame.h"
#include "UI/common/kit/ScreenKit.h"
#include "UI/trade/TradeOnSalePage.h"
#include "UI/trade/TradeRequests.h"
#include "UI/trade/TradeSaleListPage.h"

TradeDlg* TradeDlg::create(Node* parent, int) {
    auto* dialog = autoreleased(new TradeDlg(parent));
    dialog->init();
    return dialog;
}

void TradeDlg::init() {
    for (EventType type : {EventType_SaleList, EventType_TradeSaleLaunch}) registerEvent(type);
    DialogFrame::full(this, {.titlePicture = "common/title/trade.png"});
    TabListPage::create(this, this, {{Market, "购买"}, {OwnListings, "出售"}}, tab_);
    requestList(0);
}

void TradeDlg::refreshPage(bool isAnswered) {
    removeChild(page_);
    if (tab_ == Market)
        page_ = TradeSaleListPage::create(this, search_);
    else
        page_ = TradeOnSalePage::create(this, isAnswered);
    ui().setLayerPosition(page_, 50, 46);
}

void TradeDlg::requestList(int start) {
    if (tab_ == Market)
        trade::requestListings(search_, start);
    else
        trade::requestOwnListings();
}

void TradeDlg::onTabListPageChanged(int key) {
    tab_ = key;
    // The page is built at once from what is already known; the answer to the request then
    // refreshes it.
    refreshPage(/*isAnswered*/ false);
    requestList(0);
}

void TradeDlg::onEventFired(EventType type, IPair* payload) {
    // Whether something was sold, bought or refused, the next list shows it.
    if (type == EventType_TradeSaleLaunch) return requestList(search_.start);
    // Stored before the refresh, because the market page's counter reads both numbers. While page_
    // is still null the cast below yields null too, so the first answer builds the page.
    search_.start = payload->getInt("start");
    search_.totalNum = payload->getInt("totalNum");
    // The search column stays, for the player may be typing in it.
    if (auto* market = dynamic_cast<TradeSaleListPage*>(page_))
        market->refreshResult();
    else
        refreshPage(/*isAnswered*/ true);
}
