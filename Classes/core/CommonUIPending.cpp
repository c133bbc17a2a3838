/*
 * Opens the waiting indicators over the current scene, and picks for a request the event that its
 * indicator waits for. The constructor fills the table once, and showSmartPending() reads it and
 * goes on through showPending().
 */
#include "core/CommonUI.h"
#include "core/Openers.h"
#include "core/SceneBase.h"

void CommonUI::initSmartPendingEvents() {
    // What the player waits for on the home map: by the message of a request, the event that its answer brings.
    smartPendings_ = {
        {84, EventType_PlayerAbandonTask}, {80, EventType_DialogStart},      {81, EventType_InteractNpc},
        {160, EventType_CityInsideMove},   {208, EventType_ChangeEquipment}, {195, EventType_PackUse},
        {237, EventType_BookShopBuy},      {48, EventType_PracticeInfo},     {176, EventType_Eq_Enhance},
        {180, EventType_Eq_Purify},        {223, EventType_PackInfoChange},  {241, EventType_CampSelect},
    };
}

Node* CommonUI::showPending(EventType event, float delay) {
    return openers::pendingDlg(scene_, event, delay, /*expire*/ true);
}

Node* CommonUI::showPendingWithoutExpired(EventType event, float delay) {
    return openers::pendingDlg(scene_, event, delay, /*expire*/ false);
}

Node* CommonUI::showPendingWithoutEvent(float seconds) {
    return openers::pendingDlgWithoutEvent(scene_, seconds);
}

Node* CommonUI::showTimeoutPending(float seconds) {
    return openers::timeoutPendingDlg(scene_, seconds);
}

// An id outside the table opens nothing, and neither does a scene other than home. On the home
// scene id 84 waits for EventType_PlayerAbandonTask, with the spinner after half a second and the
// limit of showPending().
void CommonUI::showSmartPending(std::uint8_t id) {
    auto awaited = smartPendings_.find(id);
    if (awaited == smartPendings_.end() || !scene_ || scene_->getSceneType() != SceneType_Home) return;
    showPending(awaited->second, /*delay*/ 0.5f);
}
