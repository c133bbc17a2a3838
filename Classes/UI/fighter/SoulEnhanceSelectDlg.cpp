/*
 * Lets the player choose how many of one material to use and hands the number to the devour
 * handler. The count starts at 1 and is limited by the amount held and by fighter::mostDevoured.
 * It is checked once more on confirming, and a refused count leaves the dialog open.
 */
#include "UI/fighter/SoulEnhanceSelectDlg.h"

#include "UI/common/kit/CountStepper.h"
#include "UI/common/kit/DialogFrame.h"
#include "UI/common/kit/ItemCell.h"
#include "UI/common/kit/ScreenKit.h"
#include "UI/common/widgets/EditBox2.h"
#include "UI/fighter/FighterRequests.h"
#include "config/ConfigManager.h"
#include "config/ItemConfig.h"

SoulEnhanceSelectDlg* SoulEnhanceSelectDlg::create(Node* parent, const Bag::Cell& material, Handler<int> devour) {
    auto* dialog = autoreleased(new SoulEnhanceSelectDlg(parent, std::move(devour)));
    dialog->build(material);
    return dialog;
}

void SoulEnhanceSelectDlg::build(const Bag::Cell& material) {
    DialogFrame::small(this, {.size = {260, 160}});
    putText(this, tables().getItemConfig()->getItemInfo(material.itemId).name, {50, 85}, {.size = 14, .outline = true});
    putControl(this, ItemCell::create(material.itemId, {.bound = material.bound}), {18, 55});

    const int most = std::min(material.count, fighter::mostDevoured);
    // The limit is fixed when the dialog is built and does not follow later changes in the bag.
    count_ = CountStepper::create(this, {.lowest = 0, .highest = [most] { return most; }});
    EditBox2* box = putControl(this, ui().createEditBox({50, 25}), {55, 55});
    box->setInputMode(EditBox2InputModeNumeric);
    count_->showIn(box);
    count_->setCount(1);
    count_->addCutButton(39, 55);
    count_->addAddButton(71, 55);
    count_->addMaxButton(86, 55);

    putButton(this, "确定吞噬", {this, &SoulEnhanceSelectDlg::onBtnConfirmClick}, {35, 22});
    putButton(this, "取  消", {this, &Dialog::close}, {65, 22});
}

void SoulEnhanceSelectDlg::onBtnConfirmClick() {
    // A typed number can be beyond the limit, so that is asked before the count is used.
    if (count_->check() == CountStepper::Typed::TooLarge) return notice("不能超过最大数量");
    // The stepper goes down to 0, so zero has to be refused here.
    if (count_->getCount() < 1) return notice("不能小于1");
    // The handler belongs to the dialog, so it runs before the dialog closes.
    devour_(count_->getCount());
    close();
}
