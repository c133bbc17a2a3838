/*
 * Starts as an empty scene; onEnter then makes a Lua panel, runs the script in it and afterwards
 * has the panel ensure a way out.
 */
#include "UI/common/base/GameScene.h"
#include "UI/common/script/LuaContainers.h"

// The peak duel. All of it is a script's.
class DianFengDouJianScene : public GameScene {
public:
    DianFengDouJianScene() : GameScene(SceneType_DianFengDouJian) {}
    void init() override {}

    void onEnter() override {
        GameScene::onEnter();
        LuaPanel* panel = LuaPanel::create(this);
        panel->initByLua("DianFengDouJianMain.lua", "DianFengDouJianMain");
        panel->ensureWayOut(this);
    }
};
static const SceneEntry<DianFengDouJianScene> entry(SceneType_DianFengDouJian);
