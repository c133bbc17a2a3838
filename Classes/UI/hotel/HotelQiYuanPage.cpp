/*
 * Lists the wishes from the config table and sells them for wish points. A purchase is checked
 * against the points in the model, sent to the server, and reported when EventType_HotelQiYuan
 * brings the result. The same event with another opcode renews the line with the points.
 */
#include "UI/hotel/HotelQiYuanPage.h"

#include "UI/common/kit/ItemCell.h"
#include "UI/common/kit/RowList.h"
#include "UI/hotel/HotelRequests.h"
#include "base/Log.h"
#include "config/ConfigManager.h"
#include "config/HotelQiYuanConfig.h"
#include "config/ItemConfig.h"
#include "core/CommonUI.h"
#include "logic/DataManager.h"
#include "logic/GameLogic.h"
#include "logic/records/Hotel.h"

namespace {
enum Operation { Points, Purchase };
enum Result { Bought, TooFewPoints };

void buy(const QiYuanItem& wish) {
    // Ids below 1 stand for no wish, so nothing is sent for them.
    if (wish.id < 1) return;
    // Widened to 64 bits, so that the unsigned points and the price are compared by their values.
    if (std::int64_t(model().getHotelData().wishPoints) < wish.price) return notice("祈愿点不足");
    // No points are taken off here; the balance in the model is left to the server's answer.
    hotel::requestWish(wish.id);
    CommonUI::sharedCommonUI()->showPendingWithoutEvent(0.2f);
}

void tellPurchase(int result, int id) {
    if (result != Bought) return notice(result == TooFewPoints ? "祈愿点不足" : "未知错误");
    const QiYuanItem& wish = tables().getHotelQiYuanConfig()->getQiYuanItem(id);
    // An id that the table does not know gives no notice, although the server reported success.
    if (wish.id) notice(tables().getItemConfig()->getItemInfo(wish.itemId).name + "购买成功");
}
}  // namespace

void HotelQiYuanPage::init() {
    registerEvent(EventType_HotelQiYuan);
    setContentSize(ui().getSize(480, 290));
    const std::vector<QiYuanItem> wishes = tables().getHotelQiYuanConfig()->getQiYuanItemList();
    list_ = RowList::create(this, {.size = ui().getSize(470, 220), .cell = ui().getSize(220, 70), .columns = 2});
    list_->setPosition(ui().getSize(5), ui().getSize(62));
    // The list of wishes is copied into the row builder, because the local one ends with init.
    list_->setRows(int(wishes.size()), [this, wishes](Node* cell, int i) { createItemLayer(cell, wishes[size_t(i)]); });
    points_ = putText(this, "", {50, 10}, {.size = 13, .colour = UIAdapter::light});
    // Shows the points already in the model at once, then asks the server for the current number.
    // The label must exist before this call.
    showPoints();
    hotel::requestWishPoints();
}

void HotelQiYuanPage::createItemLayer(Node* cell, const QiYuanItem& wish) {
    Node* block = ui().createFrameLayer(190, 60);
    cell->addChild(block);
    block->setPosition(ui().getSize(30), 0);

    const ItemInfo item = tables().getItemConfig()->getItemInfo(wish.itemId);
    auto* icon = list_->putControl(block, ItemCell::create(wish.itemId, {.rule = ItemInfoRule::Ordinary}), {20, 50});
    // A level of 0 means that the item is no jewel and gets no level picture.
    if (const int level = GameLogic::sharedGameLogic()->isJewlItem(wish.itemId))
        putPicture(icon, format("common/level/%d.png", level), {30, 25}, 5);
    putText(block, item.name, {39, 79},
            {.size = 13, .colour = ui().getColorByItemColorType(item.color), .align = Align::Left});
    putText(block, std::to_string(wish.price), {40, 45}, {.colour = UIAdapter::light, .align = Align::Left});
    putPicture(block, "icon/DragonSoul.png", {61, 44});
    // The button keeps its own copy of the wish, since the reference is only good while the cell
    // is being built.
    list_->putButton(block, "购买", [wish] { buy(wish); }, {81, 28});
}

void HotelQiYuanPage::showPoints() {
    points_->setString(format("拥有祈愿点数: %u", model().getHotelData().wishPoints));
}

void HotelQiYuanPage::onEventFired(EventType, IPair* payload) {
    // The opcode tells the two answers apart: 0 carries the points and 1 the result of a purchase.
    if (payload->getInt("opcode") == Points) showPoints();
    if (payload->getInt("opcode") == Purchase) tellPurchase(payload->getInt("ret"), payload->getInt("id"));
}
