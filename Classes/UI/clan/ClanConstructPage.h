/*
 * A page of the clan dialog whose two grids, labels and button are each refreshed by their own
 * events.
 */
#pragma once
#include "UI/clan/ClanPage.h"

// The clan's sciences, the player's skills and the daily sign-in.
class ClanConstructPage : public ClanPage {
public:
    static ClanConstructPage* create(ClanDlg* dialog) {
        // onEventFired has no case for EventType_UserInfoChange and handles it as the default. An
        // event added here without a case of its own would only redraw the silver.
        return built(new ClanConstructPage(dialog, {EventType_ClanConstructArrived, EventType_ClanInfoUpdata,
                                                    EventType_UserInfoChange, EventType_ClanDepotArrived}));
    }
    void onEventFired(EventType type, IPair* payload) override;

private:
    using ClanPage::ClanPage;
    void init() override;
    void showSciences();
    void showSkills();
    void showSilver();
    void showSignedIn(bool signedIn);
    void signIn();

    RowList *sciences_ = nullptr, *skills_ = nullptr;
    Label *contribution_ = nullptr, *silver_ = nullptr;
    TextButton* signIn_ = nullptr;
};
