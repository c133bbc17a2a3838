#pragma once
#include "UI/common/base/Dialog.h"
#include "UI/common/widgets/TabListPage.h"
#include "UI/daily/DailyPageDelegates.h"

// What there is to do each day. Its page is built anew whenever the day's data or the bag change.
class DailyDlg : public Dialog, public EventHandler, public DailyActiveDeleGate, public TabListPageDelegate {
public:
    enum Tab { Schedule = 1, Points, Copies, Formations, Stars };
    // 0 is the schedule too.
    static DailyDlg* create(Node* parent, int tab);

    void onEventFired(EventType type, IPair* payload) override;
    void onTabListPageChanged(int key) override;
    void onBtnCopyClick(CopyKind kind) override;
    void onBtnGotoOtherPageClick(daily::Destination destination) override;
    void onBtnBoxClick(int box) override;
    void onBtnGetAwardClick() override;

private:
    explicit DailyDlg(Node* parent) : Dialog(parent, Level::feature, /*sound*/ true, /*slidesIn*/ true) {}
    using Dialog::init;
    void init(int tab);
    void refreshPage();
    Page* createPage();
    void onBtnCloseClick();

    TabListPage* tabs_ = nullptr;
    Node* redMark_ = nullptr;
    Page* page_ = nullptr;
    // They differ once the points have been closed: the schedule then shows under their tab.
    int markedTab_ = Schedule, shownTab_ = Schedule;
    int box_ = 0;
    bool awaitsAward_ = false;
};
