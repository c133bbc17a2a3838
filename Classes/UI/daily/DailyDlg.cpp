/*
 * Runs the daily dialog, in which one page at a time hangs under a strip of tabs. A tab that is
 * newly chosen becomes both the marked and the shown one, while a box or the close button alters
 * only what is shown. Every rebuild goes through refreshPage, which reads shownTab_ and box_, so
 * these must be set before it is called. Fresh data from the server also ends there.
 */
#include "UI/daily/DailyDlg.h"

#include <utility>

#include "UI/common/kit/DialogFrame.h"
#include "UI/common/kit/ScreenKit.h"
#include "UI/common/widgets/TabButton.h"
#include "UI/daily/DailyActivePage.h"
#include "UI/daily/DailyCopyPage.h"
#include "UI/daily/DailyDestinyPage.h"
#include "UI/daily/DailyRequests.h"
#include "core/Openers.h"
#include "logic/DataManager.h"
#include "logic/rules/ActivityRules.h"

static const Opens<&DailyDlg::create> opener(openers::dailyDlg);

DailyDlg* DailyDlg::create(Node* parent, int tab) {
    auto* dialog = autoreleased(new DailyDlg(parent));
    dialog->init(tab);
    return dialog;
}

void DailyDlg::init(int tab) {
    for (EventType type : {EventType_PackInfoChange, EventType_DailyData, EventType_ActivityList}) registerEvent(type);
    // Brings back the world boss's panel, which the player may have closed.
    model().m_bWorldBossControlFlag = true;
    DialogFrame::full(this, {.titlePicture = "home/uiTitle/dailytask.png",
                             .closeButtonOnBackground = true,
                             .close = {this, &DailyDlg::onBtnCloseClick}});
    daily::requestDay();

    tabs_ = TabListPage::create(
        this, this, {{Schedule, "日常"}, {Points, "活跃"}, {Copies, "副本"}, {Formations, "阵图"}, {Stars, "星宫"}},
        Schedule);
    // At level 40, for example, the first two of these tabs are visible, and the third stays
    // hidden until 55.
    for (auto [key, fromLevel] : {std::pair(Copies, 35), {Formations, 35}, {Stars, 55}})
        tabs_->getTabBtnByKey(key)->setVisible(model().getUserLevel() >= fromLevel);
    redMark_ = putPicture(this, "daily/red.png", {34, 95.5f}, 99);

    tabs_->onBtnTabMakeClick(tab);
    // A choice of the schedule builds nothing by itself, since it is the marked tab from the start
    // and onTabListPageChanged returns early. Without this line the dialog would stay empty until
    // the first event.
    if (!page_) refreshPage();
}

void DailyDlg::refreshPage() {
    redMark_->setVisible(ActivityRules::countUnclaimedAwards() > 0);
    removeChild(page_);
    page_ = createPage();
}

Page* DailyDlg::createPage() {
    switch (shownTab_) {
        case Points:
            return DailyActivePage::create(this, this, box_);
        case Copies:
            return DailyCopyPage::create(this, CopyKind::Copies);
        case Formations:
            return DailyCopyPage::create(this, CopyKind::Formations);
        case Stars:
            return DailyCopyPage::create(this, CopyKind::Stars);
        default:
            return DailyDestinyPage::create(this, this);
    }
}

void DailyDlg::onTabListPageChanged(int key) {
    if (key == markedTab_) return;
    markedTab_ = shownTab_ = key;
    // The schedule's times would be stale, so it waits for fresh ones.
    if (key == Schedule)
        daily::requestDay();
    else
        refreshPage();
}

// The pages ask for these two kinds alone; the star dungeons are reached by their tab.
void DailyDlg::onBtnCopyClick(CopyKind kind) {
    tabs_->onBtnTabMakeClick(kind == CopyKind::Copies ? Copies : Formations);
}

void DailyDlg::onBtnGotoOtherPageClick(daily::Destination destination) {
    // Closing may destroy the dialog, so the parent is read first and held by a reference. After
    // close() no member is touched.
    const RefPtr<Node> scene(getParent());
    close();
    if (scene) daily::goTo(scene.get(), destination);
}

void DailyDlg::onBtnBoxClick(int box) {
    box_ = box;
    shownTab_ = Points;
    refreshPage();
}

void DailyDlg::onBtnGetAwardClick() {
    // Makes the next change of the bag count as the award. The handler lowers the flag as it reads
    // it, so later loot brings no notice.
    awaitsAward_ = true;
    daily::requestAward(box_);
}

void DailyDlg::onBtnCloseClick() {
    // From the points the button leads back to the schedule; from the other pages it closes the
    // dialog.
    if (!dynamic_cast<DailyActivePage*>(page_)) return close();
    shownTab_ = Schedule;
    refreshPage();
}

void DailyDlg::onEventFired(EventType type, IPair*) {
    // A claim has no answer of its own, and the bag also changes by loot.
    if (type == EventType_PackInfoChange && std::exchange(awaitsAward_, false)) notice("领取奖励成功");
    refreshPage();
}
