/*
 * Asks how many of one item to buy and passes the order on as a Pair. The constructor reads the
 * offer, init draws it, and count_ holds the number, whether it comes from the buttons, the
 * maximum or the keyboard. The purchase button checks the typed text, the count and the bag before
 * answer_ gets the order. shop::offer packs the goods and gives CommonUI a callback that buys them
 * and then runs the handler of whoever made the offer.
 */
#include "UI/shop/ShopBuyTipDlg.h"

#include "UI/common/kit/CountStepper.h"
#include "UI/common/kit/DialogFrame.h"
#include "UI/common/kit/ItemCell.h"
#include "UI/common/kit/KeyboardLift.h"
#include "UI/common/kit/ScreenKit.h"
#include "base/Log.h"
#include "config/ConfigManager.h"
#include "config/ItemConfig.h"
#include "core/CommonUI.h"
#include "core/Openers.h"
#include "logic/Bag.h"
#include "logic/GameLogic.h"
#include "logic/rules/ShopRules.h"

static const Opens<&ShopBuyTipDlg::create> opener(openers::shopBuyTipDlg);

ShopBuyTipDlg::ShopBuyTipDlg(Node* parent, Callback answer, const Pair& offer)
    : Dialog(parent, Level::thirdPopUp),
      answer_(std::move(answer)),
      itemId_(offer.getInt("itemId")),
      price_(offer.getInt("price")),
      priceItemId_(offer.getInt("priceItemId")),
      type_(offer.getInt("type")) {}

void ShopBuyTipDlg::init() {
    registerEvent(EventType_QueryUIObject);
    DialogFrame::small(this);
    putText(this, "购 买", {50, 85}, {.size = 14, .colour = UIAdapter::light});
    showItem();
    addCount();
    putButton(this, "购 买", {this, &ShopBuyTipDlg::onBtnPhurchaseClick}, {50, 16});
}

void ShopBuyTipDlg::showItem() {
    GameLogic* logic = GameLogic::sharedGameLogic();
    ItemCell* cell = put(this, ItemCell::create(itemId_), {20, 50});
    cell->setDisable(true);
    // The result doubles as the number of the badge picture; 0 means no badge.
    if (const int level = logic->isJewlItem(itemId_))
        putPicture(cell, format("common/level/%d.png", level), {30, 25}, 5);

    // Name, price and currency follow each other on one line.
    Point next = ui().getSize(80, 80, 0, 0).origin();
    // Each node starts where the last one ended, plus the gap: one that begins at 80 and is 60
    // wide, with a gap of 5, puts the next at 145. The width is measured here, so text and scale
    // must be final before the call.
    const auto append = [&](Node* node, float gap) {
        node->setAnchor({0, 0.5f});
        node->setPosition(next);
        next.x = node->getBoundingBox().right() + ui().getSize(gap);
    };
    const ItemInfo item = tables().getItemConfig()->getItemInfo(itemId_);
    append(putText(this, item.name, {}, {.size = 13, .colour = ui().getColorByItemColorType(item.color)}), 5);
    append(putText(this, std::to_string(price_), {}), 1);
    const bool paidInKind = ShopRules::isExchange(type_) && priceItemId_ > 0;
    Sprite* icon = putPicture(this, paidInKind ? logic->getItemFile(priceItemId_) : ShopRules::currencyIcon(type_), {});
    // Brings an item picture to a width of 30: one of 120 gets the scale 0.25.
    if (paidInKind) icon->setScale(30 / icon->getContentSize().width);
    append(icon, 0);
}

void ShopBuyTipDlg::addCount() {
    constexpr float y = 40;
    count_ = CountStepper::create(this, {.lowest = 0, .highest = [] { return ShopRules::mostAtOnce; }, .digits = 2});
    // Remembers the last count, to which acceptTyped returns when the text is no number.
    count_->onChange = [this](int count) { lastCount_ = count; };
    count_->addCutButton(40, y);
    count_->addAddButton(69, y);
    putPictureButton(this, "common/max.png", {this, &ShopBuyTipDlg::onBtnMaxClick}, {81, y});

    TextField* field = put(this, ui().createTextField("", 40, 14, 14), {54, y}, 2);
    const char* picture = "common/num_input.png";
    auto* box = SpriteButton::buttonWithFiles({field, [field] { field->attachKeyboard(); }}, picture, picture);
    putControl(this, box, {54, y})->setScaleX(1.2f);
    count_->showIn(field);
    // Set after onChange and the field are connected, so that both receive the starting count.
    count_->setCount(1);
    KeyboardLift::create(this, ui().getSize(30), /*seconds*/ 0.3f)->onClosed = [this] { acceptTyped(); };
}

bool ShopBuyTipDlg::acceptTyped() {
    // Copied first, because read may change the count, and onChange would then overwrite
    // lastCount_.
    const int before = lastCount_;
    if (count_->read() != CountStepper::Typed::NoNumber) return true;
    count_->setCount(before);
    notice("输入有误，请重新输入");
    return false;
}

void ShopBuyTipDlg::onBtnMaxClick() {
    count_->setCount(ShopRules::affordable(type_, price_, priceItemId_));
}

void ShopBuyTipDlg::onBtnPhurchaseClick() {
    // The text is read first, as the field may hold a number that the stepper has not taken over
    // yet. A refused text ends the purchase with a notice, a count of 0 without one.
    if (!acceptTyped() || count_->getCount() < 1) return;
    // One free slot is required whatever the item and the count.
    if (Bag::freeSlots() <= 0) return notice("您的背包空间不足");
    Pair purchase;
    purchase.set("num", count_->getCount());
    purchase.set("itemId", itemId_);
    purchase.set("type", type_);
    purchase.set("price", price_);
    if (priceItemId_) purchase.set("priceItemId", priceItemId_);
    // Called before close, while the dialog that owns answer_ is sure to exist.
    answer_(purchase);
    close();
}

void ShopBuyTipDlg::onEventFired(EventType, IPair* payload) {
    // Answers a query for this dialog by name: the flag is set only if the dialog is there to hear
    // the event.
    if (payload && payload->getString("object") == "ShopBuyTipDlg")
        GameLogic::sharedGameLogic()->setTempQueryBoolData("ShopBuyTipDlg", true);
}

void shop::offer(int itemId) {
    GameLogic* logic = GameLogic::sharedGameLogic();
    const int price = logic->getPriceByItemId(itemId);
    // A negative price means that the shop does not sell the item; a price of 0 would still open
    // the dialog.
    if (price < 0) return notice(tables().getItemConfig()->getItemInfo(itemId).name + "不足，商城暂无出售");
    offer(itemId, price, logic->getShopTypeByItemId(itemId));
}

void shop::offer(int itemId, int price, int shopType, Handler<> bought) {
    Pair goods;
    goods.set("itemId", itemId);
    goods.set("price", price);
    goods.set("type", shopType);
    // Captures copies, because the order may come after this function has returned. The handler
    // runs right after buyItem and does not wait for a result.
    const auto buy = [=](Pair& order) {
        Bag::buyItem(itemId, order.getInt("num"), shopType);
        bought();
    };
    CommonUI::sharedCommonUI()->showShopButTipDlg(buy, goods);
}
