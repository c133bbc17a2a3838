#include "platform/PlatformSettings.h"
#include "script/ScriptHost.h"
#include "tests/core/Folder.h"
#include "tests/scene/MapTest.h"

namespace {
struct scene_scripts : MapTest {
    scene_scripts() {
        PlatformSettings::get().webService = PlatformSettings::get().resources = "http://127.0.0.1:1/";
        files::setWritableDirectory(folder.path);
        ScriptHost::get().start();
    }
    ~scene_scripts() override { files::setWritableDirectory(""); }
    const Folder folder;
};
}  // namespace

// Its timers go on, and the scene with them.
TEST_F(scene_scripts, EverySceneOutlivesTheLossOfItsChildren) {
    for (int type = SceneType_Welcome; type <= SceneType_Permission; ++type) {
        SCOPED_TRACE(type);
        ui->enterScene(SceneType(type));
        pass(0.1f);
        ScriptHost::get().runText("CommonUI:sharedCommonUI():getCurrentScene():removeAllChildren()");
        pass(2);
        tap({300, 300});
        pass(2);
    }
}

TEST_F(scene_scripts, ClanLandOutlivesTheLossOfItsBuildings) {
    ui->enterScene(SceneType_Land);
    pass(0.1f);
    EXPECT_TRUE(ScriptHost::get().runText(R"(
        local map = CommonUI:sharedCommonUI():getCurrentScene():getChildByTag(-1)
        assert(map:getChildrenCount() > 6)
        map:removeAllChildren()
    )"));
    pass(0.1f);
    EventManager::sharedEventManager()->fire(EventType_LandTurnTableInfoArrival);
}

// A screen that leaves the stage loses its children, also when a script only puts it elsewhere.
TEST_F(scene_scripts, PanelsOutliveTheMoveOfTheirScene) {
    ui->enterScene(SceneType_Home);
    pass(0.1f);
    ScriptHost::get().runText(R"(
        local scene = CommonUI:sharedCommonUI():getCurrentScene()
        local stage = Stage:get():getScene()
        local holder = Node:create()
        stage:addChild(holder)
        holder:addChild(scene)
        stage:addChild(scene)
    )");
    pass(0.1f);
    // The menu tells the chat panel beside it where its buttons stand.
    ScriptHost::get().runText("FlexMenuPanel:create(CommonUI:sharedCommonUI():getCurrentScene())");
    pass(1);
}
