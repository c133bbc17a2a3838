#include "core/SceneBase.h"

#include "core/CoreSlots.h"
#include "core/IntervalManager.h"
#include "core/TimeSchedule.h"
#include "scene/Scene.h"
#include "scene/Stage.h"

SceneBase::SceneBase(SceneType type) : scene_(Scene::create()), type_(type) {
    scene_->addChild(this);
    setContentSize(Stage::get().getSize());
    setScheduler(TimeSchedule::sharedTimeSchedule()->getScheduler());
    scheduleUpdate();
}

void SceneBase::update(float dt) {
    IntervalManager::sharedIntervalManager()->fire(dt);
    slots::keepAlive(dt);
}
