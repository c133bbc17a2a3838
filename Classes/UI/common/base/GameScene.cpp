/*
 * Ties a scene to the back key and plays the short effects that are laid over it. Entering
 * registers the scene for keys, and leaving takes it out again together with its event
 * subscriptions. The love effects end in playBanner(), which asks an opener for a node, while
 * playCommonAction() puts its animation together here from numbered frames. The last two methods
 * keep a node that is larger than the window from baring an edge of it.
 */
#include "UI/common/base/GameScene.h"

#include <algorithm>
#include <cmath>

#include "UI/common/base/SoundLogic.h"
#include "UI/common/base/UIAdapter.h"
#include "UI/common/kit/PlayFrames.h"
#include "core/CoreSlots.h"
#include "core/Openers.h"
#include "draw/Sprite.h"
#include "java/JavaBridge.h"
#include "logic/records/LoveFx.h"
#include "scene/Motions.h"
#include "scene/Stage.h"

// By which scripts find the banners.
constexpr int roseTag = 232, qiXiTag = 233;

GameScene::GameScene(SceneType type) : SceneBase(type) {
    slots::startLoveFx();  // the first scene makes their controller
}

void GameScene::onEnter() {
    SceneBase::onEnter();
    keys::add(this);
}

void GameScene::onExit() {
    // Undone in the reverse order of onEnter().
    keys::remove(this);
    SceneBase::onExit();
    // The scene lives to the end of the frame, but no event may find it half taken down.
    unregisterAllEvents();
}

void GameScene::onKeyBack() {
    // The shops behind these channels show a question of their own.
    int channel = slots::getChannelId();
    if (channel == 6 || channel == 11 || channel == 12)
        javaBridge::callStatic(slots::getAndroidPlatformLogic(), "onReturnClicked", "()V");
    else
        slots::showAndroidAlertDialog();
}

void GameScene::playCommonAction(const std::string& name) {
    // For "levelup" this reads zzz/action/levelup.plist, with pictures up to levelup_0020.png.
    auto frames = loadFrames(
        {.sheet = "zzz/action/" + name + ".plist", .format = name + "_%04d.png", .last = 20, .stopsAtGapFrom = 1});
    // front() below needs at least one frame.
    if (frames.empty()) return;

    // The bare pointer is used when the motion runs, perhaps seconds later, so pass string
    // literals only.
    auto sound = [](const char* effect) {
        return Call::create([effect] { SoundLogic::sharedSoundLogic()->playEffect(effect); });
    };
    std::vector<Motion*> steps;
    // A name that matches none of these plays its frames without a sound.
    if (name == "levelup") steps = {Delay::create(2), Show::create(), sound("levelup")};
    if (name == "taskaccept") steps = {sound("task_accept")};
    if (name == "taskdone") steps = {sound("task_finish")};
    steps.push_back(Animate::create(frames, 0.1f));
    steps.push_back(RemoveSelf::create());

    Sprite* sprite = Sprite::createWithFrame(frames.front());
    // Hidden during the two seconds of delay, until Show has its turn.
    sprite->setVisible(name != "levelup");
    addChild(sprite, 100);
    UIAdapter::sharedUIAdapter()->setPosition(sprite, 50, 66);
    sprite->runMotion(Sequence::create(steps));
}

void GameScene::playLoveFx(const ShowLoveEntry& entry) {
    if (entry.type == 1) playRoseFx(entry.text);
    if (entry.type == 2) playQiXiFx(entry.text);
}

void GameScene::playRoseFx(const std::string& text) {
    playBanner(openers::roseFx, text, roseTag);
}

void GameScene::playQiXiFx(const std::string& text) {
    playBanner(openers::qiXiFx, text, qiXiTag);
}

void GameScene::playBanner(Slot<Node*(const std::string&, bool)>& effect, const std::string& text, int tag) {
    if (text.empty()) return;
    Node* banner = effect(text, slots::isLowResPhone());
    if (!banner) return;
    addChild(banner, 200, tag);
    UIAdapter::sharedUIAdapter()->setPosition(banner, 50, 70);
}

Point GameScene::getInScenePoint(Node* node, Point wanted, bool centreX, bool centreY) const {
    auto within = [](float wanted, float window, float size, bool centred) {
        // Must come before the clamp, whose lower bound would exceed the upper one for a node
        // smaller than the window.
        if (size <= window || centred) return std::trunc(window / 2);
        // A node 1000 wide in a window of 800 may have its centre from 300 to 500. At 300 its
        // right edge meets the window's, at 500 its left one does.
        return std::trunc(std::clamp(wanted, window - size / 2, size / 2));
    };
    Size window = Stage::get().getSize(), size = node->getContentSize();
    return {within(wanted.x, window.width, size.width * node->getScaleX(), centreX),
            within(wanted.y, window.height, size.height * node->getScaleY(), centreY)};
}

void GameScene::makesureInScene(Node* node, Point wanted, bool centreX, bool centreY) {
    if (node) node->setPosition(getInScenePoint(node, wanted, centreX, centreY));
}
