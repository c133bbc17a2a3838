/*
 * Carries an automatic run through a dungeon or formation from the offer to the end. offerAutoRun
 * works out the price and either opens a payment dialog or goes straight to startAutoRun, which
 * checks the bag before begin moves the player home, opens the panel and sends the request. From
 * then on an update event makes AutoRunPanel read report() and show what it says, until leave
 * clears the running flag. That flag lives in the shared model, where resumeAutoRun finds it when
 * it puts a panel back onto a scene.
 */
#include "UI/panels/AutoRun.h"

#include "UI/common/ChoiceDlg.h"
#include "UI/common/OpenItemInfo.h"
#include "UI/common/ScreenKit.h"
#include "UI/common/StrokeLabel.h"
#include "UI/common/TextButton.h"
#include "UI/common/UIAdapter.h"
#include "UI/panels/AutoFightPanel.h"
#include "UI/panels/CopyAutoFightPanel.h"
#include "UI/panels/FormationAutoFightPanel.h"
#include "base/Log.h"
#include "config/ConfigManager.h"
#include "config/CopyConfig.h"
#include "config/FormMapConfig.h"
#include "core/Buffer.h"
#include "core/CommonUI.h"
#include "core/MsgCenter.h"
#include "core/Openers.h"
#include "core/SceneBase.h"
#include "draw/Sprite.h"
#include "input/ScrollView.h"
#include "logic/Bag.h"
#include "logic/DataManager.h"
#include "logic/GameLogic.h"
#include "logic/records/Map.h"
#include "logic/records/Player.h"

namespace {
constexpr int slotsNeeded = 4, slotsAdvised = 20;
// Compared with gold and coupons in onFinishClick. The question asked there spells out the same 10
// in its text, and offerAutoRun has its own constant for it, so the three must change together.
constexpr int finishPrice = 10;
constexpr Colour warning{249, 50, 23}, good{7, 238, 7};

DataManager& data() {
    return *DataManager::sharedDataManager();
}

// Returns a reference into the shared model, so that callers can set the flag as well as read it.
bool& isRunning(AutoRun run) {
    return run == AutoRun::Dungeon ? data().getIsCopyHooking() : data().getIsFormationing();
}

// These values go out as the first byte of a request, so they must keep their numbers.
enum Action : std::uint8_t { Begin = 0, Stop = 1, Finish = 2 };

// Writes one byte each for the action and the map, and a third only if a payment is given: Begin
// on map 3 with payment 1 gives 0, 3, 1, and without payment 0, 3. The map's number has to fit
// into a byte.
void request(AutoRun run, Action action, int map, int payment = -1) {
    Buffer body;
    body.push(std::uint8_t(action));
    body.push(std::uint8_t(map));
    if (payment >= 0) body.push(std::uint8_t(payment));
    MsgCenter::sharedMsgCenter()->send(run == AutoRun::Dungeon ? 150 : 152, body, true);
}

void begin(AutoRun run, int payment) {
    const bool isDungeon = run == AutoRun::Dungeon;
    const int map = isDungeon ? data().getCurrentCopyInfo().copyId : data().getFormationInfo().formationID;
    // The page that sent the player here comes back after the run, not at once.
    Pair* page = data().getActPair();
    if (isDungeon && page->getInt("result")) page->set("result", 2);

    CommonUI* ui = CommonUI::sharedCommonUI();
    // The scene changes first, because the panel is hung into whatever getCurrentScene returns
    // afterwards. Mode 1 makes the panel wait for its first event instead of showing a report at
    // once.
    ui->enterScene(SceneType_Home);
    if (isDungeon)
        CopyAutoFightPanel::create(ui->getCurrentScene(), 1);
    else
        FormationAutoFightPanel::create(ui->getCurrentScene(), 1);
    request(run, Begin, map, payment);
}
}  // namespace

void offerAutoRun(AutoRun run, Node* parent) {
    constexpr int finishingPrice = 10, rankDiscount = 1000;
    ConfigManager* tables = ConfigManager::sharedConfigManager();
    const bool isDungeon = run == AutoRun::Dungeon;
    const int cost =
        isDungeon ? tables->getCopyConfig()->GetCopyInfoById(data().getCurrentCopyInfo().copyId).autocost
                  : tables->getFormMapConfig()->GetFormMapInfById(data().getFormationInfo().formationID).autocost;
    const bool isHighRank = data().getUser().vipLevel >= (isDungeon ? 4 : 5);
    // The discount stops at zero. With a high enough rank a cost of 2500 becomes 1500 and leads to
    // the dialog, while 800 becomes 0 and the run starts without any choice of payment.
    const int price = isHighRank ? std::max(cost - rankDiscount, 0) : cost;
    if (price)
        open(isDungeon ? "CopyPayChoiceDlg" : "FormationPayChoiceDlg", parent, price, finishingPrice);
    else
        startAutoRun(run);
}

// Refuses below 4 free slots, asks first from 4 to 19, and begins at once from 20. The payment is
// copied into the callback, since the answer comes after this function has returned.
void startAutoRun(AutoRun run, int payment) {
    const int slots = Bag::freeSlots();
    if (slots < slotsNeeded)
        ChoiceDlg::createForPrompt("您的背包空间不足, 无法进行自动战斗, 最少需要留出4个空位");
    else if (slots < slotsAdvised)
        ask("您的背包空间不足, 可能会自动停止战斗, 推荐至少留出20个空位, 确定继续吗?",
            [run, payment](Pair&) { begin(run, payment); });
    else
        begin(run, payment);
}

void resumeAutoRun(Node* scene) {
    // The hook may have ended while the player was elsewhere.
    if (!data().getHookInfo().time) data().getIsHooking() = false;
    // At most one panel is opened, and the idle hook goes before a dungeon, a dungeon before a
    // formation. Mode 2 makes the run's panel show the last report straight away.
    if (data().getIsHooking())
        AutoFightPanel::create(scene, NpcObject::fromMonster(data().getHookInfo().npcId));
    else if (data().getIsCopyHooking())
        CopyAutoFightPanel::create(scene, 2);
    else if (data().getIsFormationing())
        FormationAutoFightPanel::create(scene, 2);
}

void AutoRunPanel::init(int mode) {
    UIAdapter* ui = UIAdapter::sharedUIAdapter();
    // Before the last report, which may be the end of the run.
    isRunning(run_) = true;
    registerEvent(run_ == AutoRun::Dungeon ? EventType_CopyAutoFightUpdate : EventType_FormationAutoFightUpdate);

    setContentSize(ui->getSize(366, 200));
    ui->setLayerPosition(this, 50, 50);
    put(this, Sprite::create("copy/autoFight.jpg"), {50, 50});
    put(this, Sprite::create(GameLogic::sharedGameLogic()->getHeadFile(GameLogic::sharedGameLogic()->getMyFighterId())),
        {9.56f, 82.25f});
    put(this, ui->createStrokeLabel(data().getUser().name, 128, 11, 11), {25.8f, 85.5f});
    put(this, ui->createStrokeLabel("挂机期间不可移动", 128, 11, 11, Align::Centre, warning), {50, 64});
    put(this, ui->createStrokeLabel("您可以在此期间进行斗剑等操作", 256, 11, 11, Align::Centre, good), {50, 57.5f});
    put(this, Sprite::create("copy/copydropbg1.png"), {50, 37});
    put(this, status_ = ui->createStrokeLabel("", 256, 12, 12, Align::Centre, UIAdapter::light), {50, 76.5f});

    stop_ = ui->createCommonButton("停止战斗", Press(this, &AutoRunPanel::onStopClick));
    finish_ = ui->createCommonButton("立刻完成", Press(this, &AutoRunPanel::onFinishClick));
    put(this, stop_, {25, 12.5f});
    put(this, finish_, {75, 12.5f});
    addToTouchList(stop_);
    addToTouchList(finish_);

    // Has to stay last: the report may write to the status label, swap the two buttons or even
    // close the panel. onEventFired ignores its event type, so the dungeon's event serves for a
    // formation too.
    if (mode == 2) onEventFired(EventType_CopyAutoFightUpdate, nullptr);
}

// Takes everything from report() and opponent(), not from the event. A fight or a victory keeps
// the dots moving, a defeat or a cleared map leaves only the button to go, and Over closes the
// panel by itself.
void AutoRunPanel::onEventFired(EventType, IPair*) {
    const Report now = report();
    const Opponent enemy = opponent();
    // Without a head nothing has been shown yet, so the first report draws the opponent whatever
    // its type is.
    if (!head_ || renewsHead(now.type)) showOpponent(enemy);

    // Keeps the bare text in statusText_ as well, since InfoAnimate builds each new label from it.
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
            // The text is a format string and needs exactly one place for a string, the map's
            // name.
            say(format(texts_.cleared, mapName().c_str()));
            ChangeButton();
            showDrops();
            break;
        case BagFull:
        case Payment:
            // A payment report matters only with flag 1; with another value the panel stays as it
            // is.
            if (now.type == Payment && now.flag != 1) break;
            // The callback holds copies of the run and the map instead of the panel, so it doesn't
            // depend on the panel still being there. It only sends the Stop request; closing is
            // left to leave.
            ChoiceDlg::createForPromptByFunc(
                now.type == BagFull ? "您的背包空间不足,  请清理背包再进行战斗!" : texts_.fundsGone,
                [run = run_, map = now.mapId] { request(run, Stop, map); });
            break;
    }
}

// Replaces the portrait and name of the previous opponent; both pointers are null on the first
// call.
void AutoRunPanel::showOpponent(const Opponent& opponent) {
    UIAdapter* ui = UIAdapter::sharedUIAdapter();
    if (head_) removeChild(head_);
    if (name_) removeChild(name_);
    addChild(head_ = Sprite::create(GameLogic::sharedGameLogic()->getHeadFile(opponent.head)));
    ui->setPosition(head_, 90.4f, 82.25f);
    addChild(name_ = ui->createStrokeLabel(opponent.name, 128, 11, 11));
    ui->setPosition(name_, 73.5f, 85.5f);
}

// Builds the whole list anew from the report. If the report counts no items, it returns early and
// a list shown before stays in place.
void AutoRunPanel::showDrops() {
    const Report now = report();
    if (!now.itemCount) return;
    UIAdapter* ui = UIAdapter::sharedUIAdapter();
    // The old list must leave the touch list too, or touches would still be sent to a removed
    // node.
    if (drops_) {
        removeFromTouchList(drops_);
        removeChild(drops_);
    }
    constexpr int shown = 5;
    constexpr float cell = 50, width = 245, height = 55;
    // Five cells fit into the view, and each further kind widens the layer by one cell: 7 kinds
    // give 245 + 2 * 50 = 345.
    const int more = std::max(int(now.drops->size()) - shown, 0);
    drops_ = ScrollView::create(ui->getSize(width, height), ui->createLayer(width + cell * float(more), height));
    drops_->setDirection(ScrollView::Direction::Horizontal);
    addChild(drops_);
    ui->setPosition(drops_, 23.49f, 23.75f);
    addToTouchList(drops_);

    // The newest kinds of items have the highest numbers.
    float x = 0;
    for (auto drop = now.drops->rbegin(); drop != now.drops->rend(); ++drop, x += cell) {
        Sprite* frame = Sprite::create("task/headframe2.png");
        drops_->addChild(frame);
        frame->setPosition(ui->getSize(x), ui->getSize(height * 0.05f));
        auto* icon = SpriteButton::buttonWithSingleFile(
            Press(this, [this, item = drop->first] { openItemInfo(getParent(), item); }),
            GameLogic::sharedGameLogic()->getItemFile(drop->first));
        const Size box = frame->getContentSize(), size = icon->getContentSize();
        // Fits the icon into its frame, less 0.2 of its own size: a frame of 60 and an icon of 50
        // give 1.2 - 0.2 = 1. An icon without size keeps its scale, as the division would fail.
        if (size.width > 0 && size.height > 0)
            icon->setScale(box.width / size.width - 0.2f, box.height / size.height - 0.2f);
        frame->addChild(icon);
        ui->setPosition(icon, 50, 50);
        drops_->addBtnToTouchList(icon);
        showCount(frame, drop->second);
    }
}

// The fights are over: all that is left is to leave.
void AutoRunPanel::ChangeButton() {
    unschedule("dots");
    // The null pointer marks that the buttons were already swapped, so a second closing report
    // doesn't add another button to leave.
    if (!stop_) return;
    for (TextButton* button : {stop_, finish_}) {
        removeFromTouchList(button);
        removeChild(button);
    }
    stop_ = finish_ = nullptr;
    UIAdapter* ui = UIAdapter::sharedUIAdapter();
    TextButton* button = ui->createCommonButton("离 开", Press(this, &AutoRunPanel::leave));
    addChild(button);
    ui->setPosition(button, 50, 12.5f);
    addToTouchList(button);
}

void AutoRunPanel::InfoAnimate() {
    // Runs through 0 to 7 dots and then starts again at none. Appending to statusText_ instead of
    // the label's own text keeps the dots from piling up.
    dots_ = (dots_ + 1) % 8;
    status_->setString(statusText_ + std::string(size_t(dots_), '.'));
}

void AutoRunPanel::onStopClick() {
    // The map is read at the click and kept for the answer, so a report that comes in between
    // doesn't change which run is stopped.
    ask(texts_.stop, [run = run_, map = report().mapId](Pair&) { request(run, Stop, map); });
}

void AutoRunPanel::onFinishClick() {
    ask("确认消费10仙石(礼券)立即自动战斗至通关或者战斗失败?", [run = run_, map = report().mapId](Pair&) {
        const User& user = data().getUser();
        // One of the two currencies must cover the price alone: 6 gold and 6 coupons are not
        // enough. The balance is read when the player confirms, not when the question appears.
        if (user.gold >= finishPrice || user.coupon >= finishPrice)
            request(run, Finish, map);
        else
            ChoiceDlg::createForPrompt("您的仙石(礼券)不足, 请先购买");
    });
}

void AutoRunPanel::leave() {
    // Keeps the panel alive to the end of this method, as closing may drop the last other
    // reference to it.
    RefPtr<AutoRunPanel> hold(this);
    report().drops->clear();
    // Cleared before the panel goes, so that resumeAutoRun no longer finds this run and doesn't
    // open its panel again.
    isRunning(run_) = false;
    onLeave();
    close();
}
