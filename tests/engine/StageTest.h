#pragma once
#include <gtest/gtest.h>

#include "base/Log.h"
#include "scene/Scene.h"
#include "scene/Stage.h"
#include "time/FrameLoop.h"

// Tests that need something on the stage.
class StageTest : public testing::Test {
protected:
    StageTest() {
        Stage::get().showScene(Scene::create());
        frame(0.5f);  // what is new lies under the last test's finger
    }
    ~StageTest() override {
        setLogReader(nullptr);
        Stage::get().showScene(nullptr);
    }

    static void frame(float dt = 1.0f / 60) { FrameLoop::get().frame(dt); }

    template <class T>
    T* add(T* node, int z = 0) {
        Stage::get().getScene()->addChild(node, z);
        return node;
    }
};
