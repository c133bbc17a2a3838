/*
 * A page of the clan dialog that takes its rows and the member count from the model.
 */
#pragma once
#include "UI/clan/ClanPage.h"

// Who wants to join the clan.
class ClanApplyPage : public ClanPage {
public:
    static ClanApplyPage* create(ClanDlg* dialog);
    void onEventFired(EventType type, IPair* payload) override;

private:
    using ClanPage::ClanPage;
    void init() override;
    void showApplicants();

    RowList* list_ = nullptr;
    Label* count_ = nullptr;
};
