#pragma once
#include "UI/common/base/Dialog.h"
#include "UI/common/widgets/TabListPage.h"

// The ways to grow stronger, and their rewards. Scripts draw the pages and read the server's answers; they tell the
// dialog by EventType_DisciplineDlg what they have learnt.
class DisciplineDlg : public Dialog, public EventHandler, public TabListPageDelegate {
public:
    enum Tab { Daily, Weekly, Rewards, Gifts };
    static DisciplineDlg* create(Node* parent, int tab, bool rewardMark);

    void onTabListPageChanged(int key) override;
    void onEventFired(EventType type, IPair* payload) override;
    void onExit() override;

private:
    DisciplineDlg(Node* parent, int tab)
        : Dialog(parent, Level::feature, /*sound*/ true, /*slidesIn*/ true), tab_(tab) {}
    using Dialog::init;
    void init(bool rewardMark);
    void requestInfo();
    void refreshPage(int type);

    int tab_;
    int pageType_ = -1;  // the last one that a script announced
    int marks_ = 0;      // the points that earn the rewards
    Node* rewardMark_ = nullptr;
    WeakPtr<Page> page_;  // a script may remove its own
};
