/*
 * Declares a page that holds on to the seven labels whose text can change after building, and
 * names in create the four events that change them.
 */
#pragma once
#include "UI/clan/ClanPage.h"

// How the clan stands, with its declaration and its notice.
class ClanInfoPage : public ClanPage {
public:
    static ClanInfoPage* create(ClanDlg* dialog) {
        return built(new ClanInfoPage(dialog, {EventType_ClanInfoUpdata, EventType_ClanMatesUpdate,
                                               EventType_ClanMatesArrived, EventType_ClanWarOutSideArrived}));
    }
    void onEventFired(EventType type, IPair* payload) override;

private:
    using ClanPage::ClanPage;
    void init() override;
    void showPeople();
    void showStanding(const std::string& rank, unsigned won, unsigned lost, unsigned score);
    void browseClans();
    void askToLeave();

    // Null until init has put them, so nothing may write to them before that.
    Label *leader_ = nullptr, *rank_ = nullptr, *members_ = nullptr, *week_ = nullptr, *score_ = nullptr;
    Label *declaration_ = nullptr, *notice_ = nullptr;
};
