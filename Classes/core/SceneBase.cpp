/*
 * Wraps each new layer in an engine scene and turns its frame update into ticks for the intervals
 * and the keep-alive.
 */
#include "core/SceneBase.h"

#include "core/CoreSlots.h"
#include "core/IntervalManager.h"
#include "core/TimeSchedule.h"
#include "scene/Scene.h"
#include "scene/Stage.h"

SceneBase::SceneBase(SceneType type) : type_(type) {
    Scene::create()->addChild(this);
    setContentSize(Stage::get().getSize());
    setScheduler(realTime());
    scheduleUpdate();
}

Scene* SceneBase::getScene() const {
    // Null without a parent, or when the parent is no Scene.
    return dynamic_cast<Scene*>(getParent());
}

void SceneBase::update(float dt) {
    IntervalManager::sharedIntervalManager()->fire(dt);
    slots::keepAlive(dt);
}
