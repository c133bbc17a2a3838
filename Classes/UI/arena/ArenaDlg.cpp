#include "UI/arena/ArenaDlg.h"

#include "UI/arena/ArenaRequests.h"
#include "UI/common/kit/ScreenKit.h"
#include "core/Network.h"
#include "core/TimeSchedule.h"
#include "input/Touches.h"
#include "logic/GameLogic.h"
#include "scene/Stage.h"

constexpr float patience = 5;

ArenaDlg::ArenaDlg(Node* parent) : Dialog(parent, Level::feature) {
    setContentSize(Stage::get().getSize());
    setPosition(0, 0);
    // Battles play over it, at their own speed.
    setScheduler(realTime());
    appear();
}

void ArenaDlg::init() {
    arena::requestState();
    refreshPage();
    schedule("check", 0.5f, [this](float dt) { checkPageDirty(dt); });
}

void ArenaDlg::checkPageDirty(float dt) {
    if (sinceChallenge_ && (*sinceChallenge_ += dt) >= patience) checkWait();
    // A page that is built anew under the finger swallows its press.
    if (!dirty_ || isPageBusy() || touches::areUnderWay()) return;
    dirty_ = false;
    refreshPage();
}

// A battle that came in time has closed the waiting indicator.
void ArenaDlg::checkWait() {
    sinceChallenge_.reset();
    if (Network::sharedNetwork()->getConnectStatus() != Network::Connected) return;
    if (!GameLogic::sharedGameLogic()->hasUIObject("PendingDlg")) return;
    EventManager::sharedEventManager()->fire(EventType_PendingClose);
    arena::requestState();
    notice("请重新尝试");
}
