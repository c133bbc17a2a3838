/*
 * Runs the window of an automatic run through a dungeon or a formation map; run_, texts_, report,
 * opponent and mapName supply what differs between the two. Each update event makes onEventFired
 * read the current report and show it by its type: a fight with moving dots, the drops, a defeat,
 * a cleared map or a prompt. The stop and finish buttons only send requests after a question, and
 * the window itself changes when a report comes in. leave ends it and takes back the flag that
 * init has set.
 */
#include "UI/idle/AutoRunPanel.h"

#include "UI/common/base/Palette.h"
#include "UI/common/base/UIAdapter.h"
#include "UI/common/dialogs/ChoiceDlg.h"
#include "UI/common/kit/OpenItemInfo.h"
#include "UI/common/kit/ScreenKit.h"
#include "UI/common/widgets/StrokeLabel.h"
#include "UI/common/widgets/TextButton.h"
#include "UI/idle/IdleRequests.h"
#include "base/Log.h"
#include "draw/Sprite.h"
#include "input/ScrollView.h"
#include "input/Touches.h"
#include "logic/DataManager.h"
#include "logic/GameLogic.h"
#include "logic/records/Idle.h"
#include "logic/records/Player.h"

namespace {
constexpr Colour warning = palette::red, good = palette::green;

// The mark by which the home map has this window.
bool& hasWindow(AutoRun run) {
    // Returns a reference, so that init and leave can set the model's flag through it.
    return run == AutoRun::Dungeon ? model().getIsCopyHooking() : model().getIsFormationing();
}
}  // namespace

void AutoRunPanel::init(int mode) {
    // Before the last report, which may be the end of the run.
    hasWindow(run_) = true;
    registerEvent(run_ == AutoRun::Dungeon ? EventType_CopyAutoFightUpdate : EventType_FormationAutoFightUpdate);

    setContentSize(ui().getSize(366, 200));
    ui().setLayerPosition(this, 50, 50);
    putPicture(this, "copy/autoFight.jpg", {50, 50});
    putPicture(this, GameLogic::sharedGameLogic()->getHeadFile(GameLogic::sharedGameLogic()->getMyFighterId()),
               {9.56f, 82.25f});
    put(this, ui().createStrokeLabel(model().getUser().name, 128, 11, 11), {25.8f, 85.5f});
    put(this, ui().createStrokeLabel("挂机期间不可移动", 128, 11, 11, Align::Centre, warning), {50, 64});
    put(this, ui().createStrokeLabel("您可以在此期间进行斗剑等操作", 256, 11, 11, Align::Centre, good), {50, 57.5f});
    putPicture(this, "copy/copydropbg1.png", {50, 37});
    put(this, status_ = ui().createStrokeLabel("", 256, 12, 12, Align::Centre, UIAdapter::light), {50, 76.5f});

    stop_ = putButton(this, "停止战斗", Press(this, &AutoRunPanel::onStopClick), {25, 12.5f});
    finish_ = putButton(this, "立刻完成", Press(this, &AutoRunPanel::onFinishClick), {75, 12.5f});

    // A window that is brought back shows the current report at once instead of waiting for the
    // next event. The handler ignores its arguments, so the dungeon's type serves both kinds of
    // run. As a report of type Over closes the window from here, this has to stay the last step.
    if (mode == GoesOn) onEventFired(EventType_CopyAutoFightUpdate, nullptr);
}

void AutoRunPanel::onEventFired(EventType, IPair*) {
    using namespace AutoFightNews;
    const Report now = report();
    const Opponent enemy = opponent();
    if (!head_ || renewsHead(now.type)) showOpponent(enemy);

    // Keeps the sentence without dots in statusText_, from which InfoAnimate builds each frame;
    // appending to the label's own text would pile the dots up.
    const auto say = [this](const std::string& text) { status_->setString(statusText_ = text); };
    switch (now.type) {
        case Fighting:
        case Won:
            say("正在" + enemy.place + "与" + enemy.name + "进行战斗");
            if (now.type == Won) showDrops();
            schedule("dots", 0.5f, [this](float) { InfoAnimate(); });
            break;
        case Over:
            leave();
            break;
        case Lost:
            say("您在" + enemy.place + "与" + enemy.name + "的战斗中失败 !");
            ChangeButton();
            break;
        case Cleared:
            say(format(texts_.cleared, mapName().c_str()));
            ChangeButton();
            showDrops();
            break;
        case BagFull:
        case Payment:
            // A payment report matters only when the funds have run out; then the prompt's
            // callback ends the run, as it does for a full bag.
            if (now.type == Payment && !now.fundsGone) break;
            ChoiceDlg::createForPromptByFunc(
                now.type == BagFull ? "您的背包空间不足,  请清理背包再进行战斗!" : texts_.fundsGone,
                [run = run_, map = now.mapId] { idle::requestRunEnd(run, map); });
            break;
    }
}

void AutoRunPanel::showOpponent(const Opponent& opponent) {
    if (head_) removeChild(head_);
    if (name_) removeChild(name_);
    put(this, head_ = Sprite::create(GameLogic::sharedGameLogic()->getHeadFile(opponent.head)), {90.4f, 82.25f});
    put(this, name_ = ui().createStrokeLabel(opponent.name, 128, 11, 11), {73.5f, 85.5f});
}

void AutoRunPanel::showDrops() {
    const Report now = report();
    // A report without items leaves the row of drops as it is.
    if (!now.itemCount) return;
    if (drops_) {
        // removeChild alone would leave the old list registered for touches.
        removeFromTouchList(drops_);
        removeChild(drops_);
    }
    constexpr int shown = 5;
    constexpr float cell = 50, width = 245, height = 55;
    // The content grows by one cell for each kind beyond the five that fit: 8 kinds give 245 + 3 *
    // 50 = 395. The size becomes an int before the subtraction, so fewer than five give a negative
    // number, which max turns into 0, and not a huge unsigned one.
    const int more = std::max(int(now.drops->size()) - shown, 0);
    drops_ = ScrollView::create(ui().getSize(width, height), ui().createLayer(width + cell * float(more), height));
    drops_->setDirection(ScrollView::Direction::Horizontal);
    putControl(this, drops_, {23.49f, 23.75f}, 0);

    // The newest kinds of items have the highest numbers.
    float x = 0;
    for (auto drop = now.drops->rbegin(); drop != now.drops->rend(); ++drop, x += cell) {
        Sprite* frame = Sprite::create("task/headframe2.png");
        drops_->addChild(frame);
        frame->setPosition(ui().getSize(x), ui().getSize(height * 0.05f));
        auto* icon = SpriteButton::buttonWithSingleFile(
            Press(this, [this, item = drop->first] { openItemInfo(getParent(), item); }),
            GameLogic::sharedGameLogic()->getItemFile(drop->first));
        // Fits the icon into its frame with a margin: 100 wide in a frame of 80 it gets 0.8 - 0.2
        // = 0.6. A picture without a size keeps its scale, which avoids a division by zero.
        const Size box = frame->getContentSize(), size = icon->getContentSize();
        if (size.width > 0 && size.height > 0)
            icon->setScale(box.width / size.width - 0.2f, box.height / size.height - 0.2f);
        put(frame, icon, {50, 50});
        drops_->addBtnToTouchList(icon);
        showCount(frame, drop->second);
    }
}

// The fights are over: all that is left is to leave.
void AutoRunPanel::ChangeButton() {
    unschedule("dots");
    // The buttons are null once they have been exchanged, so a second final report doesn't add
    // another button for leaving.
    if (!stop_) return;
    for (TextButton* button : {stop_, finish_}) {
        removeFromTouchList(button);
        removeChild(button);
    }
    stop_ = finish_ = nullptr;
    putButton(this, "离 开", Press(this, &AutoRunPanel::leave), {50, 12.5f});
}

void AutoRunPanel::InfoAnimate() {
    // Goes from 0 to 7 dots and starts again at none.
    dots_ = (dots_ + 1) % 8;
    status_->setString(statusText_ + std::string(size_t(dots_), '.'));
}

void AutoRunPanel::onStopClick() {
    // The map is read when the button is pressed, and the answer uses that copy without touching
    // the panel.
    ask(texts_.stop, [run = run_, map = report().mapId] { idle::requestRunEnd(run, map); });
}

void AutoRunPanel::onFinishClick() {
    const std::string question =
        format("确认消费%u仙石(礼券)立即自动战斗至通关或者战斗失败?", AutoRunRules::finishPrice);
    // Funds are looked up when the player agrees, since they can change while the question is
    // open. Gold or coupons must cover the price alone; they aren't added up.
    ask(question, [run = run_, map = report().mapId] {
        const User& user = model().getUser();
        if (user.gold >= AutoRunRules::finishPrice || user.coupon >= AutoRunRules::finishPrice)
            idle::requestRunFinish(run, map);
        else
            ChoiceDlg::createForPrompt("您的仙石(礼券)不足, 请先购买");
    });
}

void AutoRunPanel::leave() {
    // drops points to the container behind the report, so this empties the original and not a
    // copy. With the flag off as well, resumeAutoRun won't bring the window back.
    report().drops->clear();
    hasWindow(run_) = false;
    onLeave();
    close();
    touches::restUnderFinger();
}
