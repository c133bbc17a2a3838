/*
 * Covers the market: the bytes of its requests, the search with its pages, buying, one's own
 * listings and putting something up for sale. Listings are made up here and delivered as server
 * answers, and the dialogs are then worked by touches. The server may name a listing by its id
 * alone if the client has seen it before, so several tests depend on what earlier answers have
 * left behind. Others check that a question or an open list keeps its meaning when a new answer
 * comes in between.
 */
#include "devserver/replies/Trade.h"
#include "UI/common/kit/RowList.h"
#include "UI/trade/TradeDlg.h"
#include "UI/trade/TradeRequests.h"
#include "UI/trade/TradeSellDlg.h"
#include "UI/trade/TradeSellItemLaunchDlg.h"
#include "app/TextDialog.h"
#include "logic/records/Pack.h"
#include "logic/records/Trade.h"
#include "logic/rules/TradeRules.h"
#include "tests/core/Traditional.h"
#include "tests/shop/ShopTest.h"

namespace {

using Listing = TradeSaleListStruct;
using TradeRules::Kind;

// The price is for the whole listing. A seller called 我 makes it the player's own.
Listing metal(std::uint32_t id, unsigned count, const char* seller = "别人") {
    return {.id = id, .name = seller, .price = 120, .is = {.itemId = 502, .itemNums = count}};
}
// The short form in which the server names a listing that the client should already know: an id
// and a flag, without item or price.
Listing known(std::uint32_t id) {
    return {.id = id, .hasNotify = 1};
}
// The i-th listing holds i pieces, so each row can be told from the others by its count.
std::vector<Listing> several(unsigned count) {
    std::vector<Listing> page;
    for (unsigned i = 1; i <= count; ++i) page.push_back(metal(i, i));
    return page;
}

struct shop_trade : ShopTest {
    // The answer's start and total decide which page the dialog believes to be on. The request
    // itself always begins at 0 and asks for ten rows.
    void openOn(const std::vector<Listing>& page, int start = 0, int total = 10) {
        TradeDlg::create(current(), 1);
        receive(replies::listings(start, total, page));
        EXPECT_EQ(sent(), "133:00000a00000000000000 ");
    }
    // As the device's text dialog, which a tap on a box has opened, may answer.
    static void answer(const std::string& text) {
        for (TextDialog* dialog : all<TextDialog>()) dialog->removeFromParent();
        EditBox2::answer(text);
    }
    static void type(EditBox2* box, const std::string& text) {
        box->onTouchDown();
        answer(text);
    }
    // A single piece is written as # and its id, a pile as item x count.
    static std::string cells(Kind kind) {
        std::string text;
        for (auto [item, count, piece] : TradeRules::sellable(kind))
            text += piece ? format("#%u ", piece) : format("%dx%d ", item, count);
        return text;
    }
};

}  // namespace

TEST_F(shop_trade, RequestsHaveTheirBytes) {
    // Category 10 goes out as 0b, for 0a is what the request for one's own listings uses. The text
    // follows its length of three bytes, and the other choices are sent in reverse order.
    trade::requestListings({.chosen = {10, 2, 0, 5}, .searchKey = "剑"}, 10);
    EXPECT_EQ(sent(), "133:0a000a000300e589910b050002 ");
    trade::requestListings({.chosen = {9, 1, 3, 0}}, 0);
    EXPECT_EQ(sent(), "133:00000a00000009000301 ");
    trade::requestOwnListings();
    EXPECT_EQ(sent(), "133:0000180000000a000000 ");
    trade::requestSell(502, 5, 120);
    EXPECT_EQ(sent(), "134:0100f601000005007800000001 ");
    // Buying and withdrawing share one message and differ only in the first byte.
    trade::requestBuy(9001);
    trade::requestWithdraw(9001);
    EXPECT_EQ(sent(), "135:0029230000 135:0129230000 ");
}

TEST_F(shop_trade, SubCategorySurvivesWhereItFitsAndPagesAreCounted) {
    // The sub-category 2 is kept in categories 4 and 9 and falls back to 0 in category 1.
    // Returning to 3 does not bring it back.
    TradeSearch search{.chosen = {3, 2, 0, 0}};
    for (auto [category, subCategory] : {std::pair{4, 2}, {9, 2}, {1, 0}, {3, 0}}) {
        search.choose(TradeSearch::Category, category);
        EXPECT_EQ(search.chosen[TradeSearch::SubCategory], subCategory) << category;
    }
    // Row 20 of 25 is on page 3 of 3. A start at or beyond the total, as 20 of 20, has no page and
    // shows 0.
    for (auto [start, total, text] : {std::tuple{0, 0, "0/0"}, {0, 10, "1/1"}, {20, 25, "3/3"}, {20, 20, "0/2"}})
        EXPECT_EQ((TradeSearch{.start = start, .totalNum = total}).pageCounter(), text);
}

TEST_F(shop_trade, PagingStopsAtBothEndsAndAnyOutcomeAsksAgain) {
    openOn(several(5), 20, 25);
    press("common/page_next.png");
    EXPECT_EQ(sent(), "");
    // Even a purchase that failed may mean that the list is out of date, so the same page is asked
    // for again: 14 is row 20.
    receive(replies::traded(replies::Deal::Bought, false));
    EXPECT_EQ(sent(), "133:14000a00000000000000 ");
    // Each press moves on at once, without waiting for an answer. The third finds the start at 0
    // and sends nothing.
    for (int i = 0; i < 3; ++i) press("common/page_pre.png");
    EXPECT_EQ(sent(), "133:0a000a00000000000000 133:00000a00000000000000 ");
}

TEST_F(shop_trade, YesBuysWhatWasAskedAboutWhateverCameSince) {
    const Listing unknownItem{.id = 5, .price = 1, .is = {.itemId = 29999, .itemNums = 1}};
    openOn({known(4), unknownItem, metal(0x80000001, 7)});
    // The listing known only by its id cannot be drawn and gets no row. The one whose item the
    // table lacks does.
    EXPECT_EQ(all<RowList>().at(0)->getRowCount(), 2);

    user.gold = 119;
    press("购 买");
    pass(0.1f);
    press("确 定");
    EXPECT_TRUE(notices("仙石不够！"));
    EXPECT_EQ(sent(), "");

    user.gold = 120;
    press("购 买");
    // The page changes under the open question. The answer must still buy 0x80000001, and its id
    // must not be mistaken for a negative number.
    receive(replies::listings(0, 3, several(3)));
    press("确 定");
    EXPECT_EQ(sent(), "135:0001000080 ");

    // Refused, it comes back as its id alone.
    receive(replies::listings(0, 1, {known(0x80000001)}));
    EXPECT_TRUE(find("太乙真金x7"));
}

TEST_F(shop_trade, ListOpensAtItsTopAndComesBackWithinItsRows) {
    openOn(several(10));
    RowList* list = all<RowList>().at(0);
    EXPECT_EQ(list->getScrolledAway(), 0);
    list->scrollAway(INFINITY);
    press("搜 索");
    const float row = ::ui().getSize(35);
    // Six rows fit, so of ten rows four are hidden, and of seven one. With two the list goes back
    // to its top instead of showing emptiness.
    for (auto [rows, hidden] : {std::pair{10, 4}, {7, 1}, {2, 0}}) {
        receive(replies::listings(0, rows, several(rows)));
        EXPECT_EQ(list->getScrolledAway(), hidden * row) << rows;
    }
}

TEST_F(shop_trade, SearchColumnRestsUnderAnOpenListAndOutlastsAnAnswer) {
    openOn({});
    // The select boxes lie 19 units from their captions, so the points are derived from the
    // captions.
    const Point search = at("搜 索"), career = at("职业") - Point(0, ::ui().getSize(19));
    const Point category = at("物品类别") - Point(0, ::ui().getSize(19));
    // A touch beside the list only closes it, also where its later options would lie if they were not scrolled away.
    for (Point beside : {search, at("品质") - Point(0, ::ui().getSize(19))}) {
        tap(category);
        pass(0.4f);
        EXPECT_TRUE(find("普 通"));
        tap(beside);
        pass(0.1f);
        EXPECT_FALSE(findsAny({"普 通", "白 色"}));
    }
    tap(category);
    pass(0.4f);
    tap(career);  // lies under the fifth option
    pass(0.1f);
    // The tap belonged to the open category list and not to the career box beneath it. The byte 04
    // in the search below is the fifth option, counted from 0.
    EXPECT_FALSE(find("儒"));
    EXPECT_EQ(sent(), "");

    // The text box waits for its text while an answer rebuilds the list, and the text must still
    // arrive in the search.
    all<EditBox2>().at(0)->onTouchDown();
    receive(replies::listings(0, 1, several(1)));
    answer("a");
    tap(search);
    EXPECT_EQ(sent(), "133:00000a0001006104000000 ");
}

TEST_F(shop_trade, OwnPageShowsWhatIsKnownUntilTheAnswerNamesWhatIsLeft) {
    openOn({metal(1, 1, "我"), metal(2, 2, "我"), metal(3, 3)});
    press("撤 销");
    EXPECT_EQ(sent(), "135:0102000000 ");
    receive(replies::listings(0, 1, {metal(3, 3)}));
    // Until the own listings have been answered, the page shows those remembered under the
    // player's name. The withdrawn one stays, since no answer has confirmed it yet.
    press("出售");
    EXPECT_TRUE(finds({"出售空间:2/12", "太乙真金x1", "太乙真金x2"}));
    EXPECT_FALSE(find("太乙真金x3"));
    // The answer is the truth about what is left: 1 is gone, 2 is filled in from memory, 9 is new.
    // 3 is someone else's and does not count. The page sorts by id, so 2 stands before 9.
    receive(replies::listings(0, 3, {metal(9, 9, "我"), known(2), known(3)}));
    EXPECT_TRUE(find("出售空间:2/12"));
    EXPECT_FALSE(findsAny({"太乙真金x1", "太乙真金x3"}));
    EXPECT_LT(at("太乙真金x2").x, at("太乙真金x9").x);
}

TEST_F(shop_trade, OnlyWhatIsUnboundIsOfferedTheBestFirst) {
    // A pile gives its item, then the bound and the unbound count. Of 502 only the 45 unbound
    // pieces are for sale, split into 20, 20 and 5, and 501 has none.
    for (PileItem stack : {PileItem{502, 3, 45}, {503, 0, 1}, {500, 0, 2}, {501, 9, 0}, {2901, 0, 1}, {29999, 0, 1}})
        model.getItems()[stack.itemId] = stack;
    const Equipment pieces[]{{2200, 30001}, {2200, 30002, 1}, {2200, 30003, 0, 1}, {2600, 30004}, {2200, 30005},
                             {2301, 30006}, {2304, 30007},    {1600, 30008},       {1503, 30009}};
    for (const Equipment& piece : pieces) model.getEquipments()[int(piece.itemId)] = piece;
    EXPECT_EQ(cells(Kind::Ordinary), "503x1 500x2 502x20 502x20 502x5 ");
    // 30002 is bound and missing. Of the equal pieces, 30003 leads because of its fourth value.
    EXPECT_EQ(cells(Kind::Equipment), "#30007 #30006 #30004 #30003 #30001 #30005 ");
    EXPECT_EQ(cells(Kind::Trump), "#30009 #30008 2901x1 ");
    EXPECT_EQ(cells(Kind::Gem), "");
}

TEST_F(shop_trade, ListingNeedsAPriceAndTakesOnlyDigits) {
    model.getItems()[502] = {502, 0, 400};
    TradeSellDlg::create(current());
    pass(0.1f);
    tap(all<RowList>().at(0)->getRow(0)->getWorldBox().centre());
    pass(0.1f);
    tap(at("个数"));  // a cell lies beneath
    // The touch on the caption must not go through to the cell and open a second dialog.
    ASSERT_EQ(all<TradeSellItemLaunchDlg>().size(), 1u);

    EditBox2 *count = all<EditBox2>().at(0), *price = all<EditBox2>().at(1);
    // Too large a number is cut to the limit, 20 pieces or a price of 9999. What is no plain
    // number leaves the old value, but an empty price stays empty and is refused when the sale is
    // started.
    for (auto [box, typed, shown] : {std::tuple{count, "35", "20"},
                                     {count, "5", "5"},
                                     {count, "-1", "5"},
                                     {price, "1e3", "2"},
                                     {price, "99999999999", "9999"},
                                     {price, "", ""}}) {
        type(box, typed);
        EXPECT_EQ(box->getText(), shown);
    }
    press("开始寄售");
    EXPECT_TRUE(notices("输入有误，请重新输入"));
    EXPECT_EQ(sent(), "");

    type(price, "120");
    press("开始寄售");
    EXPECT_EQ(sent(), "134:0100f601000005007800000001 ");
    fire(EventType_TradeSaleLaunch);
    pass(0.1f);
    EXPECT_TRUE(all<Dialog>().empty());
    // The fee is a tenth, rounded up: 11 costs 2.
    for (auto [total, fee] : {std::pair{0, 0}, {10, 1}, {11, 2}, {9999, 1000}}) EXPECT_EQ(TradeRules::fee(total), fee);
}

TEST_F(shop_trade, FeeIsToldInTraditionalCharacters) {
    // The object has to live until the dialog has been drawn, as its texts are built in that time.
    const Traditional language;
    ui->showTradeSellLaunchDlg({}, 502, 1, false);
    pass(0.1f);
    EXPECT_TRUE(find("費"));
}

TEST_F(shop_trade, ScriptsMayOpenTheListingDialogWithNothing) {
    // Without an item there is nothing to put up, so the button to start the sale is missing and
    // only closing is left.
    ui->showTradeSellLaunchDlg({}, 0, 1, false);
    pass(0.1f);
    EXPECT_FALSE(find("开始寄售"));
    press("aaa/tip/btn_close.png");
    // An unknown item with a negative count does get the button, but pressing it only closes the
    // dialog.
    ui->showTradeSellLaunchDlg({}, 29999, -5, true);
    pass(0.1f);
    press("开始寄售");
    EXPECT_TRUE(all<Dialog>().empty());
    EXPECT_EQ(sent(), "");
}
