/*
 * Runs the window of the idle hook: its times, its rate, a log and a mimed fight. Events refresh
 * the texts from the model, while log messages only queue up in log_ until a timer draws them. The
 * fight is a local state machine on a timer of its own and takes nothing from the server.
 * Stopping, following the daily hint and the server's own stop all end in leave, which clears the
 * hooking flag that create has set.
 */
#include "UI/idle/AutoFightPanel.h"

#include <cstdlib>
#include <ctime>

#include "UI/common/base/Palette.h"
#include "UI/common/base/UIAdapter.h"
#include "UI/common/dialogs/ChoiceDlg.h"
#include "UI/common/kit/GuideSteps.h"
#include "UI/common/kit/ScreenKit.h"
#include "UI/common/widgets/StrokeLabel.h"
#include "UI/common/widgets/TextButton.h"
#include "UI/daily/DailyDlg.h"
#include "UI/daily/DailyRequests.h"
#include "UI/idle/AutoFightChoiceDlg.h"
#include "UI/idle/IdleRequests.h"
#include "UI/idle/SpeedCharms.h"
#include "UI/panels/DayHint.h"
#include "UI/travel/TrackTo.h"
#include "base/Log.h"
#include "core/Pair.h"
#include "draw/Sprite.h"
#include "input/ScrollView.h"
#include "logic/Bag.h"
#include "logic/DataManager.h"
#include "logic/GameLogic.h"
#include "logic/records/CountdownId.h"
#include "logic/records/Idle.h"
#include "logic/records/Player.h"
#include "logic/rules/AutoRunRules.h"
#include "logic/rules/CharmRules.h"
#include "scene/Motions.h"

namespace {

constexpr std::size_t logLines = 20;

// The order counts: both searches go from the top and take the first buff with time left that
// suits them. A charm of 0 means that there is none to use again, so onCharmClick passes over that
// row, while ShowRemainingTime2 still shows its rate.
constexpr struct {
    int buff;
    Colour colour;
    // The charm that gives it and can be used again.
    int charm;
} speedUps[] = {
    {CharmRules::Hook, palette::yellow, basicCharm.itemId},
    {CharmRules::HighHook, palette::green, advancedCharm.itemId},
    {CharmRules::BestHook, palette::green, 0},
};

std::string clock(unsigned seconds) {
    return ui().getTime(int(seconds));
}

}  // namespace

AutoFightPanel* AutoFightPanel::create(Node* parent, const NpcObject& npc) {
    auto* panel = autoreleased(new AutoFightPanel(parent, npc));
    panel->init();
    model().getIsHooking() = true;
    return panel;
}

void AutoFightPanel::init() {
    daily::requestDay();
    // EventType_ActivityList has no case of its own in onEventFired and lands in the default
    // branch. Another type added here needs a case, or it would be taken for the activities.
    for (EventType type : {EventType_HookUpdate, EventType_HookStop, EventType_UserBuffUpdate,
                           EventType_HookInfoArrived, EventType_ActivityList})
        registerEvent(type);

    GameLogic* logic = GameLogic::sharedGameLogic();
    setContentSize(ui().getSize(420, 200));
    ui().setLayerPosition(this, 50, 50);
    putPicture(this, "copy/autoFight2.jpg", {50, 50});
    putPicture(this, logic->getHeadFile(npc_.headImage), {91.9f, 83});
    addText(npc_.name, 77.7f, 85.75f, 128);
    putPicture(this, logic->getHeadFile(logic->getMyFighterId()), {8.2f, 83});
    addText(model().getUser().name, 22.5f, 85.75f, 128);

    const auto addButton = [&](const char* text, float x, void (AutoFightPanel::*press)()) {
        TextButton* button = putControl(
            this, ui().createFlexibleTextButton(text, Press(this, press), asWideAsText, eButtonStyle0), {x, 18}, 0);
        return button;
    };
    TextButton* stop = addButton("停止挂机", 82.78f, &AutoFightPanel::onStopClick);
    TextButton* speedUp = addButton("加速一小时", 17.34f, &AutoFightPanel::onSpeedUpClick);
    addButton("使用加速符", 50, &AutoFightPanel::onCharmClick);
    GuideSteps* guide = GuideSteps::create(this);
    // Scripts that ask the tutorial for the sender of these steps get the button.
    guide->add({1604}, stop, /*action*/ {}, /*sender*/ stop);
    guide->add({1603}, speedUp, /*action*/ {}, /*sender*/ speedUp);

    time_ = addText("00:00:00", 49.3f, 77, 512, 10, UIAdapter::light);
    speedTime_ = addText("", 50, 7, 256);
    speed_ = addText("", 82.78f, 7, 256);
    speedUpsLeft_ = addText("", 17.34f, 7, 128, 11, palette::orange);
    showSpeedUpsLeft();
    // Fills only the speed-up texts; time_ keeps its zeros until the first
    // EventType_UserBuffUpdate.
    ShowRemainingTime2();

    auto* hint =
        SpriteButton::buttonWithSingleFile(Press(this, &AutoFightPanel::onDailyTitleClicked), "daily/event_bk.png");
    putControl(this, hint, {90, 45.75f}, 0);  // below what is shown on it

    // Each mask hangs by its right edge and starts with no width, so a growing x scale covers the
    // health bar from right to left.
    for (auto [mask, x] : {std::pair(&npcMask_, 85.83f), {&playerMask_, 43.5f}}) {
        *mask = Sprite::create("copy/hpMask.jpg");
        (*mask)->setAnchor({1, 0.5f});
        (*mask)->setScaleX(0);
        put(this, *mask, {x, 77});
    }

    scheduleOnce("fight", 2.5f, [this](float) { HpAnimation(); });

    // addLog has to come first, as it makes the labels that RefreshSystemInfo writes to. The flag
    // has to be set as well, or the first refresh would return without drawing.
    addLog();
    log_ = {"正在和" + npc_.name + "进行自动战斗", "您可以在不移动的情况下进行斗剑等操作", "即使下线也可以获得经验 !"};
    logChanged_ = true;
    RefreshSystemInfo();
    schedule("log", 5, [this](float) { RefreshSystemInfo(); });
}

StrokeLabel* AutoFightPanel::addText(const std::string& text, float x, float y, float width, float size,
                                     Colour colour) {
    StrokeLabel* label = put(this, ui().createStrokeLabel(text, width, size, size, Align::Centre, colour), {x, y});
    return label;
}

void AutoFightPanel::onEventFired(EventType type, IPair* payload) {
    switch (type) {
        case EventType_HookUpdate:
            return showSpeedUpsLeft();
        case EventType_HookStop:
            return leave(/*tellServer*/ false);
        case EventType_UserBuffUpdate:
            return ShowRemainingTime1();
        case EventType_HookInfoArrived:
            // The newest message goes to the front, and the 21st pushes out the oldest, so log_
            // never holds more entries than lines_ has labels. Several messages within five
            // seconds cost a single redraw.
            log_.push_front(payload->getString("hookMsg"));
            if (log_.size() > logLines) log_.pop_back();
            logChanged_ = true;
            return;
        default:
            // The activities have arrived, without which there is no hint.
            if (hint_) return;
            // While hint_ is 0 each arrival checks at once and then every two seconds. Once a hint
            // is up the poll is running, and later arrivals are ignored.
            CheckCurrentDailyState();
            schedule("hint", 2, [this](float) { CheckCurrentDailyState(); });
    }
}

// -- Times

void AutoFightPanel::showSpeedUpsLeft() {
    speedUpsLeft_->setString(format("剩余次数:%d", int(model().getHookInfo().max)));
}

// With no hook time left, the speed-up texts keep what they last showed.
void AutoFightPanel::ShowRemainingTime1() {
    const unsigned left = model().buffSecondsLeft(Countdown_Hook);
    time_->setString(clock(left));
    if (left) ShowRemainingTime2();
}

// Starts from the state without any speed-up: no time left, 100 percent, red. The first running
// buff in the table replaces all three, and the break keeps later rows from overriding it.
void AutoFightPanel::ShowRemainingTime2() {
    unsigned left = 0;
    int rate = 100;
    Colour colour = palette::red;
    for (const auto& speedUp : speedUps) {
        left = model().buffSecondsLeft(speedUp.buff);
        if (!left) continue;
        rate = CharmRules::hookPercent(speedUp.buff);
        colour = speedUp.colour;
        break;
    }
    speedTime_->setString("加速剩余时间:" + clock(left));
    speed_->setString(format("经验获取速度:%d%%", rate));
    speedTime_->setColour(colour);
    speed_->setColour(colour);
}

// -- The log

void AutoFightPanel::addLog() {
    constexpr float width = 323, height = 78, lineHeight = 19.75f, visibleLines = 4;
    // Room for all twenty lines: 78 + 19.75 * (20 - 4) = 394, of which 78 are in view.
    constexpr float contentHeight = height + lineHeight * (float(logLines) - visibleLines);
    ScrollView* view = ScrollView::create(ui().getSize(width, height), ui().createLayer(width, contentHeight));
    view->setDirection(ScrollView::Direction::Vertical);
    putControl(this, view, {2.5f, 25.7f}, 0);
    // Works downward from the upper edge, so lines_[0] is the topmost label and gets the newest
    // message.
    float y = contentHeight;
    while (lines_.size() < logLines) {
        y -= lineHeight;
        Label* line = ui().createTextLabel("", 256, 11, 11, Align::Left);
        line->setColour(UIAdapter::light);
        view->addChild(line);
        line->setPosition(ui().getSize(width * 0.1f), ui().getSize(y + 8));
        lines_.push_back(line);
        Sprite* separator = Sprite::create("copy/line5.png");
        view->addChild(separator);
        separator->setPosition(0, ui().getSize(y));
    }
    // Heights count from the bottom, so without an offset the oldest lines would show. 78 - 394 =
    // -316 brings the top into view.
    view->setContentOffset({0, ui().getSize(height - contentHeight)});
}

void AutoFightPanel::RefreshSystemInfo() {
    // Reading the flag also clears it, so an unchanged log costs nothing. Labels past the end of
    // log_ need no clearing, because the log never gets shorter.
    if (!std::exchange(logChanged_, false)) return;
    for (std::size_t i = 0; i < log_.size(); ++i) lines_[i]->setString(log_[i]);
}

// -- The fight

void AutoFightPanel::setLoss(Sprite* mask, float share) {
    constexpr float barLength = 125;
    const float scale = ui().getSize(barLength) * share / mask->getContentSize().width;
    mask->runMotion(ScaleTo::create(0.2f, scale, 1));
}

// Plays one step and schedules the next, so the fight goes round for as long as the panel lives.
// Begin and MonsterHit cost the monster health, PlayerHit the player. The monster's loss runs
// 0.16, 0.48, 0.80 and then 1.12, capped to 1, which is what the test for Beaten waits for.
void AutoFightPanel::HpAnimation() {
    enum { Begin, PlayerHit, MonsterHit, Beaten };
    constexpr float firstHit = 0.16f, hit = 0.32f;
    float delay = 2.5f;
    switch (fightStep_) {
        case Begin:
            setLoss(npcMask_, npcLoss_ = firstHit);
            fightStep_ = PlayerHit;
            break;
        case PlayerHit:
            // Takes 10 to 30 percent. Three such blows fall in a round, at most 0.9 together, so
            // the player's bar is never covered whole and needs no cap. A smaller hit on the
            // monster could add blows and break that.
            playerLoss_ += float(10 + std::rand() % 21) / 100;
            setLoss(playerMask_, playerLoss_);
            fightStep_ = MonsterHit;
            delay = float(std::rand() % 3) + 1.5f;
            break;
        case MonsterHit:
            npcLoss_ = std::min(npcLoss_ + hit, 1.0f);
            setLoss(npcMask_, npcLoss_);
            fightStep_ = npcLoss_ < 1 ? PlayerHit : Beaten;
            delay = float(std::rand() % 3) + 1.5f;
            if (fightStep_ == Beaten) {
                put(this, defeat_ = Sprite::create("copy/jibai.png"), {90.4f, 82.25f});
                delay = 3;
            }
            break;
        case Beaten:
            removeChild(std::exchange(defeat_, nullptr));
            for (Sprite* mask : {npcMask_, playerMask_}) {
                // A scaling that still runs would go on changing the mask after the reset.
                mask->stopAllMotions();
                mask->setScaleX(0);
            }
            npcLoss_ = playerLoss_ = 0;
            fightStep_ = Begin;
    }
    scheduleOnce("fight", delay, [this](float) { HpAnimation(); });
}

// -- What else there is to do

void AutoFightPanel::CheckCurrentDailyState() {
    const DayHint hint = DayHint::current();
    // The poll comes every two seconds, so an unchanged state has to end here, or the hint would
    // be rebuilt each time. As hint_ starts at 0, a first state of 0 draws nothing.
    if (std::exchange(hint_, hint.state) == hint.state) return;
    for (Node* node : hintNodes_) removeChild(node);
    hintNodes_.clear();

    Sprite* icon = putPicture(this, hint.picture, {90, 52});
    hintNodes_.push_back(icon);
    const auto addLine = [&](const std::string& text, float y, float size) {
        StrokeLabel* label =
            put(this, ui().createStrokeLabel(text, 80, 20, size, Align::Centre, palette::green), {90.3f, y});
        hintNodes_.push_back(label);
    };
    if (hint.second.empty()) return addLine(hint.first, 33, 12);
    addLine(hint.first, 34.6f, 10);
    addLine(hint.second, 28.5f, 10);
}

void AutoFightPanel::onDailyTitleClicked() {
    const auto way = DayHint::wayTo(hint_);
    if (!way) return;
    // Fetched before leave closes the panel, because trackTo still needs the parent afterwards.
    Node* parent = getParent();
    if (way->dailyTab) DailyDlg::create(parent, way->dailyTab);
    leave(/*tellServer*/ true);
    trackTo(parent, way->building);
}

// -- Buttons

void AutoFightPanel::onStopClick() {
    leave(/*tellServer*/ true);
}

void AutoFightPanel::onSpeedUpClick() {
    const User& user = model().getUser();
    // max holds the speed-ups that are left, not a limit, so 0 means that they are spent. Gold and
    // coupons aren't added up: at a price of 10, 6 of each would not do.
    if (!model().getHookInfo().max)
        notice("今日挂机加速次数已满 !");
    else if (user.gold >= AutoRunRules::hurryPrice || user.coupon >= AutoRunRules::hurryPrice)
        idle::requestHookSpeedUp();
    else
        ChoiceDlg::createForPrompt("您的仙石或者礼券不足, 无法加速, 请先购买");
}

// Another charm of the kind that works already, or the choice of one.
void AutoFightPanel::onCharmClick() {
    for (const auto& speedUp : speedUps) {
        if (!model().buffSecondsLeft(speedUp.buff) || !speedUp.charm) continue;
        // The buff works but the bag has no more of its charm, so the search ends and the choice
        // opens, where one can be bought.
        if (!Bag::count(speedUp.charm)) break;
        useSpeedCharm(speedUp.charm);
        return;
    }
    AutoFightChoiceDlg::create(getParent());
}

// resumeAutoRun rebuilds this window on a home scene while the flag is on, so each way out has to
// clear it before closing.
void AutoFightPanel::leave(bool tellServer) {
    if (tellServer) idle::requestHookEnd();
    model().getIsHooking() = false;
    close();
}
