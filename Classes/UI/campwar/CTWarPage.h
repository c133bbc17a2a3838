#pragma once
#include "UI/common/base/Page.h"
#include "core/EventManager.h"

class CTWarDlg;
class Label;

// Scores, the longest streak, the reports and the player's own record, as they stand now.
class CTWarPage : public Page, public EventHandler {
public:
    static CTWarPage* create(CTWarDlg* dialog, bool ownReports);

    // The model counts the seconds.
    void onEventFired(EventType, IPair*) override { refreshCountdown(); }

private:
    using Page::Page;
    void addScores();
    void addStreak();
    void addReports(bool own);
    void addRecord();
    void addCountdown();
    void refreshCountdown();

    static bool isInCampWar();
    static void askToLeave();

    Label* countdown_ = nullptr;
    bool running_ = false;
};
