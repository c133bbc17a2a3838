/*
 * Loads, paces and closes the display of a battle, while BattleDlgActions.cpp plays its steps.
 * update() drives it: as long as preloading_ holds, a frame builds one figure, then one starts the
 * music, and then loadBattle() adds the buttons and lets the steps run. onBattleEndded() is
 * reached after the last step, by skipping, or at once without steps, and leads to the next record
 * or the result page. battle_ changes as monsters are summoned; untouched_ keeps what a replay and
 * the text version need.
 */
#include "UI/battle/BattleDlg.h"

#include <array>
#include <cstdlib>

#include "UI/battle/BattleDebug.h"
#include "UI/battle/BattlePieces.h"
#include "UI/chat/ChatDlg.h"
#include "UI/common/base/SoundLogic.h"
#include "UI/common/base/UIAdapter.h"
#include "UI/common/kit/ScreenKit.h"
#include "UI/common/widgets/SpriteButton.h"
#include "base/Log.h"
#include "core/CommonUI.h"
#include "core/Openers.h"
#include "core/Pair.h"
#include "logic/DataManager.h"
#include "logic/GameLogic.h"
#include "logic/records/Player.h"
#include "platform/Client.h"
#include "scene/Motions.h"
#include "scene/Stage.h"
#include "time/FrameLoop.h"
#include "time/Scheduler.h"

static const Opens<&BattleDlg::create> opener(openers::battleDlg);

namespace {

// The tag of the skip button says what a tap on it does.
enum SkipState { SkipReady = 1, SkipWaiting = 2, SkipLocked = 3 };
constexpr int skipLevel = 30;
constexpr int fastest = 6, fastestVip = 5;

GameLogic& rules() {
    return *GameLogic::sharedGameLogic();
}

// Side A covers side B: it has the orders 26 to 50, and 51 less those are 1 to 25.
int layerOf(battleRules::Place place) {
    const int order = battleRules::drawingOrder(place.slot);
    return place.onSideA ? order : 51 - order;
}

// The grid arithmetic counts on slots below slotCount. Both sides pass through here before
// untouched_ is copied, so a replay and the text version start from the same fighters.
void dropUnknownSlots(std::map<std::uint8_t, Attacker>& side) {
    const auto dropped =
        std::erase_if(side, [](const auto& fighter) { return fighter.first >= battleRules::slotCount; });
    if (dropped) logLine("%d fighters of a battle stand beside the field", int(dropped));
}

}  // namespace

BattleDlg* BattleDlg::create(Node* parent, Battle& battle, bool) {
    auto* dialog = autoreleased(new BattleDlg(parent, battle));
    dialog->init();
    return dialog;
}

BattleDlg::BattleDlg(Node* parent, const Battle& battle)
    : Dialog(parent, Level::overlay, /*sound*/ false), battle_(battle), speed_(model().battleSpeed()) {
    registerEvent(EventType_QueryUIObject);
    dropUnknownSlots(battle_.attNpcData);
    dropUnknownSlots(battle_.defNpcData);
    untouched_ = battle_;
    scheduleUpdate();
}

// Stands here because destroying debug_ needs BattleDebug to be complete, and the header only
// declares it.
BattleDlg::~BattleDlg() = default;

void BattleDlg::init() {
    setContentSize(Stage::get().getSize());
    ui().setLayerPosition(this, 50, 50);
    addBackground();
    // Ended by the event that loadBattle() fires, or by onExit() when the dialog closes before
    // that.
    waiting_ = CommonUI::sharedCommonUI()->showPending(EventType_BattleLoad, /*delay*/ 0.05f);

    auto* chat =
        SpriteButton::buttonWithSingleFile({this, [this] { ChatDlg::create(getParent()); }}, "home/chat/chat.png");
    addChild(chat);
    ui().dock(chat, ui().getNotachRect().x, 0, DockType_CornerBL);
    addToTouchList(chat);
}

// The fighters stand at percents of the field, so that it keeps its size. Larger windows are black around it.
void BattleDlg::addBackground() {
    addChild(ColourLayer::create(Colour::black, getContentSize()));
    background_ = Sprite::tryCreate(format("battle/background/%d.jpg", battle_.backgroundID));
    if (!background_) background_ = Sprite::create("battle/background/1.jpg");
    put(this, background_, {50, 50});
}

void BattleDlg::onEventFired(EventType, IPair* payload) {
    if (payload->getString("object") == "BattleDlg") rules().setTempQueryBoolData("BattleDlg", true);
}

void BattleDlg::update(float dt) {
    if (preloading_) return runPreloading();
    if (isShaking()) {
        shakeTime_ -= dt;
        const auto jitter = [] { return float(std::rand() / 2147483648.0 * 20 - 10); };
        // The tick that ends the shaking puts the dialog back to the origin, otherwise the last
        // jitter would stay.
        setPosition(isShaking() ? Point(jitter(), jitter()) : Point());
    }
    runNextAction();
}

void BattleDlg::startShaking(float seconds) {
    if (seconds > 0) shakeTime_ = seconds;
}

void BattleDlg::onExit() {
    Dialog::onExit();
    // The whole stage runs on this scheduler: without the reset, the screens after a battle at
    // speed 6 would run six times as fast.
    FrameLoop::get().getScheduler()->setTimeScale(1);
    // Before loadBattle() speed_ still holds the remembered value, so closing early does not reset
    // it.
    model().battleSpeed() = speed_;
    // Closed while it loads, it will never tell that it has. The one who waits would report a lost connection.
    if (preloading_ && waiting_) waiting_->removeFromParent();
}

// ---- The field. Each side has five rows of five; row 0 faces the other side.

// In percent of the background. Side B is side A turned about the middle of the field.
static Point gridPoint(battleRules::Place place) {
    // Side B counts its slots backwards: its slot 24 is computed as 0 and stands at (15, 58.85),
    // its slot 0 as 24 at (59, 58.85). On side A slot 7 is row 1, column 2, hence (45 + 4.5 + 13,
    // 27.21 - 6.5 + 13) = (62.5, 33.71).
    const int slot = place.onSideA ? place.slot : battleRules::slotCount - 1 - place.slot;
    const float row = float(slot / 5), column = float(slot % 5);
    const Point first = place.onSideA ? Point(45, 27.21f) : Point(15, 58.85f);
    return first + Point(4.5f * row + 6.5f * column, -6.5f * row + 6.5f * column);
}

Point BattleDlg::getPlayerPoint(Place place) const {
    const Size size = background_->getContentSize();
    const Point percent = gridPoint(place);
    return {float(int(size.width * percent.x / 100)), float(int(size.height * percent.y / 100))};
}

Point BattleDlg::getLayerPoint(Place place) const {
    // Figures are placed by a corner, so half of their 100 units is taken off to centre them on
    // the point.
    const float half = float(int(0.5f * ui().getSize(100)));
    return getPlayerPoint(place) - Point(half, half);
}

Point BattleDlg::rowStep(float part) const {
    const Size size = background_->getContentSize();
    return {float(int(size.width * 4.5f / 100 * part)), float(int(size.height * -6.5f / 100 * part))};
}

Player* BattleDlg::figureAt(Place place) const {
    const auto& side = place.onSideA ? sideA_ : sideB_;
    const auto found = side.find(place.slot);
    return found == side.end() ? nullptr : found->second;
}

std::uint32_t BattleDlg::maxHpAt(Place place) const {
    const auto& side = place.onSideA ? battle_.attNpcData : battle_.defNpcData;
    const auto found = side.find(std::uint8_t(place.slot));
    return found == side.end() ? 0 : found->second.maxHP;
}

// ---- Loading

void BattleDlg::runPreloading() {
    // The || builds at most one figure a frame, side A first. When nobody is left, one frame
    // starts the music and the next one shows all figures together.
    if (loadNextPlayer(true) || loadNextPlayer(false)) return;
    if (!loaded_) {
        loaded_ = true;
        SoundLogic::sharedSoundLogic()->playBattleMusic(battle_.battleType);
        return;
    }
    for (const auto* side : {&sideA_, &sideB_})
        for (const auto& [slot, figure] : *side) figure->setVisible(true);
    loadBattle();
}

bool BattleDlg::loadNextPlayer(bool sideA) {
    for (const auto& [slot, fighter] : sideA ? battle_.attNpcData : battle_.defNpcData) {
        const Place place{sideA, slot};
        // Figures built in earlier frames are passed over, so the first gap is filled.
        if (figureAt(place)) continue;
        if (sideA)
            logLine("我方人员: 姓名:%s, portrait:%d, color:%d", fighter.name.c_str(), fighter.portrait, fighter.color);
        loadPlayer(place, fighter.portrait, fighter.name, fighter.color, hpPercent(fighter.curHP, fighter.maxHP),
                   fighter.peerless != 0)
            ->setVisible(false);
        return true;
    }
    return false;
}

// Also used by summon() in mid-battle: the map then points to the newcomer, and figureAt() no
// longer finds the former figure.
Player* BattleDlg::loadPlayer(Place place, int fighterId, const std::string& name, int colour, int hpPercent,
                              bool peerless) {
    Player* figure = Player::create(rules().getModelID(fighterId, place.onSideA), name, colour, background_,
                                    layerOf(place), place.onSideA, place.slot, this);
    figure->setHPPercent(hpPercent);
    figure->setHasPeerlessSkill(peerless);
    figure->setFighterID(fighterId);
    figure->setPosition(getLayerPoint(place));
    (place.onSideA ? sideA_ : sideB_)[place.slot] = figure;
    return figure;
}

void BattleDlg::loadBattle() {
    addSkipButton();
    addSpeedButtons();
    // The player may have chosen the speed with a VIP level that is gone.
    const int remembered = std::exchange(speed_, 1);
    setBattleSpeed(remembered);
    if (speed_ != remembered) setBattleSpeed(1);
    if (skip_->getTag() == SkipWaiting) {
        // A monthly card shortens the wait. The delay runs at the speed of the battle, the seconds do not.
        const float seconds = rules().getYueKa98LeftDay() < 1 ? 5 : 1;
        // At speed 3 a wait of 5 seconds becomes a delay of 15, which passes in 5.
        runMotion(Sequence::create(
            {Delay::create(float(speed_) * seconds), Call::create({this, &BattleDlg::showSkipButton})}));
    }

    // A long battle comes in several records. Each asks for the next, and none can be watched again by itself.
    if (battle_.nextId) {
        rules().reqBattleData(battle_.nextId);
        // A record with reportId 7 and nextId 8 marks 8; onBattleEndded() of the record with
        // reportId 8 then hides the replay.
        if (battle_.reportId) rules().setHiddenReplay(int(battle_.nextId));
    }
    preloading_ = false;
    EventManager::sharedEventManager()->fire(EventType_BattleLoad);
    // Without steps nothing else would end it.
    if (battle_.actions.empty() && isOnStage()) onBattleEndded();
}

// ---- Speed and skipping

void BattleDlg::addSpeedButtons() {
    for (const auto& [speed, x] : {std::pair{1, 157}, {3, 107}, {fastest, 57}}) {
        // The number is a sprite of its own and no child of the button, so it stays upright while
        // the button turns.
        Sprite* mark = Sprite::create(format("activity/YueKa98/speed_%d.png", speed));
        addChild(mark);
        auto* button = SpriteButton::buttonWithSingleFile({this,
                                                           [this, speed = speed](Node*) {
                                                               if (speed != speed_) setBattleSpeed(speed);
                                                           }},
                                                          "activity/YueKa98/speedCycle.png");
        addChild(button, 0, speed);
        ui().dock(button, float(x), 20, DockType_CornerBR);
        mark->setPosition(button->getPosition());
        addToTouchList(button);
        speedButtons_[speed] = button;
    }
}

void BattleDlg::setBattleSpeed(int speed) {
    if (!speedButtons_.count(speed)) return;
    if (speed == fastest && model().getUser().vipLevel < fastestVip) return notice("6倍加速VIP5以上可用");
    // The figures, their effects and the whole stage run faster with it.
    FrameLoop::get().getScheduler()->setTimeScale(float(speed));
    speedButtons_[speed_]->stopAllMotions();
    speed_ = speed;
    // A turn takes half a second at any speed: at 6 it is 3 seconds long and runs six times as
    // fast.
    speedButtons_[speed]->runMotion(RepeatForever::create(RotateBy::create(float(speed) * 0.5f, 360)));
}

void BattleDlg::addSkipButton() {
    skip_ = SpriteButton::buttonWithSingleFile({this, &BattleDlg::onBtnSkipClick}, "battle/skip.png");
    addChild(skip_);
    ui().dock(skip_, 0, 20, DockType_Bottom);
    addToTouchList(skip_);
    skipCover_ = Sprite::create("battle/skip_d.png");
    skipCover_->setScale(1.1f);
    skip_->addChild(skipCover_, 4);
    if (Client::getDevMode()) return showSkipButton();
    // Only the waiting state is opened later by loadBattle(); a locked button stays locked for
    // this battle.
    skip_->setTag(model().getUserLevel() < skipLevel ? SkipLocked : SkipWaiting);
}

void BattleDlg::showSkipButton() {
    skipCover_->setVisible(false);
    skip_->setTag(SkipReady);
}

void BattleDlg::onBtnSkipClick() {
    if (skip_->getTag() == SkipReady) return onBattleEndded();
    const char* text = skip_->getTag() == SkipLocked ? "等级到达30级即可跳过战斗" : "战局未明，请稍等片刻";
    CommonUI::sharedCommonUI()->playTextAction(text, Colour::yellow, 14, /*unused*/ 50, getZ() + 1);
}

// ---- The end

void BattleDlg::onBattleEndded() {
    // The running step is a Sequence on this dialog; left alone it would still settle hits after
    // the end.
    stopAllMotions();
    clearAllEvents();
    step_ = 0;
    // Marks all steps as played, or runNextAction() would begin again on the next frame.
    played_ = battle_.actions.size();
    skip_->setVisible(false);
    if (battle_.nextId) {
        // Another record follows, so no result is shown yet. The scene music returns only if no
        // battle is opened now.
        removeFromParent();
        if (!rules().processNextBattle()) SoundLogic::sharedSoundLogic()->playSceneMusic(/*respectSwitch*/ true);
        return;
    }
    const bool hidesReplay = battle_.reportId && rules().getHiddenReplay(int(battle_.reportId));
    ResultPage::create(this, this, battle_.finalResult, battle_.expGot, battle_.drops, hidesReplay);
    SoundLogic::sharedSoundLogic()->playMp3Effect(battle_.finalResult == victory ? "win" : "lose");
}

void BattleDlg::onResultPageClose() {
    removeFromParent();
    if (!rules().processNextBattle()) SoundLogic::sharedSoundLogic()->playSceneMusic(/*respectSwitch*/ true);
    EventManager::sharedEventManager()->fire(EventType_BattleClosed);
}

void BattleDlg::onResultPageReplay() {
    // Held before the dialog leaves it, for the new one is opened on the same parent. The queue of
    // battles is not touched: closing the replay does that.
    const RefPtr<Node> parent = getParent();
    removeFromParent();
    create(parent, untouched_, /*replay*/ true);
}

// ---- The text replay

void BattleDlg::attachDebug(std::unique_ptr<BattleDebug> debug) {
    debug_ = std::move(debug);
}

void BattleDlg::onBtnDebugClick() {
    if (debug_) debug_->debugBattle(untouched_);
}
