/*
 * Builds the small form in which a player sets how many of an item to sell and for what total
 * price, and hands both to the callback given at creation. addForm lays out the stepper, the price
 * box and the fee line. Typed text comes back through the edit box delegate, where it is filtered
 * before the price or the stepper takes it. The fee line is redrawn when editing returns, not at
 * each key.
 */
#include "UI/trade/TradeSellItemLaunchDlg.h"

#include <algorithm>
#include <cstdlib>

#include "UI/common/base/Palette.h"
#include "UI/common/kit/CountStepper.h"
#include "UI/common/kit/DialogFrame.h"
#include "UI/common/kit/ItemCell.h"
#include "UI/common/kit/ScreenKit.h"
#include "config/ConfigManager.h"
#include "config/ItemConfig.h"
#include "core/Lang.h"
#include "core/Openers.h"
#include "logic/rules/TradeRules.h"

static const Opens<&TradeSellItemLaunchDlg::create> opener(openers::tradeSellItemLaunchDlg);

TradeSellItemLaunchDlg* TradeSellItemLaunchDlg::create(Node* parent, Callback answer, int itemId, int maxCount) {
    auto* dialog = autoreleased(new TradeSellItemLaunchDlg(parent, std::move(answer)));
    DialogFrame::small(dialog, {.size = {260, 160}});
    // Without an item the frame stays empty: count_ and priceBox_ remain null, and there is no
    // launch button that would read them. A negative maxCount becomes 0.
    if (itemId > 0) dialog->addForm(itemId, std::max(maxCount, 0));
    return dialog;
}

void TradeSellItemLaunchDlg::addForm(int itemId, int maxCount) {
    const TextLook light{.size = 14, .colour = UIAdapter::light};
    putText(this, tables().getItemConfig()->getItemInfo(itemId).name, {50, 85},
            {.size = 14, .colour = UIAdapter::light, .outline = true});
    put(this, ItemCell::create(itemId), {16, 58})->setDisable(true);

    constexpr float countY = 65, priceY = 47;
    putText(this, "个数", {34, countY}, light);
    count_ = CountStepper::create(this, {.lowest = 0, .highest = [maxCount] { return maxCount; }});
    count_->addCutButton(46, countY);
    count_->addAddButton(70, countY);
    count_->addMaxButton(82, countY);
    count_->showIn(addNumberBox({36, 25}, countY, 2));
    count_->setCount(1);

    putText(this, "总价", {34, priceY}, light);
    priceBox_ = addNumberBox({80, 27}, priceY, 4);
    // The price must be set before drawTaxLabel below, which reads it for the first fee.
    priceBox_->setText("2");
    priceBox_->setPlaceholder("4位数字");
    putPicture(this, "icon/gold.png", {78, priceY});

    drawTaxLabel();
    putButton(this, "开始寄售", {this, &TradeSellItemLaunchDlg::onBtnLaunchClick}, {50, 16});
}

EditBox2* TradeSellItemLaunchDlg::addNumberBox(Size size, float y, int digits) {
    EditBox2* box = putControl(this, ui().createEditBoxWithBackground(size, "common/num_input.png"), {58, y});
    box->setMaxLength(digits);
    box->setInputMode(EditBox2InputModeNumeric);
    box->setDelegate(this);
    return box;
}

void TradeSellItemLaunchDlg::drawTaxLabel() {
    removeChild(taxLabel_);
    const std::string fee = std::to_string(TradeRules::fee(getPrice()));
    const std::string text = Lang::sharedLang()->encode("卖出后需要支付 " + fee + " 仙石交易费");
    taxLabel_ = MultiColorLabel::createWithMultiColor(text, ui().getSize(11), UIAdapter::light, {{fee, palette::green}},
                                                      ui().getSize(180));
    addChild(taxLabel_, 2);
    taxLabel_->setPosition(ui().getSize(76), ui().getSize(58));
}

// The device's dialog is asked for a few digits, but may answer with anything.
void TradeSellItemLaunchDlg::onEditBox2TextChanged(EditBox2* box, const std::string& text) {
    // One foreign character, a minus or a point included, brings back the whole text saved when
    // editing began. Otherwise the price is cut to four digits, so 12345 becomes 1234, and an
    // empty count is left alone so that the player can clear the box and type anew.
    if (text.find_first_not_of("0123456789") != std::string::npos)
        box->setText(beforeTyping_);
    else if (box == priceBox_)
        box->setText(text.substr(0, box->getMaxLength()));
    else if (!text.empty())
        count_->read();
}

// An empty box reads as 0 here, just like a typed 0, so a caller that must tell them apart looks
// at the text.
int TradeSellItemLaunchDlg::getPrice() const {
    return std::atoi(priceBox_->getText().c_str());
}

void TradeSellItemLaunchDlg::onBtnLaunchClick() {
    // Left empty, it would be sent as 0 and give the thing away. Whoever types a 0 means it.
    if (priceBox_->getText().empty()) return notice("输入有误，请重新输入");
    Pair listing;
    listing.set("num", count_->getCount());
    listing.set("price", getPrice());
    answer_(listing);
    close();
}
