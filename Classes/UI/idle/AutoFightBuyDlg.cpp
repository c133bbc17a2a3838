/*
 * Sells one kind of charm. init lays out its icon, name, unit price and a stepper; buy takes the
 * stepper's count, compares the total with the player's funds and only then hands the purchase to
 * Bag and closes. When the funds fall short the dialog stays open, so that a smaller count can be
 * tried.
 */
#include "UI/idle/AutoFightBuyDlg.h"

#include "UI/common/dialogs/ChoiceDlg.h"
#include "UI/common/kit/CountStepper.h"
#include "UI/common/kit/DialogFrame.h"
#include "UI/common/kit/ScreenKit.h"
#include "base/Log.h"
#include "config/ConfigManager.h"
#include "config/ItemConfig.h"
#include "logic/Bag.h"
#include "logic/DataManager.h"
#include "logic/records/Player.h"

constexpr int mostAtOnce = 10;

void AutoFightBuyDlg::init() {
    DialogFrame::ruled(this, "购买挂机加速符");
    putCharmIcon(this, charm_, {20.86f, 53.5f});
    // Anchors a node by its top left corner, so name, price and currency icon share one upper edge
    // whatever their heights.
    const auto hang = [](Node* node) { node->setAnchor({0, 1}); };
    hang(putText(this, tables().getItemConfig()->getItemInfo(charm_.itemId).name, {36.5f, 68.75f}));
    hang(putText(this, format("%d x", charm_.price), {75, 68.75f}));
    hang(charm_.costsGold() ? putPicture(this, "icon/gold.png", {87.5f, 68.75f})
                            : putPicture(this, "icon/tael.png", {90, 68.75f}));

    constexpr float row = 43.4f;
    count_ = CountStepper::create(this, {.highest = [] { return mostAtOnce; }});
    count_->addCutButton(48.5f, row);
    putPicture(this, "copy/num_input.png", {61, row});
    count_->showIn(putText(this, "", {61.2f, row}, {.size = 9, .colour = UIAdapter::light}));
    count_->addAddButton(73.5f, row);
    count_->addMaxButton(86, row);
    putButton(this, "购 买", {this, &AutoFightBuyDlg::buy}, {50, 11.9f});
}

void AutoFightBuyDlg::buy() {
    const User& user = model().getUser();
    const int count = count_->getCount();
    // Only the charm's own currency counts. At a price of 20, three charms need 60, and exactly 60
    // is enough.
    if (std::int64_t(charm_.costsGold() ? user.gold : user.tael) < count * charm_.price) {
        ChoiceDlg::createForPrompt(format("您目前的%s不足, 无法购买", charm_.costsGold() ? "仙石" : "银币"));
        return;
    }
    Bag::buyItem(charm_.itemId, count, charm_.shopType);
    close();
}
