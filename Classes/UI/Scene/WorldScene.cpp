#include "UI/Scene/CityNode.h"
#include "UI/common/base/GameScene.h"
#include "UI/panels/QuitPanel.h"
#include "config/ConfigManager.h"
#include "config/MapConfig.h"
#include "core/CommonUI.h"
#include "core/DownloadLogic.h"
#include "draw/Sprite.h"
#include "input/Touches.h"
#include "logic/DataManager.h"
#include "logic/GameLogic.h"
#include "logic/records/Scene.h"

namespace {

const MapConfig& table() {
    return *tables().getMapConfig();
}

// All cities on one wide map, which can be dragged sideways.
class WorldScene : public GameScene, public CityNodeDelegate, public QuitPanelDelegate {
public:
    WorldScene() : GameScene(SceneType_World) {}

    void init() override {
        const CityInfo here = table().getCityInfo(model().getCity().cityId);
        map_ = Sprite::create("world/background.jpg");
        // The map opens on the part where the player is.
        makesureInScene(map_, {getContentSize().width * (100 - here.x) / 100, 0}, /*centreX*/ false, /*centreY*/ true);
        addChild(map_, 0);
        QuitPanel::create(this, this);
        for (int city : table().getCityIDs()) CityNode::create(map_, this, city);
    }

    void onEnter() override {
        GameScene::onEnter();
        touches::addWatcher(this);
    }
    void onExit() override {
        touches::removeWatcher(this);
        GameScene::onExit();
    }

    // The cities get the same touches.
    bool onTouchBegan(Touch&) override {
        dragged_ = false;
        return false;
    }
    void onTouchMoved(Touch& touch) override {
        constexpr float dragLimit = 10;
        makesureInScene(map_, map_->getPosition() + touch.current - touch.previous, /*centreX*/ false,
                        /*centreY*/ true);
        if (touch.current.distance(touch.start) > dragLimit) dragged_ = true;
    }

    void onCityNodeClick(int city) override {
        if (dragged_) return;
        CommonUI* ui = CommonUI::sharedCommonUI();
        if (DownloadLogic::sharedDownloadLogic()->getIsCityNeedToLoad(city)) {
            ui->showResourceDlg(CommonUI::RestIsMissing, /*enterHomeOnPostpone*/ false);
            return;
        }
        ui->enterScene(SceneType_Home);
        // By the player's place: after a move, the server may tell it before the new city.
        const int here = table().getBuildingInfo(model().getCity().locID).city;
        if (city != here) GameLogic::sharedGameLogic()->moveTo(table().getPortByCityID(city));
    }

    void onQuitPanelClick() override { CommonUI::sharedCommonUI()->enterScene(SceneType_Home); }

private:
    RefPtr<Sprite> map_;
    bool dragged_ = false;
};

const SceneEntry<WorldScene> entry(SceneType_World);

}  // namespace
