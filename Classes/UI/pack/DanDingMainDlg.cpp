/*
 * Shows how full the cauldron is and lets the player speed it up, pray for fire or take the
 * reward. Answers arrive in onEventFired and set the amounts; between them a timer moves current_
 * on by itself each second, without asking again. After either kind of change updateUI derives the
 * bar, the button's text and isFilling_ from current_ and total_. init registers for the event
 * before it sends the first request, so that the answer finds a listener.
 */
#include "UI/pack/DanDingMainDlg.h"

#include <algorithm>

#include "UI/common/kit/ScreenKit.h"
#include "UI/common/widgets/FighterFaceSprite.h"
#include "UI/common/widgets/ProgressBars.h"
#include "UI/pack/PackDlg.h"
#include "UI/pack/PackRequests.h"
#include "UI/pack/QihuoPage.h"
#include "base/Log.h"
#include "core/Openers.h"
#include "logic/DataManager.h"
#include "logic/GameLogic.h"
#include "logic/records/Pack.h"
#include "logic/records/Player.h"
#include "logic/rules/CauldronRules.h"

static const Opens<&DanDingMainDlg::create> danDingMainDlg(openers::danDingMainDlg);

void DanDingMainDlg::init() {
    closeByTouchOut = true;
    putPicture(this, "DanDing/danding_bg.jpg", {50, 50});
    putPicture(this, "DanDing/title_text.png", {12.5f, 58});
    ui().dock(putPictureButton(this, "common/btn_close.png", {this, &Dialog::close}, {}), 0, 0, DockType_CornerTR);

    reward_ = put(this, FighterFaceSprite::create("", "DanDing/dingkuang.png"), {51.5f, 43.3f});
    count_ = putText(putPicture(this, "DanDing/numbk.png", {51.5f, 36}), "0", {50, 50}, {.colour = UIAdapter::light});
    pray_ = putButton(this, "祈 火", {this, [this] { QihuoPage::create(this); }}, {51.5f, 19});
    // Praying waits for the first answer of any type.
    pray_->setDisable(true);

    bar_ = put(this,
               SimpleProgressBar::create("DanDing/progressbar_bottom.png", "DanDing/progressbar_mid.png",
                                         "DanDing/progressbar_top.png"),
               {43, 8});
    bar_->setProgress(0);
    value_ = putText(this, "1/100000", {43, 8}, {.size = 10, .colour = UIAdapter::light});
    speedUpOrReward_ = putButton(this, "加 速", {this, &DanDingMainDlg::onSpeedUpOrReward}, {83, 8});

    registerEvent(EventType_DanDingOP);
    // The interval has to stay one second, because fill adds the amount for one second at each
    // call.
    schedule("fill", 1, [this](float) { fill(); });
    pack::requestCauldron();
}

void DanDingMainDlg::onEventFired(EventType, IPair* payload) {
    enum { State, NewFire, Quality };
    pray_->setDisable(false);
    const int type = payload->getInt("type");
    if (type == Quality) {
        // What was handed in, for scripts. The cauldron has it now.
        model().getReadyToInBoxList().clear();
        // This answer says just whether the quality changed, so the new amounts are asked for and
        // come with a State answer. The type matches neither check below, and the method ends
        // there.
        pack::requestCauldron();
        notice(payload->getInt("changeInfo") == 1 ? "火种品质发生改变" : "火种品质未发生改变");
    }
    // A NewFire answer leaves the amounts as they are and renews the picture and number of the
    // reward.
    if (type == State) {
        total_ = payload->getInt("totalValue");
        current_ = payload->getInt("currentValue");
    }
    if (type != State && type != NewFire) return;
    // The fire is read from the model, while the amounts come with the event.
    const CTCurrentDanDingInfo& fire = model().getDanDingInfo();
    reward_->changeFace(GameLogic::sharedGameLogic()->getItemFile(int(fire.item_id)));
    count_->setString(std::to_string(fire.item_count));
    updateUI();
}

void DanDingMainDlg::fill() {
    if (!isFilling_) return;
    // The cap makes current_ land exactly on total_, which isFull tests for equality: with 99990
    // of 100000 and 20 a second, the next step gives 100000, not 100010. The speed is looked up
    // each time, so a new VIP level counts at once.
    current_ = std::min(current_ + CauldronRules::filledPerSecond(model().getUser().vipLevel), total_);
    updateUI();
}

void DanDingMainDlg::updateUI() {
    // A total of 0 would divide by zero; the bar is then empty.
    bar_->setProgress(total_ ? float(current_) / float(total_) : 0);
    value_->setString(format("%lld/%lld", current_, total_));
    speedUpOrReward_->setText(isFull() ? "领取奖励" : "加 速");
    // This starts the timer's work after the first answer and ends it once the cauldron is full. A
    // later State answer with less than the total starts it again.
    isFilling_ = !isFull();
}

void DanDingMainDlg::onSpeedUpOrReward() {
    // The same test chose the button's text, so a press does what the text says.
    if (isFull())
        pack::requestCauldronReward();
    else
        PackDlg::create(getParent());
}
