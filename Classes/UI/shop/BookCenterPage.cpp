/*
 * Draws up to six books from the model's shelf, with the purse, the countdown to the free refresh
 * and the refresh button below. Books and purse are a snapshot: the page listens for no events, so
 * a changed shelf needs a new page. Taps go to buy and refreshShelf, which look at the model again
 * before they send anything.
 */
#include "UI/shop/BookCenterPage.h"

#include <algorithm>

#include "UI/common/base/Dialog.h"
#include "UI/common/kit/Countdown.h"
#include "UI/common/kit/GuideSteps.h"
#include "UI/common/kit/ItemCell.h"
#include "UI/common/kit/ScreenKit.h"
#include "UI/shop/GoodsInfo.h"
#include "UI/shop/ShopRequests.h"
#include "config/ConfigManager.h"
#include "config/ItemConfig.h"
#include "core/CommonUI.h"
#include "logic/DataManager.h"
#include "logic/GameLogic.h"
#include "logic/records/Player.h"
#include "logic/records/Shop.h"

namespace {

// Two across and three down, in shelf order: place 3 is on the right of the second row. The index
// is also what a purchase sends, so the order must stay that of the shelf.
constexpr Point places[]{{27.1f, 85}, {72.5f, 85}, {27.1f, 58}, {72.5f, 58}, {27.1f, 31}, {72.5f, 31}};

// Where a newcomer's first shelf has the book of his career.
int guidedPlace() {
    const int career = GameLogic::sharedGameLogic()->getMyCareer();
    // Places 0, 2 and 4 are the left column; a career other than 1 and 2 gets 4.
    return career == 1 ? 0 : career == 2 ? 2 : 4;
}

void buy(int place, int price) {
    // cmp_less compares the true values even if one type is signed and the other is not. An exact
    // purse is enough: 500 taels buy a book for 500.
    if (std::cmp_less(model().getUser().tael, price))
        CommonUI::sharedCommonUI()->showMsgDlg("没有足够的银两购买该书籍！");
    else
        shop::requestBuyBook(place);
}

void refreshShelf() {
    const auto isFine = [](const BookSlot& book) {
        return tables().getItemConfig()->getItemInfo(book.itemId).color > 2;
    };
    // One book with a colour of 3 or more is enough to ask first, since new books would take its
    // place.
    if (std::ranges::any_of(model().getBookData().shelf, isFine))
        ask({.title = "提示", .text = "书店中有高级图书,是否继续刷新?", .yes = shop::requestNewBooks});
    else
        shop::requestNewBooks();
}

}  // namespace

BookCenterPage* BookCenterPage::create(Dialog* dialog) {
    auto* page = autoreleased(new BookCenterPage(dialog));
    page->setContentSize({dialog->getContentSize().width, dialog->getContentSize().height - ui().getSize(32)});
    page->init();
    return page;
}

void BookCenterPage::init() {
    SpriteButton* buyButtons[std::size(places)]{};
    auto book = model().getBookData().shelf.begin();
    // Stops at whichever ends first, the places or the shelf. An entry with item 0 leaves its
    // place blank, and the books behind it keep their own numbers.
    for (int place = 0; place < std::ssize(places) && book != model().getBookData().shelf.end(); ++place, ++book)
        if (book->itemId) buyButtons[place] = addBook(place, *book);
    addBottomRow();

    const int guided = guidedPlace();
    GuideSteps::create(this)->add({2004}, buyButtons[guided], [guided] { shop::requestBuyBook(guided); });
}

SpriteButton* BookCenterPage::addBook(int place, const BookSlot& book) {
    const ItemInfo item = tables().getItemConfig()->getItemInfo(book.itemId);
    const ItemCellLook icon{.frame = "common/item_bk2.png", .rule = goodsInfoRule(book.itemId)};
    Sprite* card = putPicture(this, "book/button.png", places[place]);
    putControl(this, card, ItemCell::create(book.itemId, icon), {17.5f, 50});
    putText(card, item.name, {65, 72}, {.size = 14, .colour = ui().getColorByItemColorType(item.color)});
    putPicture(card, "icon/tael.png", {40, 25});
    putText(card, std::to_string(book.value), {53, 25});
    // The price is copied, because the book belongs to the model and may be replaced while the
    // button is still there.
    auto* button = ui().createCommonButton("购 买", [place, price = book.value] { buy(place, price); });
    return putControl(this, card, button, {78, 28});
}

void BookCenterPage::addBottomRow() {
    constexpr float y = 8;
    const TextLook light{.colour = UIAdapter::light};
    putText(this, std::to_string(model().getUser().tael), {7.5f, y}, light);
    putPicture(this, "icon/tael.png", {15, y});
    putText(this, "免费刷新时间", {40.5f, y}, light);
    // Starts blank; the countdown's callback is what writes the time into it.
    Label* time = putText(this, "", {57, y}, light);
    Countdown::create(this, model().getBookData().freeRefreshTime,
                      [time](int seconds) { time->setString(ui().getTime(seconds)); });
    putButton(this, "刷 新", refreshShelf, {88, y});
}
