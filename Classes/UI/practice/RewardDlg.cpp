/*
 * Shows the gift for time online and lets the player claim it when its countdown is over. init()
 * draws the fixed parts and asks the server; each answer makes refreshPage() build the items, the
 * texts, the button and the countdown anew under one node.
 */
#include "UI/practice/RewardDlg.h"

#include "UI/common/kit/Countdown.h"
#include "UI/common/kit/ItemCell.h"
#include "UI/common/kit/ScreenKit.h"
#include "UI/practice/PracticeRequests.h"
#include "logic/DataManager.h"
#include "logic/records/Practice.h"

void RewardDlg::init() {
    registerEvent(EventType_RewardDraw);
    setContentSize({404, 332});
    ui().setLayerPosition(this, 50, 50);
    putPicture(this, "reward/bg.png", {50, 50}, -2);
    putText(this, "在线奖励", {50, 92.5f}, {.size = 14, .colour = UIAdapter::light});
    ui().dock(putPictureButton(this, "reward/close.png", {this, &Dialog::close}, {}), 3, 1, DockType_CornerTR);
    putText(this, "倒计时结束后，您可获得以下奖励！\n 倒计时时间越久，道具奖励越丰厚哦！", {50, 74},
            {.size = 10, .colour = UIAdapter::light});
    practice::requestGift();
}

void RewardDlg::refreshPage() {
    // The old countdown hangs on the old node and goes with it, so it cannot write to labels that
    // have been replaced.
    removeChild(gift_);
    addChild(gift_ = Node::create());
    gift_->setContentSize(getContentSize());
    drawItemIcon();
    wait_ = putText(gift_, "", {50, 26}, {.colour = UIAdapter::light, .outline = true});
    claim_ =
        putControl(this, gift_, ui().createCommonButton("稍后领取", {this, &RewardDlg::onBtnRewardClick}), {50, 12});
    // Comes last, because drawRewardBottom() writes to wait_ and claim_.
    Countdown::create(gift_, model().getRewardData().countDown, {this, &RewardDlg::drawRewardBottom});
}

// One centred row; more than four share its width.
void RewardDlg::drawItemIcon() {
    const auto& items = model().getRewardData().reward_list;
    if (items.empty()) {
        putText(gift_, "今日礼包已领完，请明日再来！", {50, 46}, {.colour = UIAdapter::light});
        return;
    }
    // Three items keep full size and stand at 27, 50 and 73. Six are scaled to 4 / 6, with a step
    // of about 15.3, and begin at about 11.7, so the row stays centred.
    const float count = float(items.size()), share = std::min(1.f, 4 / count), step = 23 * share;
    float x = 50 - step * (count - 1) / 2;
    for (const RewardInfo& item : items) {
        auto* cell = ItemCell::create(item.itemId, {.size = 86, .count = item.itemNum, .rule = ItemInfoRule::Ordinary});
        putControl(this, gift_, cell, {x, 50})->setScale(share);
        x += step;
    }
}

void RewardDlg::drawRewardBottom(int secondsLeft) {
    wait_->setString(secondsLeft ? "再等待" + ui().getTime(secondsLeft) + "即可领取" : "");
    claim_->setText(secondsLeft ? "稍后领取" : "领取奖励");
    // The button opens at exactly 0 seconds, together with its new caption.
    claim_->setDisable(secondsLeft > 0);
}

void RewardDlg::onBtnRewardClick() {
    practice::requestGiftClaim();
    close();
}
