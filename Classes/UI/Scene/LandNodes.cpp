/*
 * Builds the tappable places of the clan land and the panel that tells the state of the array and
 * the merchant. A building takes its look from its type, grows under the finger and, on release
 * inside, gives its delegate a target in percents of the map or, for the award, checks the array's
 * record and opens the reward dialog. The panel reads buffs and the turn table from the model when
 * events arrive, and fires events of its own when a countdown is missing, so that the reward and
 * the merchant can be taken down.
 */
#include "UI/Scene/LandNodes.h"

#include <algorithm>
#include <cstdlib>

#include "UI/Scene/BuildingNode.h"
#include "UI/clan/land/ClanTTRewardDlg.h"
#include "UI/common/base/Palette.h"
#include "UI/common/base/UIAdapter.h"
#include "UI/common/kit/PlayFrames.h"
#include "UI/common/kit/ScreenKit.h"
#include "UI/common/widgets/FightingPlayer.h"
#include "UI/common/widgets/StrokeLabel.h"
#include "draw/Sprite.h"
#include "input/Touches.h"
#include "logic/DataManager.h"
#include "logic/GameLogic.h"
#include "logic/records/Clan.h"
#include "logic/records/CountdownId.h"

namespace {
struct Effect {
    const char* name;
    int frames;
    float delay;
    float pause;  // from one play to the next
};
// The pause runs from start to start: the stone glows for 16 * 0.12 = 1.92 s and is then dark for
// 3 s, the reward glows for 22 * 0.15 = 3.3 s and is dark for 3 s. The seat's light loops without
// a pause.
constexpr Effect stoneGlow{"land_st", 16, 0.12f, 4.92f}, seatLight{"land_tb", 12, 0.2f, 0},
    rewardGlow{"land_rl", 22, 0.15f, 6.3f};

const ClanTurnTable& turnTable() {
    return model().getClanTurnTable();
}

bool has(CountdownId buff) {
    return model().getUserBuffList().count(buff) != 0;
}

std::string timeLeft(CountdownId buff) {
    return ui().getTime(int(model().buffSecondsLeft(buff)));
}

bool isLowRes() {
    return GameLogic::sharedGameLogic()->isLowResPhone();
}

std::vector<RefPtr<SpriteFrame>> framesOf(const Effect& effect) {
    const std::string name = effect.name;
    return loadFrames({.sheet = "zzz/" + name + ".plist", .format = name + "_%04d.png", .last = effect.frames});
}

// Behind the name plate, hidden until it is played.
Sprite* createGlow(Node* parent, const Effect& effect) {
    const auto frames = framesOf(effect);
    // front() needs a frame, so without any a sprite with no picture is made, and callers get a
    // node either way.
    Sprite* glow = frames.empty() ? Sprite::create() : Sprite::createWithFrame(frames.front());
    glow->setAnchor({0.5f, 0});
    glow->setVisible(false);
    parent->addChild(glow, -1);
    ui().setPosition(glow, 50, 0);
    return glow;
}

void playGlow(Sprite* glow, const Effect& effect) {
    glow->setVisible(true);
    playFrames(glow, framesOf(effect), {.frameTime = effect.delay, .end = [](Node* node) { node->setVisible(false); }});
}

void playGlowAgainAndAgain(Sprite* glow, const Effect& effect) {
    // The timer belongs to the glow itself, so the raw pointer lasts as long as the timer does.
    // The effect is held by reference and must outlive it, as the constants above do; do not pass
    // a temporary.
    glow->schedule("play", effect.pause, [glow, &effect](float) { playGlow(glow, effect); });
}

bool isSeat(BuildingType type) {
    // Relies on the order of the enum: the seats fill the values from BuildingType_Seat up to, but
    // not including, BuildingType_Award.
    return type >= BuildingType_Seat && type < BuildingType_Award;
}

// What the plates of the buildings say, and the sizes of the places that can be tapped.
struct Look {
    BuildingType type;
    Size size;
    float plateHeight;  // in percents
    const char* text;
};
// A width of 0 gives the node the size of its plate, as for the array. Apart from the seats, which
// are handled before the search, a type without a row here gets neither plate nor size.
constexpr Look looks[] = {
    {BuildingType_Stone, {100, 30}, 16, "龙 魂 石"}, {BuildingType_Array, {0, 0}, 50, "聚 仙 阵"},
    {BuildingType_Award, {60, 30}, 15, "领取奖励"},  {BuildingType_Merchant, {60, 61}, 0, "神秘商人"},
    {BuildingType_Exit, {55, 60}, 10, "离开领地"},
};
}  // namespace

// --- Buildings

LandBuildingNode* LandBuildingNode::create(LandBuildingDelegate* delegate, BuildingType type) {
    auto* node = autoreleased(new LandBuildingNode);
    node->delegate_ = delegate;
    // Must be set before init(), which picks the look by it.
    node->type_ = type;
    touches::add(node, buildingPriority, /*swallows*/ true);
    node->init();
    return node;
}

void LandBuildingNode::init() {
    if (isSeat(type_)) {
        // A seat is just its picture and has no plate, so plate_ stays null and has to be checked
        // before use.
        Sprite* seat = Sprite::create("clanLand/turnTablePos.png");
        seat->setAnchor({});
        addChild(seat);
        setContentSize(seat->getContentSize());
        return;
    }
    const auto look =
        std::find_if(std::begin(looks), std::end(looks), [&](const Look& one) { return one.type == type_; });
    if (look == std::end(looks)) return;

    // The plate comes first because its size may become the node's, and the content size is set
    // before anything is placed, since places are percents of it.
    plate_ = Sprite::create(type_ == BuildingType_Exit ? "home/building/name_transport.png" : "home/building/name.png");
    setContentSize(look->size.width > 0 ? ui().getSize(look->size.width, look->size.height) : plate_->getContentSize());
    if (type_ == BuildingType_Stone && !isLowRes()) playGlowAgainAndAgain(createGlow(this, stoneGlow), stoneGlow);
    if (type_ == BuildingType_Merchant) {
        constexpr int merchantFigure = 1022;
        putFigure(this, GameLogic::sharedGameLogic()->getModelID(merchantFigure, /*fromBack*/ false), {50, 20});
    }
    addChild(plate_);
    ui().setPosition(plate_, 50, look->plateHeight);
    // The award's plate stays hidden until AddReleaseAnimation() shows it.
    plate_->setVisible(type_ != BuildingType_Award);
    Node* text = ui().createStrokeLabel_Lang(look->text, type_ == BuildingType_Merchant ? 128 : 72, 12, 12);
    plate_->addChild(text);
    ui().setPosition(text, 50, 50);
}

void LandBuildingNode::AddPlayerModel(int model, const std::string& name) {
    const std::string text = name + " 镇守";
    // This is called whenever the table arrives, so an unchanged guard is left alone; otherwise
    // his figure and the light would be rebuilt and start over each time. Model and shown text
    // must both match.
    if (!isSeat(type_) || (guardName_ && guardModel_ == model && guardName_->getString() == text)) return;
    RemovePlayerModel();
    guardModel_ = model;

    const auto frames = framesOf(seatLight);
    // A low-res phone gets the first frame as a still picture instead of the loop.
    if (isLowRes() && !frames.empty()) {
        seatEffect_ = Sprite::createWithFrame(frames.front());
    } else {
        seatEffect_ = Sprite::create();
        playFrames(seatEffect_, frames, {.frameTime = seatLight.delay, .times = forever});
    }
    seatEffect_->setAnchor({});
    addChild(seatEffect_);

    guard_ = FightingPlayer::create(GameLogic::sharedGameLogic()->getModelID(model, /*fromBack*/ false), this);
    guard_->standAt({50.6f, 43});

    guardName_ = ui().createStrokeLabel_Lang(text, 256, 9, 9, Align::Centre, palette::blue);
    addChild(guardName_, 2);
    ui().setPosition(guardName_, 50.6f, 30);
}

void LandBuildingNode::RemovePlayerModel() {
    // The casts give the three pointers one type for the list. They own nothing, so they are
    // cleared once their nodes are removed, or the next call would touch nodes that may be gone.
    for (Node* part : {static_cast<Node*>(seatEffect_), static_cast<Node*>(guard_), static_cast<Node*>(guardName_)})
        if (part) removeChild(part);
    seatEffect_ = nullptr;
    guard_ = nullptr;
    guardName_ = nullptr;
}

void LandBuildingNode::AddReleaseAnimation() {
    // The plate is shown on low-res phones too; just the glow is left out there. The check of
    // release_ below keeps a repeated call from adding a second glow.
    if (plate_) plate_->setVisible(true);
    if (isLowRes() || type_ != BuildingType_Award || release_) return;
    release_ = createGlow(this, rewardGlow);
    // The first play is started by hand, without waiting 6.3 s for the timer.
    playGlow(release_, rewardGlow);
    playGlowAgainAndAgain(release_, rewardGlow);
}

void LandBuildingNode::RemoveReleaseAnimtion() {
    if (plate_) plate_->setVisible(false);
    if (release_) removeChild(release_);
    release_ = nullptr;
}

bool LandBuildingNode::onTouchBegan(Touch& touch) {
    if (!hit(touch.current)) return false;
    setScale(1.2f);
    return true;
}

void LandBuildingNode::onTouchMoved(Touch& touch) {
    // The scale tells the player whether letting go now would count.
    setScale(hit(touch.current) ? 1.2f : 1);
}

void LandBuildingNode::onTouchEnded(Touch& touch) {
    // Tested before the scale is reset, while the node still has the size the player sees.
    const bool isInside = hit(touch.current);
    setScale(1);
    // The delegate is held weakly and may be gone, and without a parent there is no map to measure
    // the target by.
    if (!isInside || !delegate_ || !getParent()) return;
    if (type_ == BuildingType_Award) return takeReward();
    if (type_ == BuildingType_Exit) return delegate_->onMoveToBuilding(type_, landExitX, landExitY);

    // The target of a seat is its middle.
    const Size size = getContentSize(), map = getParent()->getContentSize();
    Point place = getPosition() + Point(size.width / 2, size.height / 2);
    if (!isSeat(type_)) {
        // Somewhere around the finger, so that the players do not all stand on one point.
        const auto spread = [](float range) { return range >= 1 ? float(std::rand() % int(range)) - range / 2 : 0; };
        // spread(100) gives -50 to 49. A range below 1 gives 0, as the remainder would otherwise
        // divide by zero.
        place = getParent()->convertToNode(touch.current) + Point(spread(size.width), spread(size.height));
    }
    // Percents are cut to whole numbers: x 1510 on a map 2000 wide is 75.5 and becomes 75.
    delegate_->onMoveToBuilding(type_, int(place.x / map.width * 100), int(place.y / map.height * 100));
}

void LandBuildingNode::takeReward() {
    // The reward is open while its buff runs and the table has a begin time. A last take after
    // that begin belongs to this round: with a begin of 1000, a take at 1200 counts as done, one
    // at 900 was for an earlier round.
    const ClanTurnTable& table = turnTable();
    if (!has(Countdown_ArrayReward) || !table.award_begin_time)
        notice("聚仙阵正在聚灵中，奖励尚未开启");
    else if (table.last_award_time > table.award_begin_time)
        notice("您已经领取过了本次聚仙阵奖励");
    else
        ClanTTRewardDlg::create(getParent()->getParent());
}

void LandBuildingNode::onExit() {
    Layer::onExit();
    touches::remove(this);
    RemovePlayerModel();
    removeAllChildren();
    // The children are gone by now; RemovePlayerModel() has cleared its own three pointers
    // already.
    release_ = plate_ = nullptr;
}

// --- The state of the array and of the merchant

namespace {
constexpr Colour plain = UIAdapter::light, good = palette::green, bad = palette::red;

void write(StrokeLabel* label, const std::string& text, Colour colour) {
    label->setString(text);
    label->setColour(colour);
}
}  // namespace

LandInfoNode* LandInfoNode::create(LandInfoNodeDelegate*) {
    auto* node = autoreleased(new LandInfoNode);
    touches::add(node, buildingPriority, /*swallows*/ true);
    // The first came with the game and changes nothing here.
    for (EventType type : {EventType_LandStoneSelfInfoArrival, EventType_UserBuffUpdate,
                           EventType_LandTurnTableInfoArrival, EventType_LandTurnTableRelease})
        node->registerEvent(type);
    node->init();
    return node;
}

void LandInfoNode::init() {
    Sprite* background = Sprite::create("clanLand/pushDown.png");
    addChild(background);
    setContentSize(background->getContentSize());
    ui().setPosition(background, 50, 50);

    const auto put = [this](Node* node, float x, float y) {
        // Anchored at the left edge, so a text of changing length keeps its start and the bar
        // grows to the right when its x scale changes.
        node->setAnchor({0, 0.5f});
        addChild(node);
        ui().setPosition(node, x, y);
    };
    const auto label = [](const char* text) {
        return ui().createStrokeLabel_Lang(text, 256, 12, 12, Align::Left, plain);
    };
    put(array_ = label("聚仙阵进度 "), 4.4f, 70);
    put(barBack_ = Sprite::create("clanLand/turnTablePro1.png"), 46.5f, 70);
    put(bar_ = Sprite::create("clanLand/turnTablePro2.png"), 46.6f, 70);
    bar_->setScaleX(0);
    put(merchant_ = label("神秘商人"), 4.4f, 32.89f);
}

void LandInfoNode::onEventFired(EventType type, IPair*) {
    switch (type) {
        case EventType_UserBuffUpdate:
            showArray();
            showMerchant();
            break;
        case EventType_LandTurnTableInfoArrival: {
            const ClanTurnTable& table = turnTable();
            // A begin time means that the array is full and the reward phase has come, so the bar
            // gives way to the countdown. If the buff is not known yet, showArray() writes the
            // countdown when it arrives.
            if (table.award_begin_time) {
                showBar(false);
                if (has(Countdown_ArrayReward)) showReward();
            } else {
                // Progress 30 of 120 scales the bar to 0.25; a final progress of 0 leaves it empty
                // instead of dividing by zero.
                bar_->setScaleX(table.final_progress ? float(table.progress) / float(table.final_progress) : 0);
            }
            break;
        }
        case EventType_LandTurnTableRelease:
            // The bar is emptied while hidden, so the next round does not open with the old
            // progress.
            showBar(false);
            bar_->setScaleX(0);
            break;
        default:
            break;
    }
}

void LandInfoNode::showBar(bool shown) {
    barBack_->setVisible(shown);
    bar_->setVisible(shown);
}

void LandInfoNode::showReward() {
    write(array_, "聚仙阵领奖中   " + timeLeft(Countdown_ArrayReward), good);
}

void LandInfoNode::showArray() {
    // Runs on each buff update, so without the reward's buff the event below is fired again and
    // again; whoever receives it must bear repeats.
    if (has(Countdown_ArrayReward)) return showReward();
    write(array_, "聚仙阵进度 ", plain);
    showBar(true);
    EventManager::sharedEventManager()->fire(EventType_LandInfoNode);  // no reward now
}

void LandInfoNode::showMerchant() {
    if (has(Countdown_Merchant)) return write(merchant_, "神秘商人     " + timeLeft(Countdown_Merchant), plain);
    // As with the array, this branch repeats on each buff update while the merchant is away.
    write(merchant_, "神秘商人     尚未出现", bad);
    EventManager::sharedEventManager()->fire(EventType_LandDealerDisAppear);
}

bool LandInfoNode::onTouchBegan(Touch& touch) {
    // Nothing is done with the touch; claiming it keeps a tap on the panel from reaching what lies
    // beneath.
    return hit(touch.current);
}

void LandInfoNode::onExit() {
    Layer::onExit();
    touches::remove(this);
    // The handler writes into the labels and the bar, so events are given up before the children
    // go.
    unregisterAllEvents();
    removeAllChildren();
}
