/*
 * Shows a building's name plate on the map, carries the mark of its tasks and turns a press into a
 * call of the delegate. create adds the node to its parent before init, which places it by the
 * parent's width. A touch that begins on the plate enlarges it; release shrinks it again when the
 * touch ends, is cancelled or drifts too far. During a country war a click asks first, unless it
 * is on the camp ground.
 */
#include "UI/Scene/BuildingNode.h"

#include "UI/common/base/UIAdapter.h"
#include "UI/common/kit/PlayFrames.h"
#include "UI/common/kit/ScreenKit.h"
#include "UI/common/widgets/StrokeLabel.h"
#include "config/ConfigManager.h"
#include "config/MapConfig.h"
#include "draw/Sprite.h"
#include "input/Touches.h"
#include "logic/GameLogic.h"
#include "logic/NewbieLogic.h"
#include "scene/Motions.h"

namespace {
// A finger further than this from where it began gives up the press, so dragging is no click.
constexpr float dragLimit = 10;
}  // namespace

// The table counts in percents of a map of 1136 x 768 points. The pictures show its middle 640 points, and more of the
// land on both sides.
Point buildingPlace(int buildingId, float width) {
    constexpr float mapWidth = 1136, mapHeight = 768, shownHeight = 640;
    // The division below needs a width.
    if (width <= 0) return {};
    const BuildingInfo building = tables().getMapConfig()->getBuildingInfo(buildingId);
    // A building at 25, 25 on a background 1336 wide: (284 + 100) / 1336 gives 28.7 percent
    // across, and (192 - 64) / 640 gives 20 percent up.
    return {(building.x / 100 * mapWidth + (width - mapWidth) / 2) / width * 100,
            (building.y / 100 * mapHeight - (mapHeight - shownHeight) / 2) / shownHeight * 100};
}

BuildingNode* BuildingNode::create(Node* parent, BuildingNodeDelegate* delegate, int buildingId) {
    auto* node = autoreleased(new BuildingNode);
    node->delegate_ = delegate;
    node->buildingId_ = buildingId;
    parent->addChild(node, 1);
    node->init(parent);
    return node;
}

void BuildingNode::init(Node* parent) {
    touches::add(this, buildingPriority, /*swallows*/ true);
    setContentSize(ui().getSize(70, 60));

    const BuildingInfo building = tables().getMapConfig()->getBuildingInfo(buildingId_);
    Sprite* plate = putPicture(
        this, building.type == BuildingInfo::Port ? "home/building/name_transport.png" : "home/building/name.png",
        {50, 40});
    put(plate, ui().createStrokeLabel_Lang(building.name, 72, 12, 12), {50, 53});

    const Point place = buildingPlace(buildingId_, parent->getContentSize().width);
    ui().setLayerPosition(this, place.x, place.y);

    for (auto [step, building] : guidedBuildings)
        if (building == buildingId_) NewbieLogic::sharedNewbieLogic()->setNewbiePointerNode(step, this);
}

void BuildingNode::showTaskState(int state) {
    // The states rise from 0 to 2: once UnderWay is shown, Offered returns here and Done replaces
    // it. None sets the level to -1, below them all, so that the next state is shown whatever it
    // is.
    if (state != None && markLevel_ >= state) return;
    markLevel_ = state == None ? -1 : state;
    if (mark_) mark_->removeFromParent();
    mark_ = nullptr;

    const char* const pictures[] = {"task/taskMark2.png", "task/taskMark3.png", "task/taskMark1.png"};
    // None stops here, with the old mark already gone; pictures has no entry for it.
    if (state < 0 || state >= None) return;
    put(this, mark_ = Sprite::create(pictures[state]), {0, 50});
}

bool BuildingNode::onTouchBegan(Touch& touch) {
    pressed_ = hit(touch.current);
    if (pressed_) setScale(1.2f);
    return pressed_;
}

void BuildingNode::onTouchMoved(Touch& touch) {
    if (touch.current.distance(touch.start) > dragLimit) release();
}

void BuildingNode::onTouchEnded(Touch&) {
    // A press that a drag has given up is no click.
    if (!pressed_) return;
    release();
    if (!delegate_) return;
    if (buildingId_ == buildings::campGround || !GameLogic::sharedGameLogic()->isInCountryWar())
        return delegate_->onBuildingNodeClick(buildingId_);
    ask({.title = "正在阵营战中",
         .text = "当前正在阵营战中，是否要退出阵营战",
         .yes = {this,
                 [delegate = delegate_, building = buildingId_] {
                     // The answer may come after the delegate has gone, so the weak pointer is
                     // tested again.
                     if (delegate) delegate->onBuildingNodeClick(building);
                 }},
         .yesText = "确认",
         .noText = "离开"});  // leaves the question, not the war
}

void BuildingNode::onTouchCancelled(Touch&) {
    release();
}

void BuildingNode::release() {
    if (pressed_) runMotion(ScaleTo::create(0.15f, 1));
    pressed_ = false;
}

void BuildingNode::onExit() {
    Layer::onExit();
    touches::remove(this);
    removeAllChildren();  // at once, which came with the game
    // A plain pointer, which must not outlast the child it names.
    mark_ = nullptr;
}

Sprite* createTransportBeam() {
    const FrameRange frames{.sheet = "zzz/transport.plist", .format = "transport_%04d.png", .last = 7};
    if (!GameLogic::sharedGameLogic()->isLowResPhone())
        return playFrames(frames, {.frameTime = 0.1f, .times = forever});
    // The sheet has to be loaded before its frame can be found by name.
    loadFrames(frames);
    return Sprite::createWithFrameName("transport_0001.png");
}
