/*
 * Runs the main screen of the tower, one layer at a time. init builds the controls, registers for
 * events and asks for the state; that answer picks a layer to request, and the layer's answer
 * fills the screen through refreshAllUI. Buttons mostly just send a request, and the change
 * becomes visible when its answer reaches onEventFired. What is shown is read afresh from the
 * model's tower record, while the panel itself remembers little more than which answers it has had
 * and which layer is to be robbed.
 */
#include "UI/lockevil/LockEvilTowerMainPanel.h"

#include <algorithm>

#include "UI/common/base/Palette.h"
#include "UI/common/kit/ItemCell.h"
#include "UI/common/kit/ScreenKit.h"
#include "UI/common/script/LuaContainers.h"
#include "UI/common/widgets/FightingPlayer.h"
#include "UI/lockevil/LockEvilRankDlg.h"
#include "UI/lockevil/LockEvilRequests.h"
#include "UI/lockevil/LockEvilRewardDlg.h"
#include "UI/lockevil/LockEvilTexts.h"
#include "base/Log.h"
#include "config/ConfigManager.h"
#include "config/MonsterConfig.h"
#include "config/TowerConfig.h"
#include "core/Account.h"
#include "core/CommonUI.h"
#include "logic/Bag.h"
#include "logic/DataManager.h"
#include "logic/GameLogic.h"
#include "logic/records/LockEvil.h"
#include "logic/records/Player.h"
#include "scene/Motions.h"
#include "scene/Stage.h"

using namespace lockEvil;
using namespace LockEvilRules;
using Self = LockEvilTowerMainPanel;

namespace {
constexpr int segments = 5, treasuresActivity = 6001;

CTLockEvilTowerInfo& tower() {
    return model().getLockEvilTowerObject();
}

int topLayer() {
    return tables().getTowerConfig()->getMaxTowerFloors();
}

// The lower bound is applied last, so the result is at least 1 even if the table reports no
// floors.
int withinTower(int layer) {
    return std::max(1, std::min(layer, topLayer()));
}

void putCaption(Node* frame, const char* picture, Point place) {
    putPicture(putPicture(frame, picture, place), "LockEvilTower/07.png", {50, -12});
}

Node* putFigureOf(Node* frame, int figureId, Point place) {
    return putFigure(frame, GameLogic::sharedGameLogic()->getModelID(figureId, /*fromBack*/ false), place);
}

void confirm(const std::string& text, Callback yes) {
    ask({.title = "提示",
         .text = text,
         .yes = std::move(yes),
         .yesText = "确定",
         .noText = "取消",
         .closeButton = true});
}

// -- What buttons do without the panel

void seal() {
    requestFight(tower().currentLayerCursor, Seal);
    CommonUI::sharedCommonUI()->showPending(EventType_Battle, /*delay*/ 0.5f);
}

// Does nothing when he guards no layer or is already looking at his own.
void watchSelf() {
    if (tower().my_deamon_layer >= 1 && !isOwn(tower())) requestLayer(tower().my_deamon_layer);
}

void speedUp() {
    if (Bag::count(speedUpCharm) < 1) return notice("聚魂阵加速不足,无法加速");
    requestSpeedUp();
}

void useSpiritPool() {
    if (Bag::count(spiritDew) < 1) return notice("元神仙露不足,无法使用灵池");
    requestSpiritPool();
}

void autoSeal() {
    // Asked again at the press, because autoSealOffer needs at least one layer to offer.
    if (!canAutoSeal(tower())) return;
    const AutoSealOffer offer = autoSealOffer(tower());
    // The offer is copied into the callback, so the number of layers sent is the one that the
    // question named, even if the record changes meanwhile. The silver is counted only once he
    // agrees.
    confirm(autoSealQuestion(offer), [offer] {
        if (model().getUser().tael < offer.cost) return notice("银币不足,无法自动封神");
        requestAutoSeal(offer.layers);
    });
}
}  // namespace

// Asks as requestLayer does, only with a longer number: the server is used to both.
void LockEvilTowerMainPanel::gotoLayer(int layer) {
    requestJump(layer);
}

// --- Layout

void LockEvilTowerMainPanel::init() {
    setContentSize(Stage::get().getSize());
    putPicture(this, "LockEvilTower/cloudBg.jpg", {50, 50});
    addTower();
    frame_ = putPicture(this, "LockEvilTower/dlgBg.jpg", {50, 50});
    putPicture(frame_, "LockEvilTower/titleText.png", {50, 110});
    // The groups below put their controls into frame_, so it has to exist by now.
    addMonsterSide();
    addMiddle();
    addGuardSide();
    addBottomRow();
    const auto leave = [] { CommonUI::sharedCommonUI()->enterScene(SceneType_Home); };
    ui().dock(putPictureButton(this, "common/btn_close.png", leave, {}), 10, 10, DockType_CornerTR);
    putPictureButton(this, "LockEvilTower/treasures.png", {this, &Self::openTreasures}, {92, 80});

    for (EventType type : {EventType_LockEvilEvent, EventType_UserBuffUpdate}) registerEvent(type);
    // Sent last, when the controls and the registration are ready for the answer.
    requestState();
}

// Stacks the segments at 10, 30, 50, 70 and 90 percent of the strip's height, so that they join
// without gaps.
void LockEvilTowerMainPanel::addTower() {
    addChild(strip_ = Node::create());
    for (int i = 0; i < segments; ++i) {
        Sprite* segment = Sprite::create("LockEvilTower/tower.png");
        // The strip needs its size before a segment is placed, since the places are percentages of
        // it.
        strip_->setContentSize({segment->getContentSize().width, segment->getContentSize().height * segments});
        put(strip_, segment, {50, 10 + 20 * float(i)});
    }
    const Size window = getContentSize(), strip = strip_->getContentSize();
    // The resting place is the middle of the window, raised by 89 design units. move returns the
    // strip here after each step.
    stripRest_ = {(window.width - strip.width) / 2, (window.height - strip.height) / 2 + ui().getSize(89)};
    strip_->setPosition(stripRest_);
}

void LockEvilTowerMainPanel::addMonsterSide() {
    putCaption(frame_, "LockEvilTower/sealGodText2.png", {17, 86});
    monsterName_ = addText({17, 75});
    chain_ = putPicture(frame_, "LockEvilTower/chain.png", {17, 52}, 9);
    chain_->setVisible(false);
    seal_ = putControl(this, frame_, TextButton::create(seal, "封 神", 60, eButtonStyle2), {17, 30}, 10);
}

void LockEvilTowerMainPanel::addMiddle() {
    title_ = addText({50, 92});
    reward_ = putControl(this, frame_, ItemCell::create(0, {.rule = ItemInfoRule::Ordinary}), {50, 75});
    reward_->setDisable(true);
    dayTime_ = addText({50, 55});
    spirit_ = putText(putPicture(frame_, "LockEvilTower/08.png", {50, 45}), "元神灵力:0%", {50, 50},
                      {.colour = UIAdapter::light});
    watchSelf_ = addButton("查看自己", watchSelf, {50, 30});
    watchSelf_->setVisible(false);

    // Has the size of the frame, so that places inside it mean the same as on the frame. Speed-up
    // and spirit pool are shown and hidden together through this node.
    services_ = put(frame_, Node::create(), {0, 0});
    services_->setContentSize(frame_->getContentSize());
    services_->setVisible(false);
    const TextLook look{.colour = UIAdapter::light, .width = 100, .align = Align::Left};
    speedUpTime_ = putText(services_, "", {51, 35}, look);
    dew_ = putText(services_, "", {51, 25}, look);
    putControl(this, services_, TextButton::create(speedUp, "加速", asWideAsText, eButtonStyle1), {57, 35});
    putControl(this, services_, TextButton::create(useSpiritPool, "灵池", asWideAsText, eButtonStyle1), {57, 25});
}

void LockEvilTowerMainPanel::addGuardSide() {
    putCaption(frame_, "LockEvilTower/sealGodText.png", {83, 86});
    guardName_ = addText({83, 75});
    // Shares its place with the rob button; showTimes lets only one of them be seen.
    robTime_ = addText({83, 30});
    rob_ = addButton("抢夺魂魄", {this, &Self::rob}, {83, 30});
    rob_->setVisible(false);
}

void LockEvilTowerMainPanel::addBottomRow() {
    back_ = addButton("返回上层", {this, [this] { move(-1); }}, {20, 10});
    addButton("镇妖榜", {this, [this] { LockEvilRankDlg::create(getParent()); }}, {40, 10});
    autoSeal_ = addButton("自动封神", autoSeal, {60, 10});
    forward_ = addButton("继续前进", {this, [this] { move(1); }}, {80, 10});
    // Locked until the first layer has arrived, when refreshAllUI decides about each.
    for (TextButton* button : {back_, autoSeal_, forward_}) button->setDisable(true);
}

Label* LockEvilTowerMainPanel::addText(Point place) {
    return putText(frame_, "", place, {.colour = UIAdapter::light});
}

TextButton* LockEvilTowerMainPanel::addButton(const char* text, Press press, Point place) {
    return putControl(this, frame_, ui().createCommonButton(text, std::move(press)), place);
}

// --- The layer

void LockEvilTowerMainPanel::refreshAllUI() {
    const int layer = tower().currentLayerCursor, today = tower().my_todayLayerRecord;
    title_->setString(layerTitle(layer));
    spirit_->setString(format("元神灵力:%u%%", tower().spirit));
    showMonster();
    showGuard();
    showTimes();
    showDew();
    watchSelf_->setVisible(tower().my_deamon_layer > 0 && !isOwn(tower()));
    // There is no way back from layer 1, nor before anything has been sealed today.
    back_->setDisable(today == 0 || layer == 1);
    autoSeal_->setDisable(!canAutoSeal(tower()));
    // He can go one layer past today's record: after 4 sealed layers the button still works on
    // layer 4 and is shut on layer 5. The top layer ends the way in any case.
    forward_->setDisable(today == 0 || layer == today + 1 || layer == topLayer());
}

void LockEvilTowerMainPanel::showMonster() {
    const stTowerInfo row = tables().getTowerConfig()->getTowerInfoByLayer(tower().currentLayerCursor);
    monsterName_->setString(row.monsterId ? tables().getMonsterConfig()->getMonsterInfo(row.monsterId).name : "");
    // Takes the figure of the layer shown before off the frame, or the two would stand on top of
    // each other.
    frame_->removeChild(monster_);
    if (row.monsterId) monster_ = putFigureOf(frame_, row.monsterId, {18, 42});
    reward_->setItem(row.itemId);
    reward_->setDisable(!row.itemId);

    const bool sealed = isSealed(tower());
    chain_->setVisible(sealed);
    seal_->setText(sealed ? "已封神" : "封 神");
    seal_->setDisable(sealed);
}

void LockEvilTowerMainPanel::showGuard() {
    const CTLockEvilTowerInfo& info = tower();
    const bool guarded = !info.player_name.empty();
    guardName_->setString(guarded ? format("Lv.%d%s", info.player_level, info.player_name.c_str()) : "无");
    guardName_->setColour(guarded ? UIAdapter::light : palette::red);
    frame_->removeChild(guard_);
    // The guard appears in his suit, or in the figure of his class if he wears none.
    if (guarded) guard_ = putFigureOf(frame_, info.suit_id ? info.suit_id : info.role_class_id, {82, 42});
    services_->setVisible(guarded && isOwn(info));
}

// Runs with every refresh and also with each tick of the clock, so it touches only labels and the
// rob button.
void LockEvilTowerMainPanel::showTimes() {
    const auto show = [](Label* label, std::uint32_t seconds) {
        label->setString(model().getFormatTimeBySeconds(int(seconds)));
    };
    show(dayTime_, tower().left_time_to_7pm);
    show(speedUpTime_, tower().acc_time);
    show(robTime_, tower().defend_cd_time);
    // Ticks can come after the state but before the first layer, when there is nothing to rob yet;
    // showsLayer_ keeps both controls hidden until then. Afterwards a sealed layer that is not his
    // own shows the waiting time while there is any, and the button once it is over.
    const bool robbable = showsLayer_ && isSealed(tower()) && !isOwn(tower());
    robTime_->setVisible(robbable && tower().defend_cd_time);
    rob_->setVisible(robbable && !tower().defend_cd_time);
}

void LockEvilTowerMainPanel::showDew() {
    // The 1000 is a fixed text: the player may hold more.
    dew_->setString(format("%d/1000", Bag::count(spiritDew)));
}

// --- Buttons

// The segments are all alike, so nobody sees the strip jump back.
void LockEvilTowerMainPanel::move(int step) {
    (step > 0 ? forward_ : back_)->setDisable(true);
    // Runs when the strip has finished moving. The target is worked out from the cursor at that
    // moment, and the cursor itself is left to the answer.
    const auto arrive = [this, step] {
        strip_->setPosition(stripRest_);
        // It came with the game that only the way forward waits for the answer.
        if (step < 0) back_->setDisable(false);
        requestLayer(withinTower(tower().currentLayerCursor + step));
    };
    // One step is the height of one segment. Going forward moves the strip down, so the player
    // seems to climb.
    const Point way(0, -float(step) * strip_->getContentSize().height / segments);
    strip_->runMotion(Sequence::create({MoveBy::create(0.4f, way), Call::create({this, arrive})}));
}

// Whoever guards no layer fights at once. Otherwise he must agree to give up his own, and the
// fight is requested only when the answer to GiveUp reports success.
void LockEvilTowerMainPanel::rob() {
    const int layer = tower().currentLayerCursor;
    if (tower().my_deamon_layer < 1) return requestFight(layer, Rob);
    // He may look at another one by the time his own is given up.
    const auto giveUp = [this, layer] {
        // Kept in the panel because the answer to GiveUp is handled in onEventFired, which takes
        // the layer to fight for from here.
        robbedLayer_ = layer;
        requestGiveUp();
    };
    confirm("需要先放弃已经镇守的领地，确定放弃么？", {this, giveUp});
}

void LockEvilTowerMainPanel::openTreasures() {
    const auto activity = std::ranges::find(model().getActs(), treasuresActivity, &ActInfo::id);
    // Without the activity in the model's list the button does nothing.
    if (activity == model().getActs().end()) return;
    auto* dialog = autoreleased(new Dialog(getParent(), Level::feature));
    LuaPage* page = LuaPage::create(dialog);
    page->initByActivity(*activity);
    page->ensureWayOut(dialog);
}

// --- Answers

void LockEvilTowerMainPanel::onEventFired(EventType type, IPair* payload) {
    // Every second, when the model has counted the times down.
    if (type == EventType_UserBuffUpdate) return initialised_ ? showTimes() : void();
    // Result 0 is success and 1 a lack of the item; every other value is reported as full.
    const auto tell = [payload](const char* key, const char* done, const char* lacking, const char* full) {
        const int result = payload->getInt(key);
        notice(result == 0 ? done : result == 1 ? lacking : full);
    };
    switch (payload->getInt("type")) {
        case State:
            return onState();
        case ViewLayer:
            // Set before the refresh, because showTimes depends on it.
            showsLayer_ = true;
            return refreshAllUI();
        case SpeedUp:
            tell("acc_result", "聚魂加速成功!", "聚魂阵加速符不足!", "剩余加速时间已满!");
            return showTimes();
        case SpiritPool:
            tell("use_spirit_result", "使用灵池成功!", "元神灵符不足!", "元神灵池已满!");
            return showDew();
        case Fight:
            // Leads on to onState, which asks for the current layer again and so redraws monster,
            // guard and buttons after the fight.
            if (payload->getInt("fightResult") == 0) requestState();
            return showTimes();
        case GiveUp:
            if (robbedLayer_ && payload->getInt("cancelResult") == 0) requestFight(robbedLayer_, Rob);
            return;
        case AutoSeal:
            return onAutoSealed(payload->getInt("auto_result"), payload->getInt("auto_exp"));
        case Reward:
            // The answer alone opens nothing: the model must hold a reward for the dialog to show.
            if (model().isHaveTowerReward()) LockEvilRewardDlg::create(this);
            return;
    }
}

// The first state leads to the layer after today's record: 4 sealed layers open layer 5, and a
// finished tower stays at its top. Later states ask again for the layer on view, so the player is
// not carried off.
void LockEvilTowerMainPanel::onState() {
    // From now on the ticks of the clock may update the times.
    initialised_ = true;
    if (showsLayer_) return gotoLayer(tower().currentLayerCursor);
    requestLayer(withinTower(tower().my_todayLayerRecord + 1));
}

void LockEvilTowerMainPanel::onAutoSealed(int result, int experience) {
    if (result == 0) {
        notice("自动封印成功!");
        notice(format("获得%d经验", experience));
        // Locked at once; the refresh that follows the new layer decides anew.
        autoSeal_->setDisable(true);
    }
    if (result == 1) notice("银币不足,无法自动封神!");
    if (result == 2) notice("已达历史最高层！");
    // Done for every result, so that the screen ends on the first layer not sealed today, or on
    // the top one.
    gotoLayer(withinTower(tower().my_todayLayerRecord + 1));
}
