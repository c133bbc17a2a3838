/*
 * Frames the merchant's dialog and swaps its page as answers arrive. init asks for the shelf and
 * at once draws what the model already has; a purchase asks again, and the list that follows
 * rebuilds the page.
 */
#include "UI/shop/BookDlg.h"

#include "UI/common/kit/DialogFrame.h"
#include "UI/common/kit/GuideSteps.h"
#include "UI/common/kit/ScreenKit.h"
#include "UI/shop/BookCenterPage.h"
#include "UI/shop/ShopRequests.h"

void BookDlg::init() {
    for (EventType type : {EventType_BookList, EventType_BookShopBuy}) registerEvent(type);
    const auto [background, closeButton] = DialogFrame::full(this, {.title = "书商", .titleBar = false});
    Rect shelf = ui().getSize(5, 45, 0, 246);
    // Keeps both margins equal: a background 400 wide and a converted x of 10 give 380.
    shelf.width = background->getContentSize().width - 2 * shelf.x;
    ui().drawFrameInRect(background, shelf);
    GuideSteps::create(this)->add({2005}, closeButton);
    shop::requestBooks();
    refreshPage();
}

void BookDlg::refreshPage() {
    removeChild(page_);
    page_ = BookCenterPage::create(this);
}

void BookDlg::onEventFired(EventType type, IPair*) {
    if (type == EventType_BookShopBuy)
        shop::requestBooks();
    else
        refreshPage();
}
