/*
 * Tests the shops that sell for some currency: the purchase dialog, the lists handed to scripts,
 * the top-up page, limited offers and the bookshop. Server answers are fed in with receive(), the
 * player's purse and bag are set directly, and the outcome is read from the stage, the notices and
 * the bytes sent. Several tests repeat an answer or let a dialog vanish between question and
 * answer, since the screens must cope with both.
 */
#include <json/json.h>

#include "UI/common/script/MainUILuaInterface.h"
#include "UI/mail/MailDlg.h"
#include "UI/panels/LeftPanel.h"
#include "UI/shop/BookDlg.h"
#include "UI/shop/LuaShopDlgDataSender.h"
#include "UI/shop/PayRewardDlg.h"
#include "UI/shop/ShopBuyTipDlg.h"
#include "UI/shop/TimeLimitGiftFactor.h"
#include "core/Account.h"
#include "devserver/replies/Shops.h"
#include "input/TextField.h"
#include "logic/GameLogic.h"
#include "logic/records/Pack.h"
#include "logic/rules/ShopRules.h"
#include "script/ScriptHost.h"
#include "tests/shop/ShopTest.h"

class shop_merchants : public ShopTest {
protected:
    // The top-up page and the limited offers run scripts, so the host has to be up before a test
    // opens one.
    shop_merchants() { ScriptHost::get().start(); }

    // Opens the purchase dialog as a shop page would. The price item is left out when it is 0,
    // since the dialog hands all its values back and the key would show up in the result.
    void offer(int itemId, int price, int type, int priceItemId = 0) {
        Pair values;
        values.set("itemId", itemId);
        values.set("price", price);
        values.set("type", type);
        if (priceItemId) values.set("priceItemId", priceItemId);
        // The purchase is appended, so a callback that ran twice would be noticed.
        ui->showShopButTipDlg([this](Pair& purchase) { bought += purchase.getUrl(); }, values);
        pass(0.1f);
    }
    // Takes the last text button on the stage as the one that buys.
    void buy() { tap(all<TextButton>().back()->getWorldBox().centre()); }
    static bool asks() { return GameLogic::sharedGameLogic()->hasUIObject("ShopBuyTipDlg"); }

    std::string bought;
};

TEST_F(shop_merchants, MaxLooksAtThePurseOfTheShop) {
    // The taels do not fit into a signed 32-bit number, so a rule that narrowed them would see a
    // negative purse.
    user.gold = 250, user.coupon = 30, user.tael = 4000000000, user.achievement = 60, user.prestige = 90;
    user.moneyArena = 120;
    // Four bound and five unbound pieces both count as payment: nine pieces at 3 each buy 3.
    model.getItems()[502] = {502, 4, 5};
    // Each row gives the shop type, the price, the item paid with and the expected count. 250 gold
    // at 3 make 83, while the taels are held to 99. A price of 0 or below gives 0 instead of a
    // division, and so do types 10 and 16.
    for (auto [type, price, priceItem, most] : std::vector<std::array<int, 4>>{{2, 3, 0, 83},
                                                                               {2, 0, 0, 0},
                                                                               {2, -3, 0, 0},
                                                                               {4, 3, 0, 10},
                                                                               {5, 3, 0, 99},
                                                                               {6, 3, 0, 20},
                                                                               {7, 3, 0, 30},
                                                                               {8, 3, 502, 3},
                                                                               {10, 3, 0, 0},
                                                                               {15, 3, 0, 40},
                                                                               {16, 3, 502, 0}})
        EXPECT_EQ(ShopRules::affordable(type, price, priceItem), most) << type << " at " << price;
}

TEST_F(shop_merchants, PurchaseDialogHandsBackWhatCanBeBoughtAndNothingElse) {
    offer(502, 3, 2);
    press("common/max.png");
    buy();
    EXPECT_TRUE(asks()) << "an empty purse makes the count 0";

    // From 0, two steps give 2. That count outlasts the bad entry and the full bag below, as num=2
    // shows, and the empty purse does not stop it either.
    for (int i = 0; i < 2; ++i) press("common/add.png");
    all<TextField>().at(0)->setString("x");
    buy();
    EXPECT_TRUE(notices("输入有误，请重新输入"));

    user.capacity = 0;
    buy();
    EXPECT_TRUE(notices("您的背包空间不足"));
    EXPECT_EQ(bought, "");

    user.capacity = 1;
    buy();
    EXPECT_EQ(bought, "itemId=502&num=2&price=3&type=2");
    EXPECT_FALSE(asks());

    // An item that the table lacks, paid in kind.
    bought.clear();
    offer(29999, 5, 8, 502);
    // 99 is the most that can be entered, so the plus button leaves it there.
    all<TextField>().at(0)->setString("99");
    press("common/add.png");
    buy();
    EXPECT_EQ(bought, "itemId=29999&num=99&price=5&priceItemId=502&type=8");
    // The dialog only hands the purchase to its callback. Sending is left to the caller.
    EXPECT_EQ(sent(), "");
}

TEST_F(shop_merchants, ScriptsGetTheListsWithAllTheirOddities) {
    using Sender = LuaShopDlgDataSender;
    const auto present = [] {
        return format("%d%d%d", Sender::isShopDataExit(1), Sender::isShopDataExit(2), Sender::isShopDataExit(9));
    };
    // Before any list has arrived, 1 and 9 already count as present and 2 does not. Once the three
    // conversions have run, none does.
    EXPECT_EQ(present(), "101");
    EXPECT_EQ(Sender::convertShopItemDiscountToLongString() + Sender::convertShopItemNormalToLongString(3) +
                  Sender::convertShopItemExchangeToLongString(10),
              "");
    EXPECT_EQ(present(), "000");

    // The scripts' number is one above the server's: list 2 is read as 3, and list 9 as 10.
    receive(replies::goods(2, {{101, 20}, {102, 35}}));
    receive(replies::exchanges(9, {{301, 501, 2}}));
    receive(replies::discounts({{.itemId = 201, .price = 100, .flag = 1, .discountPrice = 80}}));
    receive(replies::discountLimits({{1, 3600, 0xFFFFFFFF}, {}, {}}));
    EXPECT_EQ(present(), "011");
    EXPECT_EQ(Sender::convertShopItemNormalToLongString(3), "101,20;102,35");
    EXPECT_EQ(Sender::convertShopItemExchangeToLongString(10), "301,501,2");
    // The limit 0xFFFFFFFF comes out as -1. Each row here ends with a semicolon, while the other
    // two lists put it only between rows.
    EXPECT_EQ(Sender::convertShopItemDiscountToLongString(), "201,100,1,-1,3600,80;");
}

TEST_F(shop_merchants, WhoHasPaidSeesOnlyTheTopUpActivities) {
    // A VIP level above 0 marks a player who has paid. With no activities there is no page to show
    // him.
    user.vipLevel = 1;
    PayRewardDlg::create(current());
    EXPECT_TRUE(all<LuaPage>().empty());

    enterScene();
    const auto activity = [](int id, int type) {
        ActInfo info{.id = id, .type = type, .name = format("活动%d", id)};
        info.data["fileName"] = "ActivityPage.lua";
        info.data["moduleName"] = "ActivityPage";
        info.data["content"] = format("内容%d", id);
        return info;
    };
    // The list is out of order, has an activity of another type and ends with one whose data is a
    // bare number. The page must open on 7, the lowest id of type 5.
    model.getActs() = {activity(12, 5), activity(3, 4), activity(7, 5), {.id = 20, .type = 5, .data = 4711}};
    PayRewardDlg* dialog = PayRewardDlg::create(current());
    pass(0.1f);
    EXPECT_TRUE(finds({"内容7", "活动12"}));
    EXPECT_FALSE(findsAny({"首充奖励", "活动3"}));
    dialog->onTabListPageChanged(20);  // its data is no object
    // An id that no activity has must leave the page open.
    fire(EventType_PayRewardDlg, {{"id", 100}});
    EXPECT_TRUE(dialog->isOnStage());

    enterScene();
    MainUILuaInterface::getSingleton()->openPayRewardDlg(current(), 12);
    pass(0.1f);
    EXPECT_TRUE(find("内容12"));
}

TEST_F(shop_merchants, OfferThatItsScriptHasClosedIsNotClosedAgain) {
    const auto open = [] {
        std::string ids;
        for (auto* dialog : all<TimeLimitGiftBase>()) ids += std::to_string(dialog->getArgInt("GiftId")) + " ";
        return ids;
    };
    Pair none;
    // Without offers nothing opens, and the result tells the caller so.
    EXPECT_FALSE(ui->showTimeLimitGiftDlg(none));
    receive(replies::gifts(3, {{30, 1, 0, 60}, {10, 1, 0, 60}, {20, 1, 0, 60}}));
    ui->showTimeLimitGiftDlg(none);
    pass(0.1f);
    const Rect box = all<TimeLimitGiftBase>().at(0)->getWorldBox();
    // A touch on the edge of the offer still belongs to it and does not close it. The offers come
    // in the order of their ids, so 10 is first.
    tap({box.right(), box.centre().y});
    EXPECT_EQ(open(), "10 ");

    // A second push lays its first offer over the open one, and that closes itself.
    ui->showTimeLimitGiftDlg(none);
    EXPECT_EQ(open(), "10 10 ");
    // The script removes the upper dialog by itself. The first tap after that must close the lower
    // one and move on to 20, not close the removed one again.
    ASSERT_TRUE(ScriptHost::get().runText("TimeLimitGiftDlg.dialog:removeFromParent()"));
    receive(replies::gifts(3, {}));
    for (const char* next : {"20 ", "30 ", ""}) {
        tap({1, 1});
        pass(0.1f);
        // The finger goes down where the tap was but moves 59 points, so it must not close the
        // offer that has only just appeared.
        touches::began(1, {1, 1});
        touches::moved(1, {60, 1});
        touches::ended(1, {60, 1});
        EXPECT_EQ(open(), next) << "who drags has not seen it yet";
    }
}

TEST_F(shop_merchants, OffersOpenOnceOverWhateverWasOpenedSince) {
    receive(replies::gifts(3, {{10, 3, 0, 60}}));
    LeftPanel::create(current());
    tap(at("home/left/limitGift.png"));
    MailDlg::create(current());
    // The first answer leaves one offer although the mail dialog has been opened since the tap,
    // and the same answer again adds no second one.
    for (int answer = 0; answer < 2; ++answer) {
        receive(replies::gifts(1, {{10, 3, 0, 60}}));
        EXPECT_EQ(all<TimeLimitGiftBase>().size(), 1u);
    }
}

TEST_F(shop_merchants, OnlyARisenNumberOfGiftsIsAnnounced) {
    Pair none;
    user.gold = 1000;
    receive(replies::gifts(3, {{10, 3, 0, 60}}));
    // Two dialogs for the same offer lie on top of each other, and only the upper one sees its
    // number rise from 0 to 1.
    ui->showTimeLimitGiftDlg(none);
    ui->showTimeLimitGiftDlg(none);
    pass(0.1f);
    press("购 买");
    receive(replies::gifts(3, {{10, 3, 1, 60}}));
    EXPECT_TRUE(notices("购买成功"));

    // The one below has not heard of it.
    all<TimeLimitGiftBase>().back()->close();
    // Enough time for the first notice to go, so that it cannot be taken for a second one.
    pass(10);
    press("购 买");
    // The number is still 1, so nothing is announced even after another press. The lower dialog
    // does correct its display.
    receive(replies::gifts(3, {{10, 3, 1, 60}}));
    EXPECT_FALSE(notices("购买成功"));
    EXPECT_TRUE(find("已购 1/3"));
}

TEST_F(shop_merchants, BooksKeepTheirPlacesAndNeedTheirTaels) {
    BookDlg::create(current());
    pass(0.1f);
    // Opening asks with 00, a refresh with 01.
    EXPECT_EQ(sent(), "236:00 ");
    EXPECT_TRUE(find("00:00:00"));
    press("刷 新");
    EXPECT_EQ(sent(), "236:01 ") << "an empty shelf is refreshed without a question";
    pass(0.5f);

    // Three empty places come before the only book. It must keep its index, which is the 03 in the
    // purchase below.
    receive(replies::books({2, {{}, {}, {}, {1204, 100}}}));
    // Reading the sent bytes also empties them, so whatever the answer has caused does not mix
    // with the next check.
    sent();
    // One tael short of the price: the dialog must say so instead of sending.
    user.tael = 99;
    press("购 买");
    pass(0.1f);
    EXPECT_TRUE(find("没有足够的银两购买该书籍！"));
    all<Dialog>().back()->close();
    user.tael = 100;
    press("购 买");
    receive(replies::bookBought(3, 1));
    EXPECT_EQ(sent(), "237:03 236:00 ");
    // A clock that stands at zero must not ask for the list again as time goes by.
    pass(3);
    EXPECT_TRUE(find("00:00:00"));
    EXPECT_EQ(sent(), "");

    // The page that asked is gone by the time of the answer.
    press("刷 新");
    receive(replies::books({}));
    sent();
    press("确 定");
    EXPECT_EQ(sent(), "236:01 ");
}
