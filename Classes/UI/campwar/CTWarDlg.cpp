/*
 * Shows the camp war as a page that is replaced as a whole when something changes. Events merely
 * set dirty_, and a check every second rebuilds the page, so a burst of events costs one rebuild.
 * While a BattleDlg is open the rebuild waits; switchReports does not.
 */
#include "UI/campwar/CTWarDlg.h"

#include "UI/campwar/CTWarPage.h"
#include "UI/common/kit/ScreenKit.h"
#include "logic/GameLogic.h"

void CTWarDlg::init() {
    for (EventType type : {EventType_CountryWarJoin, EventType_CountryWarString, EventType_CountryWarProcess})
        registerEvent(type);
    putPicture(this, "ctwar/background.jpg", {50, 50});
    schedule("check", 1, [this](float) { checkPageDirty(); });
    refreshPage();
}

void CTWarDlg::refreshPage() {
    dirty_ = false;
    removeChild(page_);
    page_ = CTWarPage::create(this, ownReports_);
}

void CTWarDlg::checkPageDirty() {
    if (dirty_ && !GameLogic::sharedGameLogic()->hasUIObject("BattleDlg")) refreshPage();
}

void CTWarDlg::switchReports() {
    ownReports_ = !ownReports_;
    refreshPage();
}

void CTWarDlg::onEventFired(EventType type, IPair* payload) {
    if (type != EventType_CountryWarJoin) {
        dirty_ = true;
        return;
    }
    enum { Joined, Left, TooEarly };
    const int result = payload->getInt("result");
    // Joining and leaving change the page; being too early just brings a notice.
    if (result == Joined || result == Left) dirty_ = true;
    if (result == TooEarly) notice("阵营战还没到报名时间，请稍后再来");
}
