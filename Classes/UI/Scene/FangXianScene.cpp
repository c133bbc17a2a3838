#include "UI/common/base/GameScene.h"

// An empty stage, which scripts enter and fill.
class FangXianScene : public GameScene {
public:
    FangXianScene() : GameScene(SceneType_FangXian) {}
    void init() override {}
};
static const SceneEntry<FangXianScene> entry(SceneType_FangXian);
