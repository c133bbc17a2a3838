#include "UI/common/base/GameScene.h"
#include "UI/lockevil/LockEvilTowerMainPanel.h"
#include "UI/panels/FlexMenuPanel.h"
#include "scene/Stage.h"

// The tower in which demons are sealed, with the menu over it.
class LockEvilTowerScene : public GameScene {
public:
    LockEvilTowerScene() : GameScene(SceneType_LockEvilTower) {}

    void init() override {
        setContentSize(Stage::get().getSize());
        LockEvilTowerMainPanel::create(this);
        FlexMenuPanel::create(this);
    }
};
static const SceneEntry<LockEvilTowerScene> entry(SceneType_LockEvilTower);
