#include "UI/travel/TrackTo.h"

#include "UI/common/kit/ScreenKit.h"
#include "UI/panels/MapDelegates.h"
#include "core/CommonUI.h"
#include "logic/DataManager.h"
#include "logic/Travel.h"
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
    model().getContactNpcID() = contact;
    model().getContactTaskID() = task;
    trackTo(parent, building);
}

bool isHeldByIdling() {
    if (!travel::isIdling()) return false;
    notice("当前正在挂机中,  无法进行移动 !");
    return true;
}
