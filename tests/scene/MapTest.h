#pragma once
#include "UI/Scene/HomeScene.h"
#include "core/SceneBase.h"
#include "logic/records/Scene.h"
#include "logic/records/System.h"
#include "logic/records/Task.h"
#include "tests/panels/PanelTest.h"
#include "time/WallClock.h"

// The scenes of the maps, with what the server says about them. At level 45, in the inn of the first city.
class MapTest : public PanelTest {
protected:
    MapTest() {
        // Tests of panels put a plain map in its place.
        scenes::add(SceneType_Home, [](const Pair&) -> SceneBase* { return new HomeScene; });
        setLevel(45);
        model.getCity() = {1, 9, 0, {}};
        model.getTasks().clear();
        model.getUsableTasks().clear();
        model.getPreferences().copy.clear();
        // Or the activity centre would lie over the map.
        model.getPreferences().lastActShow = int(wallClock::seconds());
        model.getIsHooking() = model.getIsCopyHooking() = model.getIsFormationing() = false;
    }
    ~MapTest() override { enterScene(); }

    SceneType scene() const { return ui->getCurrentScene()->getSceneType(); }
};
