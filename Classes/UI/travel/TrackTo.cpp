#include "UI/travel/TrackTo.h"

#include "UI/common/kit/ScreenKit.h"
#include "UI/panels/MapDelegates.h"
#include "core/CommonUI.h"
#include "logic/DataManager.h"
#include "logic/records/Map.h"
#include "scene/Node.h"

void trackTo(Node* parent, int building) {
    if (!building) return;
    CommonUI* ui = CommonUI::sharedCommonUI();
    const bool isThere = model().getCity().locID == building;
    WeakPtr<Node> scene(parent);  // tracking may change the scene
    ui->track(building);
    auto* marker = dynamic_cast<AutoMoveMarker*>(scene.get());
    if (marker && !isThere && ui->getisTracking()) marker->playAutoMove();
}

bool isHeldByIdling() {
    if (!model().getIsHooking() && !model().getIsCopyHooking() && !model().getIsFormationing()) return false;
    notice("当前正在挂机中,  无法进行移动 !");
    return true;
}
