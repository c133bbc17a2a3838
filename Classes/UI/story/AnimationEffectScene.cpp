#include "UI/story/AnimationEffectScene.h"

#include "UI/common/kit/ScreenKit.h"
#include "UI/common/widgets/SpriteButton.h"
#include "UI/story/AnimationEffectCreator.h"
#include "base/Log.h"
#include "core/LuaHelper.h"
#include "core/Openers.h"
#include "core/Pair.h"
#include "draw/Sprite.h"
#include "logic/GameLogic.h"
#include "scene/Stage.h"
#include "script/ScriptHost.h"
#include "time/FrameLoop.h"
#include "time/Scheduler.h"

// By these tags scripts find the layers.
enum LayerTag { BackgroundTag = 97001, ActionTag, MenuTag, MaskTag };

// Whether a battle or a story fills the window, at whose end the next battle begins.
static bool isWindowTaken() {
    GameLogic* rules = GameLogic::sharedGameLogic();
    return rules->hasUIObject("BattleDlg") || rules->hasUIObject("AnimationEffectScene");
}

AnimationEffectScene* AnimationEffectScene::create(Node* parent, int storyId) {
    // Battles that wait for nothing are left over from a session that broke off.
    if (!isWindowTaken()) GameLogic::sharedGameLogic()->forgetNextBattles();
    auto* player = autoreleased(new AnimationEffectScene(parent, storyId));
    AnimationEffectCreator::sharedAnmationEffectCreator()->setAnmiationEffectScene(player);
    player->init();
    return player;
}

void AnimationEffectScene::init() {
    // As large as its layers: scripts aim the camera in shares of this size.
    setContentSize(Stage::get().getSize());
    setPosition(0, 0);
    registerEvent(EventType_QueryUIObject);

    addChild(background_ = Layer::create(), 0, BackgroundTag);
    addChild(action_ = Layer::create(), 10, ActionTag);
    addChild(menu_ = Layer::create(), 30, MenuTag);
    addChild(mask_ = ColourLayer::create({0, 0, 0, 0}), 50, MaskTag);

    auto button = [&](float x, auto press) {
        return putControl(this, mask_, SpriteButton::buttonWithSingleFile({this, press}, "battle/speed.png"), {x, 90});
    };
    putPicture(button(90, &AnimationEffectScene::onBtnBackClick), "battle/back.png", {0, 0}, 5);
    SpriteButton* quick = button(80, &AnimationEffectScene::onBtnQuickClick);
    for (int i = 0; i < 3; ++i) {
        speedIcons_[i] = putPicture(quick, format("battle/X%d.png", i + 1), {0, 0}, 5);
        speedIcons_[i]->setVisible(i == 0);
    }
    runScript();
}

void AnimationEffectScene::runScript() {
    const std::string name = format("story_%d", storyId_);
    ScriptHost& host = ScriptHost::get();
    if (!host.isRunning() || !host.runFile("scripts/story/" + name + ".lua")) return;
    LuaHelper::sharedLuaHelper()->callScript((name + ":init").c_str(), {ScriptObject{this, "Node"}});
}

void AnimationEffectScene::onEventFired(EventType, IPair* payload) {
    const std::string name = "AnimationEffectScene";
    if (payload->getString("object") == name) GameLogic::sharedGameLogic()->setTempQueryBoolData(name, true);
}

void AnimationEffectScene::onBtnBackClick() {
    end();
}

void AnimationEffectScene::end() {
    close();
    if (!isWindowTaken()) GameLogic::sharedGameLogic()->processNextBattle();
}

void AnimationEffectScene::onBtnQuickClick() {
    speed_ = speed_ % 3 + 1;
    for (int i = 0; i < 3; ++i) speedIcons_[i]->setVisible(i + 1 == speed_);
    FrameLoop::get().getScheduler()->setTimeScale(float(speed_));
}

// However it ends, and be it with its scene: the rest of the game runs at its own speed.
void AnimationEffectScene::onExit() {
    FrameLoop::get().getScheduler()->setTimeScale(1);
    AnimationEffectCreator::leave(this);
    Dialog::onExit();
}

static const Opens<&AnimationEffectScene::create> story(openers::animationEffectScene);
