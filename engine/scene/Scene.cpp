/*
 * A scene copies the stage size once, when constructed; later changes pass it by.
 */
#include "scene/Scene.h"

#include "scene/Stage.h"

Scene::Scene() {
    setContentSize(Stage::get().getSize());
}

Scene* Scene::create() {
    return autoreleased(new Scene);
}
