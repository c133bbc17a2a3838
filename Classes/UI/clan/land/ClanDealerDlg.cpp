/*
 * Shows the merchant's six places, the player's contribution and the time he stays, and sends a
 * purchase by the index of its place. Each of the three parts has its own show method, which reads
 * the model again, and onEventFired picks the one that an event concerns. Nothing is deducted here
 * after a purchase: the new stock and contribution appear when their own events arrive.
 */
#include "UI/clan/land/ClanDealerDlg.h"

#include "UI/clan/ClanLook.h"
#include "UI/clan/land/LandRequests.h"
#include "UI/common/kit/DialogFrame.h"
#include "base/Log.h"
#include "config/ConfigManager.h"
#include "config/ItemConfig.h"
#include "logic/DataManager.h"
#include "logic/GameLogic.h"
#include "logic/records/Clan.h"
#include "logic/records/CountdownId.h"

using clan::leftAligned, clan::outlined;

// A place without a good is sold out.
static ClanDealerItem goodAt(int index) {
    const auto& goods = model().getClanDealer().saleItems;
    const auto found = goods.find(index);
    return found == goods.end() ? ClanDealerItem() : found->second;
}

// Looks the good up again at the moment of the tap, so price and stock are the model's current
// ones and not those drawn. A contribution equal to the price is enough: 50 buys at 50, 49 is
// refused.
static void buy(int index) {
    const ClanDealerItem good = goodAt(index);
    if (model().getClanSelfInfo().proffer < good.price) return clan::prompt("您当前的帮贡不足，无法购买该商品");
    if (good.remain == 0) return clan::prompt("抱歉，该商品已经被抢购一空，下次请下手快点吧");
    clanLand::requestBuy(index);
}

void ClanDealerDlg::init() {
    for (EventType type : {EventType_UserBuffUpdate, EventType_LandDealerAppear, EventType_LandDealerBuySucceed,
                           EventType_ClanInfoUpdata})
        registerEvent(type);
    DialogFrame::full(this, {.title = "神 秘 商 人", .closeByTouchOut = false});
    clan::drawFrame(this, {6, 46, 468, 239});
    // The goods have a layer of their own, so showGoods() can clear it without touching the frame
    // or the labels.
    shelf_ = put(this, ui().createLayer(480, 320), {0, 0});
    contribution_ = putText(this, "", {2.9f, 7.5f}, outlined(leftAligned(13)));
    timeLeft_ = putText(this, "", {97.8f, 7.5f},
                        {.size = 13, .colour = UIAdapter::light, .align = Align::Right, .outline = true});
    showGoods();
    showContribution();
    showTimeLeft();
}

void ClanDealerDlg::showGoods() {
    constexpr int places = 6;
    shelf_->removeAllChildren();
    for (int i = 0; i < places; ++i) {
        Layer* cell = ui().createFrameLayer(193, 61, /*style*/ 3);
        // Two columns and three rows: place 3 has i % 2 = 1 and i / 2 = 1, so it stands at 52.8,
        // 42.
        drawGood(put(shelf_, cell, {7 + 45.8f * float(i % 2), 65 - 23 * float(i / 2)}), i);
    }
}

void ClanDealerDlg::drawGood(Node* cell, int index) {
    const ClanDealerItem good = goodAt(index);
    const int item = int(good.item_id);
    Sprite* frame =
        clan::putFramed(cell, item ? GameLogic::sharedGameLogic()->getItemFile(item) : "", {16.58f, 50}).frame;
    putText(frame, format("%u / %u", good.remain, good.item_num), {50, 22}, {.size = 13, .outline = true});
    putText(cell, tables().getItemConfig()->getItemInfo(item).name, {33.16f, 77.86f}, outlined(leftAligned(14)));
    putText(cell, format("%u帮贡", good.price), {33, 35.24f}, outlined(leftAligned(12)));

    // The button keeps the index alone, which buy() turns into a good when it is pressed.
    TextButton* button = ui().createCommonButton(good.remain ? "购 买" : "已售完", [index] { buy(index); });
    putControl(this, cell, button, {82, 35.24f});
    // What follows is for a sold-out good, whose button stays in place but grey and disabled.
    if (good.remain) return;
    button->setDisable(true);
    button->setTextColor(clan::grey);
}

void ClanDealerDlg::showContribution() {
    contribution_->setString(format("当前帮贡 : %u", model().getClanSelfInfo().proffer));
}

void ClanDealerDlg::showTimeLeft() {
    timeLeft_->setString("神秘商人出现剩余时间 : " + ui().getTime(int(model().buffSecondsLeft(Countdown_Merchant))));
}

void ClanDealerDlg::onEventFired(EventType type, IPair*) {
    switch (type) {
        case EventType_LandDealerAppear:
            return showGoods();
        case EventType_LandDealerBuySucceed:
            return notice("购买成功 !");
        case EventType_ClanInfoUpdata:
            return showContribution();
        default:
            // Of the registered events only EventType_UserBuffUpdate gets here. It refreshes the
            // countdown, and once no seconds are left it closes the shop.
            return model().buffSecondsLeft(Countdown_Merchant) ? showTimeLeft() : close();
    }
}
