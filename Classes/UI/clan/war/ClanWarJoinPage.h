/*
 * Declares a page that redraws itself from events: war news changes the labels and the button, new
 * ranks refill the list, and buff updates move the countdown.
 */
#pragma once
#include "UI/clan/ClanPage.h"

// The clan dialog's war tab: when the war is, how the clans stand, and the way in.
class ClanWarJoinPage : public ClanPage {
public:
    static ClanWarJoinPage* create(ClanDlg* dialog) {
        // An event that onEventFired() is to handle must stand in this list.
        return built(new ClanWarJoinPage(
            dialog, {EventType_ClanWarOutSideArrived, EventType_UserBuffUpdate, EventType_ClanRanksArrived}));
    }
    void onEventFired(EventType type, IPair* payload) override;

private:
    using ClanPage::ClanPage;
    void init() override;
    void putRanking();
    void showRank();
    void showNumbers();
    void showSignedUp(bool signedUp);
    void showChances();
    void showPhase();
    void showRanks();
    // Enabled by default; callers pass false to show the button without letting it be pressed.
    void offer(bool signedUp, bool enabled = true);
    void goToHall();
    void onWarNews(IPair& news);

    Label *phase_ = nullptr, *countdown_ = nullptr, *rank_ = nullptr, *score_ = nullptr, *record_ = nullptr;
    Label *signers_ = nullptr, *signedUp_ = nullptr, *note_ = nullptr;
    TextButton* button_ = nullptr;
    RowList* ranks_ = nullptr;
};
