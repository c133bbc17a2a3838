/*
 * Makes scenes, puts them on the stage and lays over them what their type calls for. Every way in
 * ends in switchToScene(), which runs the overlay steps in order; each step finds out for itself
 * whether it has anything to do. The step for the camp also uses the story chooser further down,
 * and update() drives the two queues.
 */
#include <cstdlib>

#include "base/Log.h"
#include "core/CommonUI.h"
#include "core/CoreSlots.h"
#include "core/LuaHelper.h"
#include "core/Openers.h"
#include "core/SceneBase.h"
#include "files/Files.h"
#include "input/Touches.h"
#include "scene/Scene.h"
#include "scene/Stage.h"
#include "script/ScriptHost.h"

CommonUI::CommonUI() {
    initSmartPendingEvents();
}

CommonUI* CommonUI::sharedCommonUI() {
    static auto* ui = new CommonUI;
    return ui;
}

SceneBase* CommonUI::createScene(SceneType type, const Pair& pair) {
    logLine("Craete scene: %d", type);
    SceneBase* scene = scenes::make(type, pair);
    if (scene) scene->init();
    return scene;
}

void CommonUI::enterScene(SceneType type, const Pair& pair) {
    // The new scene is made and initialised first, so during its init() the old one is still the
    // current scene.
    switchToScene(createScene(type, pair));
}

void CommonUI::enterLuaScene(const char* file, const char* module) {
    // Anything that is not a SceneBase becomes null here, and the current scene stays.
    switchToScene(dynamic_cast<SceneBase*>(openers::luaScene(file, module)));
}

void CommonUI::switchToScene(SceneBase* scene) {
    Scene* shown = scene ? scene->getScene() : nullptr;
    if (!shown) return;
    // The old scene lives on to the end of the frame and must not answer events any more. Entering
    // the same scene again keeps its events.
    if (scene_ && scene_ != scene) scene_->unregisterAllEvents();
    scene_ = scene;
    Stage::get().showScene(shown);
    touches::restUnderFinger();

    // What lies over every scene. Any of it may switch scenes itself, and then that one has got its own.
    using Step = void (CommonUI::*)();
    for (Step step :
         {&CommonUI::updateNewbie, &CommonUI::createGmPanel, &CommonUI::createTouchPanel, &CommonUI::updateAddItemNode,
          &CommonUI::playHomeMusic, &CommonUI::askForCamp, &CommonUI::hasSceneEffectPlay}) {
        // If createGmPanel(), say, led to another scene, the inner call has already run all steps
        // for that one; going on would give it the last five twice.
        if (scene_ != scene) return;
        (this->*step)();
    }
}

static bool isType(const SceneBase* scene, std::initializer_list<SceneType> types) {
    for (SceneType type : types)
        if (scene && scene->getSceneType() == type) return true;
    return false;
}

void CommonUI::updateNewbie() {
    if (!isType(scene_, {SceneType_Home}) || !slots::isNewbie()) return;
    // A newbie with no guiding under way is done with being one, and this is where that is
    // settled.
    if (slots::isGuiding())
        openers::newbieDlg(scene_);
    else
        slots::doEndNewbie();
}

void CommonUI::createGmPanel() {
    if (scene_ && slots::isGmNoticeDue()) openers::gmPanel(scene_);
}

void CommonUI::createTouchPanel() {
    if (!isType(scene_, {SceneType_Welcome, SceneType_Bug, SceneType_Download, SceneType_Version, SceneType_Packet,
                         SceneType_Install}))
        openers::touchPanel(scene_);
}

void CommonUI::updateAddItemNode() {
    if (isType(scene_, {SceneType_Home, SceneType_Copy, SceneType_Formation, SceneType_Land}))
        openers::addItemNode(scene_);
}

void CommonUI::playHomeMusic() {
    if (isType(scene_, {SceneType_Home})) slots::playSceneMusic(/*respectSwitch*/ true);
}

void CommonUI::askForCamp() {
    if (!isType(scene_, {SceneType_Home}) || !slots::isCampUnchosen()) return;
    constexpr int storyOfTheCamps = 4;
    showNewbieStoryDlg(storyOfTheCamps);
    openers::countryDlg(scene_);
}

void CommonUI::hasSceneEffectPlay() {
    if (!ScriptHost::get().isRunning()) return logLine("get Engine error!");
    const char* script = "scripts/sceneEffect.lua";
    logLine("script path is :%s", files::fullPath(script).c_str());
    // Run anew for each scene, before its function "check" is called with the number of the
    // scene's type.
    ScriptHost::get().runFile(script);
    if (scene_) LuaHelper::sharedLuaHelper()->callScript("check", {int(scene_->getSceneType())});
}

// A staged scene that names the story as its `oldtarge` plays in its place.
void CommonUI::showNewbieStoryDlg(int storyId) {
    // The first row that names the story and whose script exists wins. A row without its file is
    // logged and the search goes on; only when none is left does the plain story dialog open.
    if (!scene_) return;
    for (const slots::StoryRow& row : slots::getStoryRows()) {
        if (std::atoi(row.oldtarge.c_str()) != storyId) continue;
        auto script = files::safeRelativePath(row.script);
        if (script && !script->empty() && files::exists("scripts/story/" + *script)) {
            openers::animationEffectScene(scene_, row.id);
            return;
        }
        logLine("warning : scripts/story/%s Not find", row.script.c_str());
    }
    openers::newbieStoryDlg(scene_, storyId);
}

// Floating texts, then gained items.
void CommonUI::update(float dt) {
    updateTextAction(dt);
    updateAddItem(dt);
}
