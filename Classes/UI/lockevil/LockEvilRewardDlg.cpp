/*
 * Tells the player what he has earned from the tower and lets him collect it. Text and item come
 * from the model's reward record, which therefore has to be filled before the dialog is created.
 */
#include "UI/lockevil/LockEvilRewardDlg.h"

#include "UI/common/kit/DialogFrame.h"
#include "UI/common/kit/ItemCell.h"
#include "UI/common/kit/ScreenKit.h"
#include "UI/lockevil/LockEvilRequests.h"
#include "base/Log.h"
#include "logic/DataManager.h"
#include "logic/records/LockEvil.h"

void LockEvilRewardDlg::init() {
    const CTLockEvilRewardInfo& reward = model().getLockEvilRewardInfo();
    // An empty name means that he held the layer; otherwise it names the player who took it from
    // him.
    const std::string text = reward.playerName.empty()
                                 ? format("你成功镇守第%d层,获得如下奖励", reward.layer)
                                 : reward.playerName + format("占领了你镇守的第%d层,你获得如下补偿", reward.layer);
    DialogFrame::small(this, {.size = {243, 152}, .title = "镇妖塔奖励", .closeButton = false});
    putText(this, text, {50, 73}, {.colour = UIAdapter::light, .width = 200, .align = Align::Left});
    putControl(this, ItemCell::create(reward.itemID, {.count = reward.itemCount, .rule = ItemInfoRule::Ordinary}),
               {50, 45});
    putButton(this, "领取奖励", {this, &LockEvilRewardDlg::take}, {50, 13});
}

// Sends the request, then drops the local record.
void LockEvilRewardDlg::take() {
    lockEvil::requestReward();
    model().clearTowerReward();
    close();
}
