#include "UI/travel/TrackTo.h"

#include "UI/common/kit/ScreenKit.h"
#include "UI/panels/MapDelegates.h"
#include "config/ConfigManager.h"
#include "config/MapConfig.h"
#include "core/CommonUI.h"
#include "core/DownloadLogic.h"
#include "logic/DataManager.h"
#include "logic/Travel.h"
#include "logic/records/Scene.h"
#include "scene/Node.h"

void trackTo(Node* parent, int building) {
    if (!building) return;
    CommonUI* ui = CommonUI::sharedCommonUI();
    WeakPtr<Node> scene(parent);  // tracking may change the scene
    ui->track(building);
    auto* marker = dynamic_cast<AutoMoveMarker*>(scene.get());
    if (marker && ui->getisTracking()) marker->playAutoMove();
}

void trackTo(Node* parent, int building, int contact, int task) {
    // The scene reads these when the player arrives, which may be at once.
    if (mayTravelTo(building)) {
        model().getContactNpcID() = contact;
        model().getContactTaskID() = task;
    }
    trackTo(parent, building);
}

bool mayTravelTo(int building) {
    const int city = tables().getMapConfig()->getBuildingInfo(building).city;
    const auto answer = travel::wouldMoveTo(building);
    const bool isOnTheWayThere = answer == travel::UnderWay && model().getCity().toLoc == building;
    return (answer == travel::Sent || answer == travel::AlreadyThere || isOnTheWayThere) &&
           !DownloadLogic::sharedDownloadLogic()->getIsCityNeedToLoad(city);
}

bool isHeldByIdling() {
    if (!travel::isIdling()) return false;
    notice("当前正在挂机中,  无法进行移动 !");
    return true;
}
