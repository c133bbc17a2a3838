#include "UI/common/base/GameScene.h"
#include "UI/common/script/LuaContainers.h"

// The peak duel. All of it is a script's.
class DianFengDouJianScene : public GameScene {
public:
    DianFengDouJianScene() : GameScene(SceneType_DianFengDouJian) {}
    void init() override {}

    void onEnter() override {
        GameScene::onEnter();
        LuaPanel::create(this)->initByLua("DianFengDouJianMain.lua", "DianFengDouJianMain");
    }
};
static const SceneEntry<DianFengDouJianScene> entry(SceneType_DianFengDouJian);
