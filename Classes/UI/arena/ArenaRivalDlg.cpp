/*
 * Shows the duel page over its own background and turns game events into requests or a stale mark.
 * A battle event asks for the state again, a changed ranking for the ranking, and whatever reaches
 * the default branch only sets dirty_.
 */
#include "UI/arena/ArenaRivalDlg.h"

#include "UI/arena/ArenaRequests.h"
#include "UI/arena/ArenaRivalDetailPage.h"
#include "UI/common/kit/ScreenKit.h"
#include "core/CommonUI.h"

void ArenaRivalDlg::init() {
    for (EventType type : {EventType_Battle, EventType_ArenaInfor, EventType_Athletics_infor_change})
        registerEvent(type);
    putPicture(this, "arena/background-rival.jpg", {0, 0})->setAnchor({0, 0});
    ArenaDlg::init();
}

void ArenaRivalDlg::refreshPage() {
    // The page is rebuilt whole, so its challenging_ starts as false again.
    removeChild(page_);
    page_ = ArenaRivalDetailPage::create(this);
}

bool ArenaRivalDlg::isPageBusy() const {
    return page_->isChallenging();
}

void ArenaRivalDlg::showReports() {
    reportsOpen_ = true;
    Pair none;
    CommonUI::sharedCommonUI()->showArenaBattleReportDlg({this, [this] { reportsOpen_ = false; }}, none);
}

void ArenaRivalDlg::onEventFired(EventType type, IPair* payload) {
    constexpr int rankingChanged = 1;
    switch (type) {
        case EventType_Battle:
            // An old duel that is watched again changes nothing.
            if (!reportsOpen_) arena::requestState();
            break;
        case EventType_Athletics_infor_change:
            // A bit mask: type 3 contains the ranking bit and asks for the ranking, type 2 does
            // not.
            if (payload->getInt("type") & rankingChanged) arena::requestRanking();
            break;
        default:
            dirty_ = true;
    }
}
